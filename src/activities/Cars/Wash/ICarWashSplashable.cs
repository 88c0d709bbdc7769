namespace Mobbi.Cars;

/// <summary>Something that minds water. What is hit tells the nearest one above it.</summary>
public interface ICarWashSplashable
{
    void Splash();
}
