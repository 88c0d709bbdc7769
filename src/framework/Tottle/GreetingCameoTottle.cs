namespace Mobbi.Tottle;

/// <summary>A guest who turns to the child and waves before it can be played with. Each tap gives it all its time again.</summary>
/// <example when="Meets people and animals" seen="FireRescue/Tower">Greets first: `GreetingCameoTottle`</example>
public abstract class GreetingCameoTottle : AbstractCameoTottle
{
    public Transform EntrancePoint { get; set; } = null!;

    public Transform ExitPoint { get; set; } = null!;

    /// <summary>Seconds from the beginning of the wave until it can be touched.</summary>
    protected virtual float GreetingSeconds => .8f;

    protected override void HandleArrived()
    {
        Detach();
        if (!TurnTo(Camera.For(this).Transform, () => WhenIdle(Greet))) Greet();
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
        After(GreetingSeconds, BecomeReady);
    }
}
