namespace Mobbi.Cars;

/// <summary>Water patters on it: the sound lasts until a second after the last drop.</summary>
public sealed class CarWashFloor : Component, ICarWashSplashable
{
    public CarWashController controller = null!;

    DelayedCall? splashSound;

    public void Splash()
    {
        controller.PlaySplashLoop();
        splashSound?.Cancel();
        splashSound = CallAfter(1, controller.StopSplashLoop);
    }
}
