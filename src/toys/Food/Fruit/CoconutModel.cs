namespace Toybox.Toys.Food;

/// <summary>3D model of half a coconut, filled with coconut milk.</summary>
static class CoconutModel
{
    /// <summary>Adds half a coconut, filled with coconut milk, to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Vector2 centre = new(0, 1);
        var shell = mesh.GetArc(centre, radii: Vector2.One, from: -80, to: 0, steps: 10, min: 5);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .12f).WithGloss(.1f))
            .AddRevolved(segments: 30, Outline.SmoothOpen([new(0, 0), .. shell]));
        Vector2[] rim = [new(1, 1), new(.94f, 1.06f), new(.78f, 1.02f)];
        var inside = mesh.GetArc(centre, radii: new(.74f), from: 0, to: -88, steps: 8, min: 4);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 30, Outline.SmoothOpen([.. rim, .. inside]));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .2f))
            .AddLiquidSurface(y: .62f, radius: .66f, segments: 24);
    }
}
