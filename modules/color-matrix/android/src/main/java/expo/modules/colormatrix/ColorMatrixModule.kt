package expo.modules.colormatrix

import android.content.Context
import android.graphics.ColorMatrixColorFilter
import android.graphics.Paint
import android.widget.FrameLayout
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ColorMatrixModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ColorMatrix")

    View(ColorMatrixView::class) {
      Prop("matrix") { view, matrix: FloatArray ->
        view.setColorMatrix(matrix)
      }

      // Not with the matrix: React Native takes the layer away once it has set a view's properties.
      OnViewDidUpdateProps { view ->
        view.addLayer()
      }
    }
  }
}

class ColorMatrixView(context: Context) : FrameLayout(context) {
  private val paint = Paint()

  fun setColorMatrix(matrix: FloatArray) {
    // Android's offsets go up to 255.
    for (offset in 4 until matrix.size step 5) matrix[offset] *= 255f
    paint.colorFilter = ColorMatrixColorFilter(matrix)
  }

  fun addLayer() = setLayerType(LAYER_TYPE_HARDWARE, paint)
}
