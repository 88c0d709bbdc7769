namespace Toybox.Game;

/// <summary>
/// Component that centres a camera's image in the area to the left of a panel. Extends the viewport beyond the left edge of the screen.
/// </summary>
sealed class OffCentreCamera : Component
{
    /// <summary>Width of the panel on the right, relative to the width of a 16:9 screen.</summary>
    public float PanelWidth { get; set; }

    Vector2 lastScreenSize;

    protected override void OnCreated() => UpdateViewport();

    protected override void OnUpdate() => UpdateViewport();

    void UpdateViewport()
    {
        if (Screen.Size == lastScreenSize) return;
        lastScreenSize = Screen.Size;
        // The panel scales with the canvas, which always fits into the screen.
        float panelFraction = PanelWidth * MathF.Min(1, 16 / 9f * Screen.Height / Screen.Width);
        this.Get<Camera>()!.Viewport = new(-panelFraction, 0, 1 + panelFraction, 1);
    }
}
