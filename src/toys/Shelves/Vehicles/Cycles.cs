namespace Toybox.Toys;

// Factory methods for bicycles and other small vehicles.
public partial record Toy
{
    public static Toy Bicycle(Colour? frame = null, Colour? trim = null) =>
        GetOrBuild((frame, trim), () => new Bicycle(frame ?? Palette.Lagoon, trim ?? Palette.Honey).Create());

    public static Toy Motorbike(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Motorbike(body ?? Palette.Sky, trim ?? Palette.Milk).Create());

    public static Toy Scooter(Colour? deck = null, Colour? trim = null) =>
        GetOrBuild((deck, trim), () => new Scooter(deck ?? Palette.Plum, trim ?? Palette.Honey).Create());

    public static Toy Skateboard(Colour? deck = null, Colour? wheels = null) =>
        GetOrBuild((deck, wheels), () => new Skateboard(deck ?? Palette.Carrot, wheels ?? Palette.Sky).Create());

    public static Toy Wheelchair(Colour? frame = null) => GetOrBuild(frame, () => new()
    {
        Name = "Wheelchair",
        RiggedModel = Wheelchairs.CreateWheelchair(frame ?? Palette.Poppy),
        IdleClip = RideClips.Still,
        Sockets = [new(SocketKind.Seat, Wheelchairs.Seat, ParentJoint: Joint.Body)],
    });
}
