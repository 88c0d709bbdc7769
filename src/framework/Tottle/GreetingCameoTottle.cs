namespace Mobbi.Tottle;

/// <summary>
/// Base class for guests that turn to the camera and wave on arrival, before they react to touches. Each tap makes the guest stay longer.
/// </summary>
/// <example section="Characters" seen="FireRescue/Tower">Derive from it</example>
public abstract class GreetingCameoTottle : AbstractCameoTottle
{
    public Transform EntrancePoint { get; set; } = null!;

    public Transform ExitPoint { get; set; } = null!;

    /// <summary>Time after the start of its wave at which the guest starts to react to touches, in seconds.</summary>
    protected virtual float GreetingSeconds => .8f;

    protected override void HandleArrived()
    {
        Detach();
        if (!TurnTo(Camera.GetCameraOf(this).Transform, () => WhenIdle(Greet))) Greet();
    }

    protected override void WhenReadyToInteract() { }

    protected override void HandleTap()
    {
        ResetTimeout();
        base.HandleTap();
    }

    void Greet()
    {
        WaveAtCamera();
        After(GreetingSeconds, BecomeReady);
    }
}
