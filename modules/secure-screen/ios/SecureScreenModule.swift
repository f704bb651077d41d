import ExpoModulesCore
import UIKit

public final class SecureScreenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SecureScreen")

    Function("sleepAtEar") { (on: Bool) in
      sleepAtEar(on)
    }

    // Code that is started anew knows of no call.
    OnDestroy {
      sleepAtEar(false)
    }
  }
}

private func sleepAtEar(_ on: Bool) {
  DispatchQueue.main.async {
    UIDevice.current.isProximityMonitoringEnabled = on
  }
}
