namespace Toybox.Game;

/// <summary>Centres a camera's view in the screen area to the left of a panel, by extending the viewport beyond the left edge.</summary>
sealed class OffCentreCamera : Component
{
    /// <summary>Width of the panel on the right, as a fraction of a 16:9 screen's width.</summary>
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
