using Toybox.Toys.Animals;
using Toybox.Toys.Building;
using Toybox.Toys.People;

namespace Mobbi.SummerAdventure;

/// <summary>Brick that is part of a home.</summary>
/// <param name="Left">X coordinate of the left end, relative to the centre of the home, in pegs.</param>
/// <param name="Layer">Index of the layer on which the brick stands.</param>
readonly record struct HomePart(BrickShape Shape, Colour Colour, float Left, int Layer);

/// <summary>
/// Definition of a child, its animals, and a home for them. A sign shows the home, and the river brings the bricks for it.
/// </summary>
sealed record Habitat(Appearance Kid, string[] Animals, HomePart[] Home)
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
        // Log cabin.
        new(Characters.Leo, ["beaver", "duck"],
        [
            new(BrickShape.Brick(2), bark, -3, 0), new(BrickShape.Brick(2), bark, 1, 0), new(BrickShape.Brick(3), sun, -3, 2),
            new(BrickShape.Brick(3), leaf, 0, 2), new(BrickShape.Brick(4), bark, -2, 4), new(BrickShape.Round(), leaf, -1, 6),
        ]),
        // Gate for birds.
        new(Characters.Layla, ["flamingo", "frog"],
        [
            new(BrickShape.Arch(), rose, -2, 0), new(BrickShape.Brick(2), mint, -4, 0), new(BrickShape.Brick(2), mint, 2, 0),
            new(BrickShape.Brick(2), milk, -2, 4), new(BrickShape.Brick(2), milk, 0, 4), new(BrickShape.Brick(4), rose, -2, 6),
            new(BrickShape.Cone(), mint, -4, 2),
        ]),
        // Lookout tower.
        new(Characters.Ravi, ["monkey", "parrot"],
        [
            new(BrickShape.Brick(4), leaf, -2, 0), new(BrickShape.Brick(2, layers: 4), sun, -2, 2),
            new(BrickShape.Brick(2, layers: 4), coral, 0, 2),
            new(BrickShape.Brick(3), leaf, -2, 6), new(BrickShape.Round(), sun, -1, 8), new(BrickShape.Brick(2), sky, 2, 0),
            new(BrickShape.Cone(), coral, 2, 2),
        ]),
        // Long house with two doors.
        new(Characters.Noor, ["tortoise", "rabbit"],
        [
            new(BrickShape.Arch(width: 3, layers: 3), plum, -3, 0), new(BrickShape.Arch(width: 3, layers: 3), sky, 0, 0),
            new(BrickShape.Brick(2), milk, -3, 3),
            new(BrickShape.Brick(2), sun, 1, 3), new(BrickShape.Brick(2), plum, -1, 3), new(BrickShape.Brick(4), sky, -2, 5),
            new(BrickShape.Round(), milk, -1, 7),
        ]),
    ];

    /// <summary>Creates the picture on the sign, which shows the finished home with the first animal on its roof.</summary>
    public Texture Draw() => new Portrait
    {
        Width = 384, Height = 288, Yaw = 16, Pitch = 12, Margin = .06f, Customise = sceneObject =>
        {
            foreach (var (shape, colour, left, layer) in Home)
                sceneObject.AddPart(shape.Name, shape.Model, new(GetCentre(left, shape), layer * Grid.LayerHeight, 0))
                    .Require<ModelRenderer>().Colour = colour;
            sceneObject.AddPart("Plate", BrickShape.Brick(9, layers: 1).Model, new(-.25f, -Grid.LayerHeight, 0))
                .Require<ModelRenderer>().Colour = leaf;
            var roof = Home.MaxBy(static part => part.Layer);
            Vector3 roofTop = new(GetCentre(roof.Left, roof.Shape), roof.Layer * Grid.LayerHeight + roof.Shape.Height, 0);
            var animal = Toy.AnimalFigure(Animals[0]).Instantiate(sceneObject.Transform, roofTop, yaw: 180);
            animal.Transform.LocalScale = new(RiverScene.FriendHeight / AnimalCatalogue.GetModel(Animals[0]).RestBounds.Max.Y);
        },
    }.CreateTexture();

    static float GetCentre(float left, BrickShape shape) => (left + shape.Width / 2f) * Grid.PegSpacing;
}
