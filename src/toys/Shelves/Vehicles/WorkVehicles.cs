namespace Toybox.Toys;

// Factory methods for agricultural and construction vehicles.
public partial record Toy
{
    public static Toy Tractor(Colour? body = null, Colour? trim = null) => GetOrBuild((body, trim), () => new()
    {
        Name = "Tractor",
        RiggedModel = new Tractor(body ?? Palette.Ocean, trim ?? Palette.Honey).CreateModel(),
        IdleClip = RideClips.Chugging,
        Sockets = [new(SocketKind.Seat, Vehicles.Tractor.DriverPosition, ParentJoint: Joint.Body)],
    });

    /// <summary>Returns a digger with a movable turret, boom, stick and bucket (<see cref="Joint.Scoop"/>).</summary>
    public static Toy Digger(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new Digger(body ?? Palette.Honey, arm ?? Palette.Carrot).Create());

    public static Toy Bulldozer(Colour? body = null, Colour? blade = null) =>
        GetOrBuild((body, blade), () => new Bulldozer(body ?? Palette.Honey, blade ?? Palette.Milk.Mix(Palette.Night, .3f)).Create());

    public static Toy Crane(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new Crane(body ?? Palette.Ocean, arm ?? Palette.Honey).Create());

    public static Toy WreckingBall(Colour? body = null, Colour? arm = null) =>
        GetOrBuild((body, arm), () => new WreckingBall(body ?? Palette.Carrot, arm ?? Palette.Honey).Create());
}
