namespace Toybox.Toys.Food;

/// <summary>Models of bottles.</summary>
static class BottleModels
{
    /// <summary>Adds a milk bottle to the mesh.</summary>
    public static void DrawMilkBottle(MeshBuilder mesh, Colour cap)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.9f)).AddRevolved(segments: 24, Outline.SmoothOpen(
            new(0, 0), new(.24f, 0), new(.28f, .04f), new(.28f, .55f), new(.24f, .7f), new(.14f, .86f), new(.13f, 1.02f),
            new(0, 1.04f)));
        mesh.SetPaint(cap)
            .AddTaperedCylinder(new(0, .98f, 0), bottomRadius: .16f, topRadius: .15f, height: .1f, edgeRadius: .03f, segments: 18);
    }

    /// <summary>Adds a drinking bottle for a school bag to the mesh.</summary>
    public static void DrawBottle(MeshBuilder mesh, Colour colour, Colour cap)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .07f,
            new(0, 0), new(.27f, 0), new(.27f, .32f), new(.23f, .42f), new(.27f, .52f), new(.27f, .85f), new(0, .85f));
        mesh.SetPaint(cap).AddRevolved(new(0, .82f, 0), segments: 20, edgeRadius: .05f,
            new(0, 0), new(.25f, 0), new(.2f, .16f), new(.09f, .2f), new(.09f, .32f), new(0, .32f));
        mesh.AddTube(radius: .03f, segments: 6, new(.22f, .92f, 0), new(.34f, 1.08f, 0), new(.12f, 1.14f, 0));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .66f, -.27f), Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
    }
}
