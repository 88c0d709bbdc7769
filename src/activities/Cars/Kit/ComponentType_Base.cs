namespace Mobbi.Cars;

/// <summary>Component that stores the type of a car base, with references to its parts.</summary>
public sealed class ComponentType_Base : Component
{
    public CarSelector.BaseType baseType;

    /// <summary>
    /// Transforms of the car's wheels: front right, front left, rear right and rear left. A positive rotation around the x axis rolls them
    /// forward.
    /// </summary>
    public Transform[] Wheels { get; internal set; } = [];

    /// <summary>Peg (<see cref="BaseSnapPeg"/>) to which the top of the car is attached.</summary>
    public BaseSnapPeg Peg { get; internal set; } = null!;

    /// <summary>Component that rotates the car's wheels according to the movement of the car, while it is enabled.</summary>
    public SpinningWheels Spinning { get; internal set; } = null!;
}
