namespace Toybox.Toys.Tools;

/// <summary>3D model of a roll of bandage.</summary>
static class BandageModel
{
    const float Height = .42f;

    /// <summary>Draws a roll of bandage. A plaster with a cross holds its loose end.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Paint cloth = Palette.Milk.WithGloss(.08f);
        mesh.SetPaint(cloth).AddCylinder(radius: .4f, Height, edgeRadius: .05f, segments: 28);
        DrawWindings(mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.05f)));
        mesh.SetPaint(cloth).AddBox(-.55f, .21f, -.38f, size: new(1.1f, .4f, .05f), edgeRadius: .02f, steps: 1);
        var cross = Symbols.CreatePlus(mesh, halfWidth: .12f, thickness: .08f);
        mesh.SetPaint(Palette.Poppy).AddExtruded(new(-.78f, .21f, -.42f), cross, thickness: .04f, edgeRadius: .015f);
    }

    // Adds the spiral of the rolled-up bandage on top of the roll.
    static void DrawWindings(MeshBuilder mesh)
    {
        const int PointCount = 26, DegreesPerPoint = 50;
        var spiral = Enumerable.Range(0, PointCount)
            .Select(i => Angle.Direction(i * DegreesPerPoint).AtRadius(.04f + i * .0125f, Height));
        mesh.AddTube(radius: .018f, segments: 4, [.. spiral]);
    }
}
