namespace Mobbi.Cars;

/// <summary>
/// Prefab of a car base: a chassis with four wheels, and a deck for the car top. The front points along the z axis. All lengths are in toy
/// units.
/// </summary>
/// <param name="AxleOffset">Distance of each axle from the centre of the base.</param>
/// <param name="Wheel">Model of a right wheel. Left wheels are mirrored.</param>
/// <param name="WheelRadius">Radius of the wheels.</param>
public sealed record CarBase(CarSelector.BaseType Type, Model Chassis, Model Wheel, float WheelRadius, float AxleOffset) : IPrefab
{
    /// <summary>
    /// Height of the deck that the car top is attached to, in toy units. It is the same for all bases, so that every top fits.
    /// </summary>
    public const float DeckHeight = 1.25f;

    /// <summary>Width of the deck between the wheels, in toy units.</summary>
    public const float DeckWidth = 1.96f;

    /// <summary>Half the length of a large car base, in toy units.</summary>
    public const float BigHalfLength = 2.45f;

    /// <summary>Half the length of the small car base, in toy units.</summary>
    public const float SmallHalfLength = 1.75f;

    /// <summary>Distance of each wheel from the centre line of the car base, in toy units.</summary>
    public const float WheelOffset = 1.34f;

    readonly Model leftWheel = Wheel.Mirrored();

    public string Name => $"Base {Type}";

    /// <summary>Whether this is the small car base, which only fits small tops. The other bases are large.</summary>
    public bool IsSmall => Type == CarSelector.BaseType.Small;

    public void Build(SceneObject sceneObject)
    {
        var renderer = sceneObject.AddChild("Chassis").Add<ModelRenderer>();
        renderer.Model = Chassis;
        var component = sceneObject.Add<ComponentType_Base>();
        component.baseType = Type;
        component.Wheels =
        [
            AddWheel(sceneObject, side: 1, axle: 1),
            AddWheel(sceneObject, side: -1, axle: 1),
            AddWheel(sceneObject, side: 1, axle: -1),
            AddWheel(sceneObject, side: -1, axle: -1),
        ];
        component.Peg = sceneObject.AddChild("Deck peg", new(0, DeckHeight, 0)).Add<BaseSnapPeg>();
        component.Spinning = sceneObject.Add<SpinningWheels>();
        component.Spinning.wheelTransforms = component.Wheels;
        component.Spinning.wheelRadius = WheelRadius * sceneObject.Transform.UnitScale;
        var box = sceneObject.Add<BoxCollider>();
        box.Size = new(2 * WheelOffset + .6f, DeckHeight, 2 * (AxleOffset + WheelRadius));
        box.Centre = new(0, DeckHeight / 2, 0);
    }

    /// <summary>Adds a wheel to one corner of the car base, and returns its transform.</summary>
    /// <param name="side">1 for the right side, -1 for the left.</param>
    /// <param name="axle">1 for the front axle, -1 for the rear axle.</param>
    Transform AddWheel(SceneObject sceneObject, float side, float axle)
    {
        var wheel = sceneObject.AddChild("Wheel", new(side * WheelOffset, WheelRadius, axle * AxleOffset));
        wheel.Add<ModelRenderer>().Model = side > 0 ? Wheel : leftWheel;
        return wheel.Transform;
    }
}
