namespace Mobbi.RacingCars;

/// <summary>Broken version of a racing car's set of wheels.</summary>
public sealed class BrokenCarWheels : Component
{
    public CarSelector.WheelType WheelType { get; set; }
}
