namespace Toybox.Toys.Playthings;

/// <summary>3D model of a shape sorter: a box with differently shaped holes in its lid, and the matching shapes beside it.</summary>
static class ShapeSorterModel
{
    enum Piece { Disc, Star, Square }

    /// <summary>Draws a shape sorter: a box with differently shaped holes in its lid, and the matching shapes beside it.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, .3f, size: new(1.7f, 1, 1.2f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .95f, .3f, size: new(1.76f, .18f, 1.26f), edgeRadius: .08f);
        DrawHoles(mesh);
        DrawPieces(mesh);
    }

    static void DrawHoles(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.1f));
        foreach (var (x, shape) in new[] { (-.52f, Piece.Disc), (0f, Piece.Star), (.52f, Piece.Square) })
            using (mesh.PushTransform(new Vector3(x, 1.135f, .3f), pitch: 90))
                mesh.AddExtruded(CreateOutline(mesh, shape, size: .2f), thickness: .015f, edgeRadius: .004f);
    }

    static void DrawPieces(MeshBuilder mesh)
    {
        (float X, Piece Shape, Colour Colour)[] shapes =
        [
            (-.6f, Piece.Disc, Palette.Poppy), (.05f, Piece.Star, Palette.Honey), (.65f, Piece.Square, Palette.Ocean),
        ];
        foreach (var (x, shape, colour) in shapes)
            using (mesh.PushTransform(new Vector3(x, .16f, -.75f), pitch: 90, yaw: x * 30))
                mesh.SetPaint(colour).AddExtruded(CreateOutline(mesh, shape, size: .21f), thickness: .32f, edgeRadius: .05f);
    }

    static Outline CreateOutline(MeshBuilder mesh, Piece shape, float size) => shape switch
    {
        Piece.Disc => Outline.Circle(default, size, mesh.GetStepCount(20, min: 10)),
        Piece.Star => Symbols.CreateStar(mesh, size * 1.25f),
        _ => mesh.CreateRoundedRectangle(radius: .04f, left: -size, bottom: -size, right: size, top: size),
    };
}
