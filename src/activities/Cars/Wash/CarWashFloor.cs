namespace Mobbi.Cars;

/// <summary>Floor of the car wash. The sound of splashing water lasts until a second after the last splash.</summary>
public sealed class CarWashFloor : Component, ICarWashSplashable
{
    public CarWashController controller = null!;

    /// <summary>Call that will stop the sound, or null.</summary>
    DelayedCall? splashSound;

    public void Splash()
    {
        controller.PlaySplashLoop();
        splashSound?.Cancel();
        splashSound = CallAfter(1, controller.StopSplashLoop);
    }
}
