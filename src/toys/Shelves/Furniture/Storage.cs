namespace Toybox.Toys;

// Factory methods for storage furniture. Everything except shelves and the coat stand can be opened.
public partial record Toy
{
    public static Toy BedsideTable(Colour? drawers = null, Colour? frame = null) =>
        GetOrBuild((drawers, frame), () =>
            CreateChest("Bedside table", width: 2, drawersHeight: 1.6f, frame ?? wood, drawers ?? Palette.Sky, count: 2));

    public static Toy ChestOfDrawers(Colour? drawers = null, Colour? frame = null, int count = 3) =>
        GetOrBuild((drawers, frame, count), () => CreateChest(
            "Chest of drawers", width: 3, drawersHeight: count * 1.1f, frame ?? Palette.Milk, drawers ?? Palette.Blossom, count));

    /// <summary>Creates a piece of furniture with drawers that open together.</summary>
    /// <param name="count">Number of drawers.</param>
    static Toy CreateChest(string name, float width, float drawersHeight, Colour frame, Colour drawers, int count)
    {
        // Heights of the furniture's frame, without and with the board on top.
        const float FrameHeight = .4f, FrameHeightWithBoard = .61f;
        var model = ChestOfDrawersModel.Create(width, drawersHeight + FrameHeight, depth: 1.6f, frame, drawers, count);
        var top = CreateHoldSocket("Top", drawersHeight + FrameHeightWithBoard, joint: Joint.Body);
        return CreateOpeningToy(name, model, ChestOfDrawersModel.SlideDrawers, top);
    }

    public static Toy Wardrobe(Colour? doors = null, Colour? frame = null) =>
        GetOrBuild((doors, frame), () => WardrobeModel.Create(frame ?? wood, doors ?? Palette.Lagoon));

    public static Toy ToyChest(Colour? box = null, Colour? trim = null) =>
        GetOrBuild((box, trim), () => ToyChestModel.Create(box ?? Palette.Sky, trim ?? Palette.Milk));

    public static Toy Bookcase(Colour? frame = null, int shelves = 2, float width = 3) =>
        GetOrBuild((frame, shelves, width), () =>
            CreateStaticToy("Bookcase", mesh => BookcaseModel.Draw(mesh, width, shelves, frame ?? wood))
                .WithSockets(CreateHoldSocket("Top", shelves * 1.85f + .47f)));

    /// <summary>Returns a wall shelf full of books.</summary>
    public static Toy BookShelf(Colour? frame = null, float width = 3.6f, int books = 1) =>
        GetOrBuildStatic((frame, width, books), "Book shelf", mesh => mesh.AddBookShelf(width, frame ?? wood, books));

    public static Toy CoatStand(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Coat stand", mesh => CoatStandModel.Draw(mesh, colour ?? wood));
}
