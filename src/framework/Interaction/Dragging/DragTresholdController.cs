namespace Mobbi;

/// <summary>
/// Adapts the drag threshold to the pixel density of the screen. A touch becomes a drag when the pointer has moved this far.
/// </summary>
public class DragTresholdController : Component
{
    /// <summary>Distance at which a touch becomes a drag on a screen with the reference pixel density, in pixels.</summary>
    public const float Threshold = 20;

    /// <summary>Reference pixel density, at which the drag threshold has its default value, in dots per inch.</summary>
    public float refMediumScreenDpi = 160;

    protected override void OnStarted() =>
        Pointers.DragThreshold = MathF.Max(Pointers.DragThreshold, (Threshold * Screen.Dpi / refMediumScreenDpi).Rounded());
}
