namespace Mobbi;

/// <summary>
/// Adapts the drag threshold, the distance that a pointer must move for a touch to become a drag, to the pixel density of the screen.
/// </summary>
public class DragTresholdController : Component
{
    /// <summary>Drag threshold on a screen with the reference pixel density, in pixels.</summary>
    public const float Threshold = 20;

    /// <summary>Reference pixel density for the drag threshold, in dots per inch. On denser screens, the threshold is higher.</summary>
    public float refMediumScreenDpi = 160;

    protected override void OnStarted() =>
        Pointers.DragThreshold = MathF.Max(Pointers.DragThreshold, (Threshold * Screen.Dpi / refMediumScreenDpi).Rounded());
}
