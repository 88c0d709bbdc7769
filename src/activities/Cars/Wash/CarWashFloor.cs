namespace Mobbi.Cars;

/// <summary>Floor of the car wash. It plays a splashing sound until one second after the last splash.</summary>
public sealed class CarWashFloor : Component, ICarWashSplashable
{
    public CarWashController controller = null!;

    /// <summary>Delayed call that stops the splashing sound, or null.</summary>
    DelayedCall? splashSound;

    public void Splash()
    {
        controller.PlaySplashLoop();
        splashSound?.Cancel();
        splashSound = CallAfter(1, controller.StopSplashLoop);
    }
}
