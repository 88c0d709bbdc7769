using Toybox.Toys.Animals;
using Toybox.Toys.Building;
using Toybox.Toys.People;

namespace Mobbi.SummerAdventure;

/// <summary>One brick of a home: where its left end is, counted in pegs from the middle, and on which layer it stands.</summary>
readonly record struct HomePart(BrickShape Shape, Colour Colour, float Left, int Layer);

/// <summary>A child, its animals, and the home on the sign. The river brings the bricks of that home.</summary>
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
        // A lodge of logs.
        new(Characters.Leo, ["beaver", "duck"],
        [
            new(BrickShape.Block(2), bark, -3, 0), new(BrickShape.Block(2), bark, 1, 0), new(BrickShape.Block(3), sun, -3, 2),
            new(BrickShape.Block(3), leaf, 0, 2),
            new(BrickShape.Block(4), bark, -2, 4), new(BrickShape.Round(), leaf, -1, 6),
        ]),
        // A gate for birds.
        new(Characters.Layla, ["flamingo", "frog"],
        [
            new(BrickShape.Arch(), rose, -2, 0), new(BrickShape.Block(2), mint, -4, 0), new(BrickShape.Block(2), mint, 2, 0),
            new(BrickShape.Block(2), milk, -2, 4),
            new(BrickShape.Block(2), milk, 0, 4), new(BrickShape.Block(4), rose, -2, 6), new(BrickShape.Cone(), mint, -4, 2),
        ]),
        // A tower with a view.
        new(Characters.Ravi, ["monkey", "parrot"],
        [
            new(BrickShape.Block(4), leaf, -2, 0), new(BrickShape.Block(2, 4), sun, -2, 2), new(BrickShape.Block(2, 4), coral, 0, 2),
            new(BrickShape.Block(3), leaf, -2, 6),
            new(BrickShape.Round(), sun, -1, 8), new(BrickShape.Block(2), sky, 2, 0), new(BrickShape.Cone(), coral, 2, 2),
        ]),
        // A long house with two doors.
        new(Characters.Noor, ["tortoise", "rabbit"],
        [
            new(BrickShape.Arch(3, 3), plum, -3, 0), new(BrickShape.Arch(3, 3), sky, 0, 0), new(BrickShape.Block(2), milk, -3, 3),
            new(BrickShape.Block(2), sun, 1, 3),
            new(BrickShape.Block(2), plum, -1, 3), new(BrickShape.Block(4), sky, -2, 5), new(BrickShape.Round(), milk, -1, 7),
        ]),
    ];

    /// <summary>The finished home, for the sign, with somebody who has moved in.</summary>
    public Texture Draw() => new Portrait
    {
        Width = 384, Height = 288, Yaw = 16, Pitch = 12, Margin = .06f, Customise = sceneObject =>
        {
            foreach (var (shape, colour, left, layer) in Home)
                sceneObject.AddPart(shape.Name, shape.Model, new((left + shape.Width / 2f) * Grid.PegSpacing, layer * Grid.Layer, 0))
                    .Require<ModelRenderer>().Colour = colour;
            sceneObject.AddPart("Plate", BrickShape.Block(9, 1).Model, new(-.25f, -Grid.Layer, 0)).Require<ModelRenderer>().Colour = leaf;
            var roof = Home.MaxBy(static part => part.Layer);
            var position =
                new Vector3((roof.Left + roof.Shape.Width / 2f) * Grid.PegSpacing, roof.Layer * Grid.Layer + roof.Shape.Height, 0);
            Toy.AnimalFigure(Animals[0]).Instantiate(sceneObject.Transform, position, 180).Transform.LocalScale =
                new(RiverScene.FriendHeight / Species.Get(Animals[0]).RestBounds.Max.Y);
        },
    }.Take();
}
