namespace Mobbi.Cars;

/// <summary>Tells which base a thing is, and where its wheels and its peg are.</summary>
public sealed class ComponentType_Base : Component
{
    public CarSelector.BaseType baseType;

    /// <summary>They turn around x, forward with a positive angle.</summary>
    public Transform[] Wheels { get; internal set; } = [];

    /// <summary>Here a top clicks on.</summary>
    public BaseSnapPeg Peg { get; internal set; } = null!;

    /// <summary>Turns the wheels as far as the car drives, while it is enabled.</summary>
    public SpinningWheels Spinning { get; internal set; } = null!;
}
