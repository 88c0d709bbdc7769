namespace Toybox.Toys;

// Factory methods for storage furniture. Everything except shelves and the coat stand can be opened.
public partial record Toy
{
    public static Toy BedsideTable(Colour? drawers = null, Colour? frame = null) =>
        GetOrBuild((drawers, frame), () =>
            CreateOpeningToy(
                "Bedside table",
                ChestOfDrawersModel.Create(width: 2, height: 2, depth: 1.6f, frame ?? wood, drawers ?? Palette.Sky, 2),
                ChestOfDrawersModel.SlideDrawers,
                CreateHoldSocket("Top", height: 2.21f, joint: Joint.Body)));

    public static Toy ChestOfDrawers(Colour? drawers = null, Colour? frame = null, int count = 3) =>
        GetOrBuild((drawers, frame, count), () =>
        {
            float drawersHeight = count * 1.1f;
            var model = ChestOfDrawersModel.Create(width: 3, height: drawersHeight + .4f, depth: 1.6f,
                frame ?? Palette.Milk, drawers ?? Palette.Blossom, count);
            var top = CreateHoldSocket("Top", height: drawersHeight + .61f, joint: Joint.Body);
            return CreateOpeningToy("Chest of drawers", model, ChestOfDrawersModel.SlideDrawers, top);
        });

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
