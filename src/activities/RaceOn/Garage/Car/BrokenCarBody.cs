namespace Mobbi.RacingCars;

/// <summary>Component for the broken version of a racing car's body.</summary>
public sealed class BrokenCarBody : Component
{
    public CarSelector.BodyType BodyType { get; set; }
}
