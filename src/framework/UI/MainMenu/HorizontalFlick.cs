namespace Mobbi.UI;

/// <summary>Distinguishes a short horizontal flick, which scrolls a carousel, from a tap whose finger slips.</summary>
static class HorizontalFlick
{
    // Minimum length of a flick, in fingertips.
    const float MinLength = .5f;

    /// <summary>Whether a released pointer has moved quickly to the left or right.</summary>
    public static bool IsHorizontalFlick(this PointerEvent pointer)
    {
        var movement = Vector2.Abs(pointer.Position - pointer.PressPosition);
        bool isQuick = Time.UnscaledNow - pointer.ClickTime <= MobbiTouchInput.TapAndSwipeDetectionTime;
        return isQuick && movement.X > movement.Y && movement.X > MinLength * Pointers.FingertipPixels;
    }
}
