namespace Mobbi.RacingCars;

/// <summary>A body that has seen better days.</summary>
public sealed class BrokenCarBody : Component
{
    public CarSelector.BodyType BodyType { get; set; }
}
