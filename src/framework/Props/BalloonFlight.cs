namespace Mobbi.Props;

/// <summary>Flight of a <see cref="Balloon"/> that nobody holds. The balloon rises, and floats away when it has left the view.</summary>
sealed class BalloonFlight(Balloon balloon)
{
    // Timeout after which a rising balloon outside the view floats away, in seconds.
    const float OffscreenTimeout = 1;

    float offscreenTime;

    /// <summary>Whether the balloon is rising.</summary>
    public bool isFloating { get; set; }

    /// <summary>Moves a rising balloon up. Called once per frame.</summary>
    public void Update()
    {
        if (!isFloating) return;
        balloon.Transform.Position += new Vector3(0, balloon.floatSpeed * Time.Delta, 0);
        // A balloon that is released outside the view raises no visibility event, so it floats away after a timeout.
        offscreenTime = balloon.visibilityRenderer.IsVisible ? 0 : offscreenTime + Time.Delta;
        if (offscreenTime > OffscreenTimeout) End();
    }

    /// <summary>Ends the flight. Called when the balloon has left the view. Has no effect if the balloon is held.</summary>
    public void EndIfFloating()
    {
        if (isFloating) End();
    }

    void End()
    {
        isFloating = false;
        balloon.FloatAway();
    }
}
