package expo.modules.securescreen

import android.app.Activity
import android.os.Build
import android.os.PowerManager
import android.view.WindowManager.LayoutParams
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class SecureScreenModule : Module() {
  private val earLock by lazy {
    appContext.reactContext?.getSystemService(PowerManager::class.java)
      ?.newWakeLock(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK, "plendi:ear")
      ?.apply { setReferenceCounted(false) }
  }

  override fun definition() = ModuleDefinition {
    Name("SecureScreen")

    Function("enable") {
      onActivity { it.window.addFlags(LayoutParams.FLAG_SECURE) }
    }

    Function("disable") {
      onActivity { it.window.clearFlags(LayoutParams.FLAG_SECURE) }
    }

    Function("showOverLock") { on: Boolean ->
      onActivity { it.showOverLock(on) }
    }

    Function("sleepAtEar") { on: Boolean ->
      sleepAtEar(on)
    }

    // Code that is started anew knows of no call.
    OnDestroy {
      sleepAtEar(false)
    }
  }

  private fun sleepAtEar(on: Boolean) {
    val lock = earLock ?: return
    // Whoever still has the phone at the ear as a call ends would press what comes up then.
    if (on) lock.acquire() else lock.release(PowerManager.RELEASE_FLAG_WAIT_FOR_NO_PROXIMITY)
  }

  /** Without a screen there is nothing to do. */
  private fun onActivity(change: (Activity) -> Unit) {
    val activity = appContext.currentActivity ?: return
    activity.runOnUiThread { change(activity) }
  }

  @Suppress("DEPRECATION")
  private fun Activity.showOverLock(on: Boolean) {
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.O_MR1) {
      // In this order: Android wakes the phone only while it lifts the activity over the lock.
      setTurnScreenOn(on)
      setShowWhenLocked(on)
      return
    }
    val flags = LayoutParams.FLAG_SHOW_WHEN_LOCKED or LayoutParams.FLAG_TURN_SCREEN_ON
    if (on) window.addFlags(flags) else window.clearFlags(flags)
  }
}
