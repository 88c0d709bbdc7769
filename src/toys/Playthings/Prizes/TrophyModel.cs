namespace Toybox.Toys.Playthings;

/// <summary>3D model of a trophy.</summary>
static class TrophyModel
{
    /// <summary>Adds a trophy to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var gold = colour.Mix(Palette.Carrot, .1f);
        mesh.SetPaint(Palette.Night).AddStandingBox(new(.75f, .26f, .75f), edgeRadius: .07f, steps: 3);
        mesh.SetPaint(gold).AddRevolved(new(0, .25f, 0), segments: 28, mesh.CreateSmoothProfile(
            new(0, 0), new(.26f, .01f), new(.2f, .08f), new(.08f, .2f), new(.08f, .38f), new(.3f, .52f), new(.46f, .85f),
            new(.5f, 1.2f), new(.54f, 1.24f), new(.46f, 1.24f), new(.4f, .9f), new(0, .7f)));
        foreach (float side in Drawing.BothSides)
            mesh.AddTube(radius: .055f, segments: 8,
                new(side * .47f, 1.35f, 0), new(side * .78f, 1.36f, 0), new(side * .75f, 1, 0), new(side * .42f, .88f, 0));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new(0, 1.12f, -.48f), Symbols.CreateStar(mesh, radius: .2f), thickness: .06f, edgeRadius: .02f);
    }
}
