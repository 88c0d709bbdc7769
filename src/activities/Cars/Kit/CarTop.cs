using static Mobbi.Cars.ComponentType_Top;

namespace Mobbi.Cars;

/// <summary>
/// The body of a car, to be put on the deck of any base of its size. It is told in the units of toys, from the deck up, and faces +z.
/// </summary>
/// <param name="Height">Up to the roof.</param>
public sealed record CarTop(CarSelector.TopType Type, Model Body, float Height) : IPrefab
{
    public string Name => $"Top {Type}";

    public bool IsSmall { get; init; }

    /// <summary>Under the driver.</summary>
    public Vector3 Seat { get; init; } = new(0, .25f, -.2f);

    public CarEngineRevID Engine { get; init; }

    public CarSirenID Siren { get; init; }

    /// <summary>Where its siren stands.</summary>
    public Vector3 SirenPosition { get; init; }

    /// <summary>The hinge of its ladder, if it has one.</summary>
    public Vector3? Ladder { get; init; }

    /// <summary>What comes onto the finished car last of all.</summary>
    public CarExtra? Extra { get; init; }

    /// <summary>The roof is out of reach for somebody who stands beside it.</summary>
    public bool IsTall { get; init; }

    float HalfLength => IsSmall ? CarBase.SmallHalfLength : CarBase.BigHalfLength;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddChild("Body").Add<ModelRenderer>().Model = Body;
        var type = sceneObject.Add<ComponentType_Top>();
        type.topType = Type;
        type.carEngineRev = Engine;
        type.carEngineLoop = (CarEngineLoopID)Engine;
        type.carEngineBeep = (CarEngineBeepID)Engine;
        type.carSiren = Siren;
        type.IsTall = IsTall;
        type.Seat = sceneObject.AddChild("Driver's seat", Seat).Add<BaseSnapPeg>();
        type.Seat.IsSitPegForHuman = true;
        type.RainbowPoint = sceneObject.AddChild("Rainbow point", new(0, .7f, -HalfLength)).Transform;
        if (Extra is { } extra) type.Extra = extra.AddTo(sceneObject);
        if (Siren != CarSirenID.None) type.SirenLight = CarsSiren.AddTo(sceneObject, SirenPosition);
        if (Ladder is { } hinge) type.Ladder = TappableLadder.AddTo(sceneObject, hinge);
        type.Electricity = Electricity.AddTo(sceneObject, HalfLength, MathF.Min(Height, 1.9f));
        var box = sceneObject.Add<BoxCollider>();
        box.Size = new(CarBase.DeckWidth, Height, 2 * HalfLength);
        box.Centre = new(0, Height / 2, 0);
    }
}
