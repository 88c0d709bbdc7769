namespace Mobbi.RacingCars;

/// <summary>Component for the broken version of a racing car's wheels.</summary>
public sealed class BrokenCarWheels : Component
{
    public CarSelector.WheelType WheelType { get; set; }
}
