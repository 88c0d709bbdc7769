namespace Toybox.Toys;

// Factory methods for playground equipment.
public partial record Toy
{
    /// <summary>
    /// Returns a playground slide that runs down along the positive x axis. For the position of a figure on the slide, see <see
    /// cref="PlaygroundSlide.GetSlidePoint"/>.
    /// </summary>
    public static Toy Slide(Colour? frame = null, Colour? slide = null, Colour? roof = null) =>
        GetOrBuild((frame, slide, roof), () =>
            CreateStaticToy("Slide", mesh => mesh.AddSlide(frame ?? Palette.Leaf, slide ?? Palette.Honey, roof ?? Palette.Poppy))
                .WithSockets(new Socket(SocketKind.Stand, new(-.65f, 2.93f, 0), new(0, 90, 0))));

    public static Toy Swings(Colour? frame = null, Colour? bar = null, Colour? seats = null) =>
        GetOrBuild((frame, bar, seats), () =>
            new SwingSet(frame ?? Palette.Ocean, bar ?? Palette.Honey, seats ?? Palette.Poppy).CreateToy());

    public static Toy SeeSaw(Colour? board = null, Colour? seats = null, Colour? foot = null) =>
        GetOrBuild((board, seats, foot), () => new()
        {
            Name = "See-saw",
            RiggedModel = SeeSaws.CreateSeeSaw(board ?? Palette.Lime, seats ?? Palette.Plum, foot ?? Palette.Carrot),
            Controller = WorkControllers.CreateWorking(RideClips.SeeSawing),
            Sockets =
            [
                new(SocketKind.Seat, new(-SeeSaws.SeeSawSeatDistance, .3f, 0), new(0, 90, 0), Joint.Body),
                new(SocketKind.Seat, new(SeeSaws.SeeSawSeatDistance, .3f, 0), new(0, -90, 0), Joint.Body, CustomName: "Second seat"),
            ],
        });

    public static Toy Roundabout() => GetOrBuild(() => new()
    {
        Name = "Roundabout",
        RiggedModel = Roundabouts.CreateRoundabout(Palette.Poppy, Palette.Milk, Palette.Sky, Palette.Milk),
        Controller = WorkControllers.CreateWorking(RideClips.Whirling),
        Sockets =
        [
            new(SocketKind.Seat, new(-1.15f, .26f, 0), new(0, -90, 0), Joint.Body),
            new(SocketKind.Seat, new(1.15f, .26f, 0), new(0, 90, 0), Joint.Body, CustomName: "Second seat"),
        ],
    });

    public static Toy Sandpit(float width = 5, float depth = 3, Colour? frame = null) =>
        GetOrBuildStatic((width, depth, frame), "Sandpit", mesh => mesh.AddSandpit(width, depth, frame ?? Palette.Carrot));

    /// <summary>Returns a Ferris wheel with six cabins that stay upright.</summary>
    public static Toy FerrisWheel(Colour? frame = null) =>
        GetOrBuild(frame, () => new FerrisWheel(frame ?? Palette.Ocean, Palette.Poppy, Palette.Honey, Palette.Sky).CreateToy());

    public static Toy Carousel(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () => new Carousel(colour ?? Palette.Poppy, stripes ?? Palette.Sky).CreateToy());

    public static Toy Teacups(Colour? saucer = null) =>
        GetOrBuild(saucer, () =>
            new TeacupRide(saucer ?? Palette.Lagoon, Palette.Blossom, Palette.Honey, Palette.Sky, Palette.Lime).CreateToy());
}
