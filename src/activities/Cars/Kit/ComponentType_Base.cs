namespace Mobbi.Cars;

/// <summary>Type of a car base, with references to its parts.</summary>
public sealed class ComponentType_Base : Component
{
    /// <summary>Height of a flat tyre, as a fraction of a normal tyre's height.</summary>
    const float FlatTyreHeight = .74f;

    public CarSelector.BaseType baseType;

    /// <summary>
    /// Wheels of the car, in the order front right, front left, rear right, rear left. A positive rotation around the x axis rolls them
    /// forward.
    /// </summary>
    public Transform[] Wheels { get; internal set; } = [];

    /// <summary>Peg that the car top is attached to.</summary>
    public BaseSnapPeg Peg { get; internal set; } = null!;

    /// <summary>Spins the wheels to match the car's movement while enabled.</summary>
    public SpinningWheels Spinning { get; internal set; } = null!;

    /// <summary>Wheel that can get a flat tyre: the front wheel on the camera's side.</summary>
    Transform FlattenedWheel => Wheels[0];

    /// <summary>Rolls all wheels by an angle in degrees. A flat tyre drags along without rotating.</summary>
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
