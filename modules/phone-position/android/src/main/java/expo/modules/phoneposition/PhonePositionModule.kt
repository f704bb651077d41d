package expo.modules.phoneposition

import android.location.Location
import android.location.LocationManager
import android.os.CancellationSignal
import androidx.core.content.ContextCompat
import androidx.core.location.LocationManagerCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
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
      if (providers.isEmpty()) throw UnavailableException()

      // A signal ends only the search that it was last given to.
      val searches = providers.associateWith { CancellationSignal() }
      val answers = mutableListOf<Location?>()
      // Indoors satellites aren't heard, and some phones have no network provider that answers.
      fun take(found: Location?) {
        if (searches.values.any { it.isCanceled }) return
        answers += found
        val isGood = found != null && (!precise || found.accuracy <= 100)
        if (!isGood && answers.size < providers.size) return
        searches.values.forEach { it.cancel() }
        val best = answers.filterNotNull().minByOrNull { it.accuracy }
        if (best == null) promise.reject(UnavailableException()) else promise.resolve(best.toMap())
      }

      try {
        // Each gives up after half a minute.
        for ((provider, search) in searches) {
          LocationManagerCompat.getCurrentLocation(manager, provider, search, ContextCompat.getMainExecutor(context)) { take(it) }
        }
      } catch (_: SecurityException) {
        throw UnauthorizedException()
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun Location.toMap() = mapOf(
    "coords" to mapOf("latitude" to latitude, "longitude" to longitude, "accuracy" to accuracy),
    "timestamp" to time
  )
}

private class UnavailableException : CodedException("Your location is unavailable. Please try again.")

private class UnauthorizedException : CodedException("The location isn't allowed")
