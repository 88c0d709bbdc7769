namespace Mobbi.Cars;

/// <summary>A chassis with four wheels and a deck that takes a top. It is told in the units of toys and faces +z.</summary>
/// <param name="AxleOffset">How far ahead the front axle is; the other is as far behind.</param>
/// <param name="Wheel">Drawn for the right side.</param>
public sealed record CarBase(CarSelector.BaseType Type, Model Chassis, Model Wheel, float Radius, float AxleOffset) : IPrefab
{
    /// <summary>All decks are equally high, so that every top fits, and keep as much room between the wheels.⧉2</summary>
    public const float DeckHeight = 1.25f;
    public const float DeckWidth = 1.96f;

    /// <summary>From the middle to either end of a deck: of the five big ones, and of the small one.⧉2</summary>
    public const float BigHalfLength = 2.45f;
    public const float SmallHalfLength = 1.75f;

    /// <summary>How far the wheels stand out.</summary>
    public const float WheelOffset = 1.34f;

    public string Name => $"Base {Type}";

    public void Build(SceneObject sceneObject)
    {
        var renderer = sceneObject.AddChild("Chassis").Add<ModelRenderer>();
        renderer.Model = Chassis;
        var type = sceneObject.Add<ComponentType_Base>();
        type.baseType = Type;
        type.Wheels =
            [AddWheel(sceneObject, 1, 1), AddWheel(sceneObject, -1, 1), AddWheel(sceneObject, 1, -1), AddWheel(sceneObject, -1, -1)];
        type.Peg = sceneObject.AddChild("Deck peg", new(0, DeckHeight, 0)).Add<BaseSnapPeg>();
        type.Spinning = sceneObject.Add<SpinningWheels>();
        type.Spinning.wheelTransforms = type.Wheels;
        type.Spinning.wheelRadius = Radius * sceneObject.Transform.Unit;
        var box = sceneObject.Add<BoxCollider>();
        box.Size = new(2 * WheelOffset + .6f, DeckHeight, 2 * (AxleOffset + Radius));
        box.Centre = new(0, DeckHeight / 2, 0);
    }

    Transform AddWheel(SceneObject sceneObject, float side, float end)
    {
        var wheel = sceneObject.AddChild("Wheel", new(side * WheelOffset, Radius, end * AxleOffset));
        wheel.Add<ModelRenderer>().Model = side > 0 ? Wheel : left;
        return wheel.Transform;
    }

    readonly Model left = Wheel.Mirrored();
}
