namespace Mobbi.RacingCars;

/// <summary>Component for the broken version of a car body.</summary>
public sealed class BrokenCarBody : Component
{
    public CarSelector.BodyType BodyType { get; set; }
}
