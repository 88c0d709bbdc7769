using static Mobbi.Cars.ComponentType_Top;

namespace Mobbi.Cars;

/// <summary>The body of a car, to be put on the deck of any base of its size. It is told in the units of toys, from the deck up, and faces +z.</summary>
public sealed record CarTop(CarSelector.TopType Type, Model Body) : IDesign
{
    public string Name => $"Top {Type}";

    /// <summary>Under the driver.</summary>
    public Vector3 Seat { get; init; } = new(0, .25f, -.2f);

    public float Tail { get; init; } = -CarBase.BigHalf;

    public CarEngineRevID Engine { get; init; }

    public CarSirenID Siren { get; init; }

    public bool IsTall { get; init; }

    public void Furnish(SceneObject thing)
    {
        thing.Child("Body").With<ModelRenderer>().Model = Body;
        var type = thing.With<ComponentType_Top>();
        type.topType = Type;
        type.carEngineRev = Engine;
        type.carEngineLoop = (CarEngineLoopID)Engine;
        type.carEngineBeep = (CarEngineBeepID)Engine;
        type.carSiren = Siren;
        type.IsTall = IsTall;
        type.Seat = thing.Child("Driver's seat", Seat).With<BaseSnapPeg>();
        type.Seat.IsSitPegForHuman = true;
        type.RainbowPoint = thing.Child("Rainbow point", new(0, .7f, Tail)).Transform;
        var room = Body[Level.Middle].Bounds;
        var box = thing.With<BoxCollider>();
        box.Size = room.High - room.Low;
        box.Centre = room.Centre;
    }
}
