namespace Mobbi.Cars;

/// <summary>
/// Component for the floor of the car wash. It plays the sound of splashing water until one second after the last splash.
/// </summary>
public sealed class CarWashFloor : Component, ICarWashSplashable
{
    public CarWashController controller = null!;

    /// <summary>Delayed call that stops the sound of splashing water, or null.</summary>
    DelayedCall? splashSound;

    public void Splash()
    {
        controller.PlaySplashLoop();
        splashSound?.Cancel();
        splashSound = CallAfter(1, controller.StopSplashLoop);
    }
}
