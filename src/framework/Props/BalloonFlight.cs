namespace Mobbi.Props;

/// <summary>Flight of a <see cref="Balloon"/> that nobody is holding. The balloon rises until it is off-screen.</summary>
sealed class BalloonFlight(Balloon balloon)
{
    // Timeout after which a rising balloon outside the view floats away, in seconds.
    const float OffscreenTimeout = 1;

    float offscreenTime;

    /// <summary>Whether the balloon is rising.</summary>
    public bool isFloating { get; set; }

    /// <summary>Moves the balloon up if it is rising. Called once per frame.</summary>
    public void Update()
    {
        if (!isFloating) return;
        balloon.Transform.Position += new Vector3(0, balloon.floatSpeed * Time.Delta, 0);
        // A balloon that is released outside the view raises no visibility event, so it floats away after a timeout.
        offscreenTime = balloon.visibilityRenderer.IsVisible ? 0 : offscreenTime + Time.Delta;
        if (offscreenTime > OffscreenTimeout) End();
    }

    /// <summary>Ends the flight when the balloon is off-screen. Has no effect if somebody is holding the balloon.</summary>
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
