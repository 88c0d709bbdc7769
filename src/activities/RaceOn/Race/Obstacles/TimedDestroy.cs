namespace Mobbi.RacingCars;

/// <summary>Takes its object away after some time.</summary>
public sealed class TimedDestroy : Component
{
    public float seconds;

    protected override void OnStarted() => After(seconds, Object.Destroy);
}
