namespace Toybox.Toys.Playthings;

/// <summary>Models of seeds and young plants.</summary>
static class SeedlingModels
{
    /// <summary>Draws a flower pot.</summary>
    public static void DrawFlowerPot(MeshBuilder mesh, Colour pot)
    {
        mesh.SetPaint(pot).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.36f, 0), new(.48f, .62f), new(.55f, .64f), new(.55f, .82f), new(.44f, .82f), new(.42f, .7f));
        mesh.SetPaint(Materials.Soil)
            .AddRevolved(new(0, .68f, 0), segments: 22, edgeRadius: .02f, new(.46f, 0), new(.2f, .06f), new(0, .07f));
    }

    /// <summary>Draws a seedling.</summary>
    /// <param name="stage">Stage of growth, from 0 for a seed on a heap of Materials.Soil to 3 for a plant with a bud.</param>
    public static void DrawSeedling(MeshBuilder mesh, int stage, Colour bud)
    {
        mesh.SetPaint(Materials.Soil).AddSphere(new(0, .01f, 0), new Vector3(.36f, .13f, .36f), detail: 6);
        if (stage < 1)
        {
            mesh.SetPaint(Palette.Straw).AddSphere(new(.05f, .14f, -.05f), new Vector3(.06f, .045f, .05f), detail: 3);
            return;
        }
        float height = .12f + stage * .24f;
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .3f))
            .AddTube(radius: .04f, segments: 7, new(0, .08f, 0), new(.03f, height * .6f, 0), new(0, height, 0));
        for (int i = 0; i < stage; i++)
            mesh.ForBothSides(1, side =>
            {
                using (mesh.PushTransform(new Vector3(0, height - i * .22f, 0), roll: side * (34 - i * 6), yaw: i * 70))
                    mesh.AddSphere(new(side * (.16f + i * .03f), 0, 0), new Vector3(.18f + i * .03f, .04f, .1f), detail: 4);
            });
        if (stage > 2)
            mesh.SetPaint(bud).AddRevolved(new(0, height - .02f, 0), segments: 16, mesh.CreateSmoothProfile(
                new(0, 0), new(.1f, .04f), new(.12f, .14f), new(.05f, .28f), new(0, .3f)));
    }

    /// <summary>Draws a seed packet.</summary>
    public static void DrawSeedPacket(MeshBuilder mesh, Colour flower)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Milk, .4f).WithGloss(.15f))
            .AddExtruded(mesh.CreateRoundedRectangle(.04f, -.42f, 0, .42f, 1.1f), thickness: .14f,
                edgeRadius: .05f);
        mesh.SetPaint(Palette.Leaf.WithGloss(.15f)).AddBox(0, 1.02f, 0, new(.86f, .2f, .16f), edgeRadius: .05f);
        using (mesh.PushTransform(new Vector3(0, .12f, -.08f), scale: .62f))
            mesh.AddFlower(flower, Palette.Honey, height: .75f);
        mesh.SetPaint(Palette.Cocoa);
        foreach (var (x, z) in new[] { (.55f, -.25f), (.68f, -.1f), (.6f, -.42f) })
            mesh.AddSphere(new(x, .035f, z), new Vector3(.05f, .035f, .035f), detail: 2);
    }
}
