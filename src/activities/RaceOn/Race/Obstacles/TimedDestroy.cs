namespace Mobbi.RacingCars;

/// <summary>Component that destroys its object after some seconds.</summary>
public sealed class TimedDestroy : Component
{
    public float seconds;

    protected override void OnStarted() => After(seconds, Object.Destroy);
}
