namespace Mobbi.FireRescue;

/// <summary>A guest who greets the child, stays a while to be played with, and walks out again.</summary>
class FR_TottleCameo : AbstractCameoTottle
{
    // Seconds from the beginning of the wave until it can be touched.
    const float GreetingSeconds = .8f;

    public Transform EntrancePoint { get; set; } = null!;

    public Transform ExitPoint { get; set; } = null!;

    /// <summary>Starts from a fright, if it has a reason to.</summary>
    public virtual void FreakOut() { }

    protected override void HandleArrived()
    {
        Detach();
        if (!TurnTo(Camera.Of(this).Transform, () => WhenIdle(Greet))) Greet();
    }

    protected override void WhenReadyToInteract() { }

    protected override void HandleTap()
    {
        ResetTimeout();
        base.HandleTap();
    }

    void Greet()
    {
        WaveAt(null);
        After(GreetingSeconds, BeReady);
    }
}
