namespace Mobbi.RacingCars;

/// <summary>Wheels of which not all are where they belong.</summary>
public sealed class BrokenCarWheels : Component
{
    public CarSelector.WheelType WheelType { get; set; }
}
