namespace Mobbi.SchoolDays;

/// <summary>Creates flat toys that are only used as pictures on stickers.</summary>
static class ArtToys
{
    static readonly Colour[] numberColours =
    [
        Palette.Poppy, Palette.Ocean, Palette.Leaf,
        Palette.Plum, Palette.Carrot, Palette.Lagoon,
        Palette.Blossom, Palette.Honey, Palette.Lime,
    ];

    /// <summary>Creates a thick 3D digit from 1 to 9.</summary>
    public static Toy CreateNumber(int number) => Create($"Number {number}", mesh =>
        mesh.SetPaint(numberColours[number - 1].WithGloss(.7f)).AddGlyph((char)('0' + number), height: 3, thickness: .13f));

    /// <summary>Creates a toy without colliders from a mesh.</summary>
    /// <param name="draw">Callback that builds the mesh.</param>
    public static Toy Create(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        CollisionShapes = [],
        Model = Model.Create(draw),
    };
}
