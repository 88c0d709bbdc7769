namespace Mobbi.Cars;

/// <summary>
/// Object that responds to water. Water that hits a collider calls the nearest of these components on the collider's object or its
/// ancestors.
/// </summary>
public interface ICarWashSplashable
{
    void Splash();
}
