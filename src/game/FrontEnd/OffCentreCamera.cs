namespace Toybox.Game;

/// <summary>
/// Lets a camera look straight at the middle of what a board at the right side leaves free: its picture begins left of the screen.
/// </summary>
sealed class OffCentreCamera : Component
{
    /// <summary>The width of the board, as a share of a screen of 16 by 9.</summary>
    public float PanelWidth { get; set; }

    Vector2 lastScreenSize;

    protected override void OnCreated() => Follow();

    protected override void OnUpdate() => Follow();

    void Follow()
    {
        if (Screen.Size == lastScreenSize) return;
        lastScreenSize = Screen.Size;
        // The board is shown as large as the whole canvas fits.
        float taken = PanelWidth * MathF.Min(1, 16 / 9f * Screen.Height / Screen.Width);
        this.Get<Camera>()!.Viewport = new(-taken, 0, 1 + taken, 1);
    }
}
