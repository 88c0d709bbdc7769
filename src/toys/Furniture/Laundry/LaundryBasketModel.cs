namespace Toybox.Toys.Furniture;

/// <summary>3D model of a laundry basket.</summary>
static class LaundryBasketModel
{
    /// <summary>Adds a laundry basket full of clothes to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float RowHeight = .23f, Widening = .035f;
        for (int row = 0; row < 6; row++)
        {
            float radius = .62f + row * Widening;
            mesh.Paint = colour.Mix(Palette.Milk, row % 2 * .3f).WithGloss(.4f);
            mesh.AddRevolved(new(0, row * RowHeight, 0), segments: 26, edgeRadius: .05f,
                new(.5f, 0), new(radius, 0), new(radius + .02f, RowHeight + .01f), new(.5f, RowHeight + .01f));
        }
        mesh.SetPaint(colour).AddCylinder(radius: .6f, height: .08f, edgeRadius: .02f, segments: 22);
        DrawClothes(mesh);
        DrawHangingSock(mesh.SetPaint(Palette.Poppy.WithGloss(.1f)));
    }

    static void DrawClothes(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Milk, Palette.Honey];
        foreach (var (i, direction) in Angle.Directions(clothes.Length, startAngle: 30).Index())
        {
            Vector4 heap = new(direction.AtRadius(.3f, 1.3f), .3f);
            Vector4 outerFold = new(direction.AtRadius(.48f, 1.42f), .2f);
            Vector4 innerFold = new(direction.X * .15f, 1.45f, direction.Y * .3f, .2f);
            mesh.SetPaint(clothes[i].WithGloss(.08f)).AddMetaballs([heap, outerFold, innerFold], blendDistance: .15f, detail: 6);
        }
    }

    static void DrawHangingSock(MeshBuilder mesh) => mesh.AddTaperedTube(startRadius: .1f, endRadius: .12f, segments: 8,
        new(-.45f, 1.5f, -.5f), new(-.62f, 1.35f, -.72f), new(-.6f, 1.02f, -.78f), new(-.78f, .95f, -.85f));
}
