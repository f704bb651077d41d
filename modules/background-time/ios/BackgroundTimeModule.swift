import ExpoModulesCore
import UIKit

public final class BackgroundTimeModule: Module {
  private var tasks = [Int: UIBackgroundTaskIdentifier]()

  public func definition() -> ModuleDefinition {
    Name("BackgroundTime")

    Function("begin") { (id: Int) in
      DispatchQueue.main.async {
        // iOS ends an app that doesn't give back the time when it is up.
        self.tasks[id] = UIApplication.shared.beginBackgroundTask { self.end(id) }
      }
    }

    Function("end") { (id: Int) in
      // What follows an upload, like the post that the photos are for, still gets through.
      DispatchQueue.main.asyncAfter(deadline: .now() + 5) { self.end(id) }
    }
  }

  private func end(_ id: Int) {
    if let task = tasks.removeValue(forKey: id) {
      UIApplication.shared.endBackgroundTask(task)
    }
  }
}
