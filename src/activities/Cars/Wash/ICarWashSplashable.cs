namespace Mobbi.Cars;

/// <summary>Object that reacts to water. Water that hits a collider splashes the nearest of these components above it.</summary>
public interface ICarWashSplashable
{
    void Splash();
}
