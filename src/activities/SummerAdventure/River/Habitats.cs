namespace Mobbi.SummerAdventure;

/// <summary>Brick in the design of an animal home (<see cref="Habitat"/>).</summary>
/// <param name="Left">X coordinate of the brick's left end, relative to the centre of the home, in pegs.</param>
/// <param name="Layer">Index of the brick's lowest layer, counted from the ground.</param>
readonly record struct HomeBrick(BrickShape Shape, Colour Colour, float Left, int Layer);

/// <summary>
/// Kid with a few animals, and the design of the brick home that the player builds for them. A sign shows the finished home, and the river
/// brings its bricks.
/// </summary>
/// <param name="Kid">Appearance of the kid.</param>
/// <param name="Animals">Species of the animals.</param>
/// <param name="Home">Bricks of the home, at most six layers high. Otherwise, an animal on the roof would not fit on the screen.</param>
sealed record Habitat(Appearance Kid, string[] Animals, HomeBrick[] Home)
{
    static readonly Colour bark = new(0xB5713F);
    static readonly Colour leaf = new(0x4DB45E);
    static readonly Colour coral = new(0xFF7A66);
    static readonly Colour sun = new(0xFFC93C);
    static readonly Colour sky = new(0x39A9E8);
    static readonly Colour plum = new(0x9B6BD0);
    static readonly Colour milk = new(0xFFF3E0);
    static readonly Colour rose = new(0xFF8FBC);
    static readonly Colour mint = new(0x35C3A5);

    public static readonly Habitat[] All =
    [
        // Home in the shape of a log cabin.
        new(Characters.Leo, ["beaver", "duck"],
        [
            new(BrickShape.Brick(2), bark, Left: -3, Layer: 0),
            new(BrickShape.Brick(2), bark, Left: 1, Layer: 0),
            new(BrickShape.Brick(3), sun, Left: -3, Layer: 2),
            new(BrickShape.Brick(3), leaf, Left: 0, Layer: 2),
            new(BrickShape.Brick(4), bark, Left: -2, Layer: 4),
        ]),
        // Home in the shape of a gate for birds.
        new(Characters.Layla, ["flamingo", "frog"],
        [
            new(BrickShape.Arch(), rose, Left: -2, Layer: 0),
            new(BrickShape.Brick(2), mint, Left: -4, Layer: 0),
            new(BrickShape.Brick(2), mint, Left: 2, Layer: 0),
            new(BrickShape.Brick(4), milk, Left: -2, Layer: 4),
            new(BrickShape.Cone(), mint, Left: -4, Layer: 2),
        ]),
        // Home in the shape of a lookout tower.
        new(Characters.Ravi, ["monkey", "parrot"],
        [
            new(BrickShape.Brick(width: 2, layers: 4), sun, Left: -2, Layer: 0),
            new(BrickShape.Brick(width: 2, layers: 4), coral, Left: 0, Layer: 0),
            new(BrickShape.Brick(3), leaf, Left: -2, Layer: 4),
            new(BrickShape.Brick(2), sky, Left: 2, Layer: 0),
            new(BrickShape.Cone(), coral, Left: 2, Layer: 2),
        ]),
        // Home in the shape of a long house with two doors.
        new(Characters.Noor, ["tortoise", "rabbit"],
        [
            new(BrickShape.Arch(width: 3, layers: 3), plum, Left: -3, Layer: 0),
            new(BrickShape.Arch(width: 3, layers: 3), sky, Left: 0, Layer: 0),
            new(BrickShape.Brick(2), plum, Left: -1, Layer: 3),
            new(BrickShape.Brick(2), milk, Left: -3, Layer: 3),
            new(BrickShape.Brick(2), sun, Left: 1, Layer: 3),
        ]),
    ];

    /// <summary>Renders the picture of the finished home for the sign, with the first animal on the roof.</summary>
    public Texture Draw() => new Portrait
    {
        Width = 384,
        Height = 288,
        Yaw = 16,
        Pitch = 12,
        Margin = .06f,
        Customise = sceneObject =>
        {
            foreach (var homeBrick in Home) AddBrick(sceneObject, homeBrick);
            sceneObject.AddPart("Plate", BrickShape.Brick(width: 9, layers: 1).Model, new(-.25f, -Grid.LayerHeight, 0))
                .Require<ModelRenderer>().Colour = leaf;
            AddAnimalOnRoof(sceneObject);
        },
    }.CreateTexture();

    static void AddBrick(SceneObject parent, HomeBrick homeBrick)
    {
        Vector3 position = new(GetCentre(homeBrick), homeBrick.Layer * Grid.LayerHeight, 0);
        parent.AddPart(homeBrick.Shape.Name, homeBrick.Shape.Model, position).Require<ModelRenderer>().Colour = homeBrick.Colour;
    }

    void AddAnimalOnRoof(SceneObject parent)
    {
        string species = Animals[0];
        var roof = Home.MaxBy(static homeBrick => homeBrick.Layer);
        Vector3 roofTop = new(GetCentre(roof), roof.Layer * Grid.LayerHeight + roof.Shape.Height, 0);
        var animal = Toy.AnimalFigure(species).Instantiate(parent.Transform, roofTop, yaw: 180);
        animal.Transform.LocalScale = new(RiverScene.FigureHeight / AnimalCatalogue.GetModel(species).RestBounds.Max.Y);
    }

    /// <summary>Returns the x coordinate of a brick's centre, relative to the centre of the home, in units.</summary>
    static float GetCentre(HomeBrick homeBrick) => (homeBrick.Left + homeBrick.Shape.Width / 2f) * Grid.PegSpacing;
}
