namespace Toybox.Toys.Food;

/// <summary>3D models of a milk bottle and a drinking bottle.</summary>
static class BottleModels
{
    /// <summary>Adds a milk bottle to the mesh.</summary>
    public static void DrawMilkBottle(MeshBuilder mesh, Colour cap)
    {
        Vector2[] belly = [new(0, 0), new(.24f, 0), new(.28f, .04f), new(.28f, .55f)];
        Vector2[] neck = [new(.24f, .7f), new(.14f, .86f), new(.13f, 1.02f), new(0, 1.04f)];
        mesh.SetPaint(Palette.Milk.WithGloss(.9f)).AddRevolved(segments: 24, Outline.SmoothOpen([.. belly, .. neck]));
        mesh.SetPaint(cap)
            .AddTaperedCylinder(new(0, .98f, 0), bottomRadius: .16f, topRadius: .15f, height: .1f, edgeRadius: .03f, segments: 18);
    }

    /// <summary>Adds a school drinking bottle to the mesh.</summary>
    public static void DrawBottle(MeshBuilder mesh, Colour colour, Colour cap)
    {
        const float Radius = .27f, Height = .85f;
        Vector2[] lowerHalf = [new(0, 0), new(Radius, 0), new(Radius, .32f), new(.23f, .42f)];
        Vector2[] upperHalf = [new(Radius, .52f), new(Radius, Height), new(0, Height)];
        Vector2[] lid = [new(0, 0), new(.25f, 0), new(.2f, .16f), new(.09f, .2f), new(.09f, .32f), new(0, .32f)];
        Vector3[] strap = [new(.22f, .92f, 0), new(.34f, 1.08f, 0), new(.12f, 1.14f, 0)];
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .07f, [.. lowerHalf, .. upperHalf]);
        mesh.SetPaint(cap).AddRevolved(new(0, .82f, 0), segments: 20, edgeRadius: .05f, lid);
        mesh.AddTube(radius: .03f, segments: 6, strap);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .66f, -Radius), Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
    }
}
