namespace Mobbi.RacingCars;

/// <summary>Broken version of a car body.</summary>
public sealed class BrokenCarBody : Component
{
    public CarSelector.BodyType BodyType { get; set; }
}
