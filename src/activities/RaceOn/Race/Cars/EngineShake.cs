namespace Mobbi.RacingCars;

/// <summary>Slight shaking of a car while its engine is idling.</summary>
sealed class EngineShake(Car_GPRX car)
{
    Tweener? engineIdleAnimation;
    Vector3 restPosition;

    public void Start()
    {
        Stop();
        restPosition = car.Carrier.LocalPosition;
        engineIdleAnimation =
            car.Carrier.ShakePosition(new(.01f, .005f, 0), seconds: 1, vibrato: 13, randomness: 0, fades: false).Repeat(Tweener.Infinite);
    }

    /// <summary>Stops the shaking and returns the car to its original position. Does nothing if the car is not shaking.</summary>
    public void Stop()
    {
        if (engineIdleAnimation is null) return;
        engineIdleAnimation.Kill();
        engineIdleAnimation = null;
        car.Carrier.LocalPosition = restPosition;
    }
}
