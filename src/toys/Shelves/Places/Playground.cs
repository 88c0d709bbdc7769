namespace Toybox.Toys;

// Factory methods for playground equipment.
public partial record Toy
{
    /// <summary>
    /// Returns a playground slide that slopes down along the positive x axis. To move a figure down the slide, use
    /// <see cref="PlaygroundSlide.GetSlidePoint"/>.
    /// </summary>
    public static Toy Slide(Colour? frame = null, Colour? slide = null, Colour? roof = null) =>
        GetOrBuild((frame, slide, roof), () =>
            PlaygroundSlide.CreateToy(frame ?? Palette.Leaf, slide ?? Palette.Honey, roof ?? Palette.Poppy));

    public static Toy Swings(Colour? frame = null, Colour? bar = null, Colour? seats = null) =>
        GetOrBuild((frame, bar, seats), () =>
            new SwingSet(frame ?? Palette.Ocean, bar ?? Palette.Honey, seats ?? Palette.Poppy).CreateToy());

    public static Toy SeeSaw(Colour? board = null, Colour? seats = null, Colour? foot = null) =>
        GetOrBuild((board, seats, foot), () =>
            SeeSaws.CreateToy(board ?? Palette.Lime, seats ?? Palette.Plum, foot ?? Palette.Carrot));

    public static Toy Roundabout() =>
        GetOrBuild(() => Roundabouts.CreateToy(Palette.Poppy, Palette.Milk, Palette.Sky, Palette.Milk));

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
