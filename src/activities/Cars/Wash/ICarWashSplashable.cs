namespace Mobbi.Cars;

/// <summary>
/// Component that reacts to water. Each water hit is passed to the nearest of these components on the collider's object or its ancestors.
/// </summary>
public interface ICarWashSplashable
{
    void Splash();
}
