namespace Mobbi.Cars;

/// <summary>Component that stores the type of a car base, with references to its parts.</summary>
public sealed class ComponentType_Base : Component
{
    /// <summary>Height of a flat tyre, as a fraction of the height of the other tyres.</summary>
    const float FlatTyreHeight = .74f;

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

    /// <summary>Wheel that can get a flat tyre: the front wheel on the side of the camera.</summary>
    Transform FlattenedWheel => Wheels[0];

    /// <summary>Rotates all wheels. A flat tyre is dragged along without rotating.</summary>
    public void RollWheels(float degrees)
    {
        foreach (var wheel in Wheels)
        {
            if (!IsFlat(wheel)) wheel.Rotate(x: degrees);
        }
    }

    public void DeflateTyre() => SetTyreHeight(FlatTyreHeight);

    /// <summary>Repairs the flat tyre. Has no effect if no tyre is flat.</summary>
    public void InflateTyre()
    {
        if (!IsFlat(FlattenedWheel)) return;
        SetTyreHeight(1);
        FlattenedWheel.PunchScale(new(.3f), seconds: .5f, vibrato: 4);
    }

    static bool IsFlat(Transform wheel) => wheel.LocalScale != Vector3.One;

    // Squashes the tyre to a fraction of its normal height, and lowers its axle accordingly.
    void SetTyreHeight(float height)
    {
        var intactWheel = Wheels[1];
        float axleHeight = height * intactWheel.LocalPosition.Y;
        FlattenedWheel.SetLocalTransform(FlattenedWheel.LocalPosition with { Y = axleHeight }, Quaternion.Identity, new(1, height, 1));
    }
}
