namespace Toybox.Toys;

// Factory methods for boats and ships.
public partial record Toy
{
    public static Toy SailingBoat(Colour? hull = null, Colour? sail = null, Colour? trim = null) =>
        GetOrBuild((hull, sail, trim), () => new()
        {
            Name = "Sailing boat",
            RiggedModel = Vehicles.SailingBoat.CreateModel(hull ?? Palette.Poppy, sail ?? Palette.Milk, trim ?? Palette.Honey),
            IdleClip = RideClips.Sailing,
            Sockets = [new(SocketKind.Stand, Vehicles.SailingBoat.SailorPosition, ParentJoint: Joint.Body, CustomName: "Deck")],
        });

    /// <summary>Returns a rowing boat with moving oars.</summary>
    public static Toy RowingBoat(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new RowingBoat(hull ?? Palette.Ocean, trim ?? Palette.Milk).Create());

    public static Toy Canoe(Colour? hull = null, Colour? stripe = null) =>
        GetOrBuild((hull, stripe), () => new Canoe(hull ?? Palette.Poppy, stripe ?? Palette.Honey).Create());

    public static Toy Raft(Colour? sail = null) =>
        GetOrBuild(sail, () => new Raft(sail ?? Palette.Honey).Create());

    /// <summary>Returns a steamship with brick pegs on its foredeck.</summary>
    public static Toy Ship(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new Ship(hull ?? Palette.Ocean, trim ?? Palette.Poppy).Create());

    public static Toy PirateShip(Colour? hull = null, Colour? sail = null) =>
        GetOrBuild((hull, sail), () => new PirateShip(hull ?? Palette.Cocoa.Mix(Palette.Carrot, .25f), sail ?? Palette.Milk).Create());

    public static Toy Submarine(Colour? hull = null, Colour? trim = null) =>
        GetOrBuild((hull, trim), () => new Submarine(hull ?? Palette.Honey, trim ?? Palette.Carrot).Create());
}
