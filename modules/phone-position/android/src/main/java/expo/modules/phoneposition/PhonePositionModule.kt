package expo.modules.phoneposition

import android.location.Location
import android.location.LocationManager
import android.os.CancellationSignal
import androidx.core.content.ContextCompat
import androidx.core.location.LocationManagerCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PhonePositionModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PhonePosition")

    AsyncFunction("find") { precise: Boolean, promise: Promise ->
      val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
      val manager = context.getSystemService(LocationManager::class.java)
      val providers = listOf(LocationManager.GPS_PROVIDER, LocationManager.NETWORK_PROVIDER)
        .filter { manager.isProviderEnabled(it) }
      val provider = (if (precise) providers.firstOrNull() else providers.lastOrNull()) ?: throw UnavailableException()

      try {
        // It gives up after half a minute.
        LocationManagerCompat.getCurrentLocation(
          manager,
          provider,
          CancellationSignal(),
          ContextCompat.getMainExecutor(context)
        ) { found: Location? ->
          if (found == null) promise.reject(UnavailableException()) else promise.resolve(found.toMap())
        }
      } catch (_: SecurityException) {
        throw UnauthorizedException()
      }
    }
  }

  private fun Location.toMap() = mapOf(
    "coords" to mapOf("latitude" to latitude, "longitude" to longitude, "accuracy" to accuracy),
    "timestamp" to time
  )
}

private class UnavailableException : CodedException("Your location is unavailable. Please try again.")

private class UnauthorizedException : CodedException("The location isn't allowed")
