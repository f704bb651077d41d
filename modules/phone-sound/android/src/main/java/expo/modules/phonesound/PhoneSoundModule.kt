package expo.modules.phonesound

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.media.AudioFocusRequest
import android.media.AudioManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PhoneSoundModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  private val headphonesReceiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      sendEvent("headphonesGone")
    }
  }

  private val silence = AudioFocusRequest.Builder(AudioManager.AUDIOFOCUS_GAIN_TRANSIENT_EXCLUSIVE).build()

  override fun definition() = ModuleDefinition {
    Name("PhoneSound")

    Events("headphonesGone")

    OnCreate {
      context.registerReceiver(headphonesReceiver, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))
    }

    OnDestroy {
      context.unregisterReceiver(headphonesReceiver)
    }

    Function("silenceOthers") { on: Boolean ->
      val audio = context.getSystemService(AudioManager::class.java)
      if (on) audio.requestAudioFocus(silence) else audio.abandonAudioFocusRequest(silence)
    }
  }
}
