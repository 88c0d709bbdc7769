namespace Toybox.Toys.Furniture;

/// <summary>3D model of a sponge.</summary>
static class SpongeModel
{
    /// <summary>Adds a sponge to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.05f)).AddStandingBox(new(.85f, .34f, .55f), edgeRadius: .11f, steps: 3);
        mesh.SetPaint(colour.Mix(Palette.Leaf, .8f).WithGloss(.05f))
            .AddStandingBox(0, .3f, 0, size: new(.85f, .1f, .55f), edgeRadius: .045f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.Mix(Palette.Carrot, .4f).WithGloss(0);
        (float X, float Y, float Radius)[] pores =
            [(-.3f, .2f, .05f), (-.12f, .1f, .035f), (.08f, .22f, .045f), (.26f, .12f, .055f), (-.02f, .17f, .025f), (.33f, .24f, .03f)];
        foreach (var (x, y, radius) in pores) mesh.AddDot(new(x, y, -.272f), -Vector3.UnitZ, radius, detail: 2);
    }
}
