namespace Mobbi.SchoolDays;

/// <summary>Creates the flat toys that only exist as stickers.</summary>
static class ArtToys
{
    static readonly Colour[] numberColours =
    [
        Palette.Poppy, Palette.Ocean, Palette.Leaf,
        Palette.Plum, Palette.Carrot, Palette.Lagoon,
        Palette.Blossom, Palette.Honey, Palette.Lime,
    ];

    /// <summary>Creates the model of a thick digit from 1 to 9.</summary>
    public static Toy CreateNumber(int number) => Create($"Number {number}", mesh =>
        mesh.SetPaint(numberColours[number - 1].WithGloss(.7f)).AddGlyph((char)('0' + number), height: 3, thickness: .13f));

    /// <summary>Creates a toy without colliders, whose model is drawn by a delegate.</summary>
    public static Toy Create(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        CollisionShapes = [],
        Model = Model.Create(draw),
    };
}
