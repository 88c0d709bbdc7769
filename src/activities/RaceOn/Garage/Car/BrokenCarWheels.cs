namespace Mobbi.RacingCars;

/// <summary>Component for the broken version of a set of wheels.</summary>
public sealed class BrokenCarWheels : Component
{
    public CarSelector.WheelType WheelType { get; set; }
}
