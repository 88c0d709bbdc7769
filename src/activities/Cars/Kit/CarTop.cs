using static Mobbi.Cars.ComponentType_Top;

namespace Mobbi.Cars;

/// <summary>
/// Prefab of a car top: a body that fits any base of its size. The deck of the base is at height 0, and the front points along the z axis.
/// All lengths are in toy units.
/// </summary>
/// <param name="Height">Height of the roof above the deck.</param>
public sealed record CarTop(CarSelector.TopType Type, Model Body, float Height) : IPrefab
{
    /// <summary>Maximum height of the lightning above the deck while the car is charging, in toy units.</summary>
    const float MaxLightningHeight = 1.9f;

    public string Name => $"Top {Type}";

    /// <summary>Whether this car top fits the small base. All other tops fit the large bases.</summary>
    public bool IsSmall { get; init; }

    /// <summary>Whether the roof is higher than a person standing next to the car.</summary>
    public bool IsTall { get; init; }

    /// <summary>Position of the driver's seat in the car top, in toy units.</summary>
    public Vector3 SeatPosition { get; init; } = new(0, .25f, -.2f);

    public CarEngineRevID Engine { get; init; }

    public CarSirenID Siren { get; init; }

    /// <summary>Position of the siren on the car top, in toy units. Ignored if the top has no siren.</summary>
    public Vector3 SirenPosition { get; init; }

    /// <summary>Hinge position of the fire engine's ladder, in toy units. Null if the car top has no ladder.</summary>
    public Vector3? LadderPosition { get; init; }

    /// <summary>Extra part, such as a surfboard, that appears once the car is finished. Null if there is none.</summary>
    public CarExtra? Extra { get; init; }

    float HalfLength => IsSmall ? CarBase.SmallHalfLength : CarBase.BigHalfLength;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddChild("Body").Add<ModelRenderer>().Model = Body;
        var top = sceneObject.Add<ComponentType_Top>();
        top.topType = Type;
        SetSounds(top);
        top.IsTall = IsTall;
        top.Seat = sceneObject.AddChild("Driver's seat", SeatPosition).Add<BaseSnapPeg>();
        top.Seat.IsSitPegForHuman = true;
        top.RainbowPoint = sceneObject.AddChild("Rainbow point", new(0, .7f, -HalfLength)).Transform;
        if (Extra is { } extra) top.Accessory = extra.AddTo(sceneObject);
        if (Siren != CarSirenID.None) top.SirenLight = CarsSiren.AddTo(sceneObject, SirenPosition);
        if (LadderPosition is { } hinge) top.Ladder = LadderPart.AddTo(sceneObject, hinge);
        top.Electricity = Electricity.AddTo(sceneObject, HalfLength, MathF.Min(Height, MaxLightningHeight));
        AddCollider(sceneObject);
    }

    void SetSounds(ComponentType_Top top)
    {
        // The members of the three enumerations are in the same order: each engine has one sound of each kind.
        top.carEngineRev = Engine;
        top.carEngineLoop = (CarEngineLoopID)Engine;
        top.carEngineBeep = (CarEngineBeepID)Engine;
        top.carSiren = Siren;
    }

    void AddCollider(SceneObject sceneObject)
    {
        var box = sceneObject.Add<BoxCollider>();
        box.Size = new(CarBase.DeckWidth, Height, 2 * HalfLength);
        box.Centre = new(0, Height / 2, 0);
    }
}
