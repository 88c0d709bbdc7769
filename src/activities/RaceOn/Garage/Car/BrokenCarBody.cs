namespace Mobbi.RacingCars;

/// <summary>Broken version of a racing car body.</summary>
public sealed class BrokenCarBody : Component
{
    public CarSelector.BodyType BodyType { get; set; }
}
