namespace Mobbi.Cars;

/// <summary>
/// Implemented by components that respond to water. When water hits a collider, the nearest of these components on the collider's object or
/// its ancestors is notified.
/// </summary>
public interface ICarWashSplashable
{
    void Splash();
}
