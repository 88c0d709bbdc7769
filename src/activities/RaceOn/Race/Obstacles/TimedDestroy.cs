namespace Mobbi.RacingCars;

/// <summary>Destroys an object after a few seconds.</summary>
public sealed class TimedDestroy : Component
{
    public float seconds;

    protected override void OnStarted() => After(seconds, Object.Destroy);
}
