namespace Mobbi.Cars;

/// <summary>Floor of the car wash. Plays the sound of splashing water until one second after the last splash.</summary>
public sealed class CarWashFloor : Component, ICarWashSplashable
{
    public CarWashController controller = null!;

    /// <summary>Delayed call that stops the sound, or null.</summary>
    DelayedCall? splashSound;

    public void Splash()
    {
        controller.PlaySplashLoop();
        splashSound?.Cancel();
        splashSound = CallAfter(1, controller.StopSplashLoop);
    }
}
