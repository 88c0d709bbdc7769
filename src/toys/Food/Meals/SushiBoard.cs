namespace Toybox.Toys.Food;

/// <summary>3D model of a wooden board with three kinds of sushi.</summary>
static class SushiBoard
{
    const float BoardHeight = .23f;

    static readonly Paint rice = Palette.Milk.WithGloss(.2f);

    /// <summary>Adds a wooden board with three kinds of sushi to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawBoard(mesh);
        mesh.DrawAt(new(-.95f, BoardHeight, 0), DrawRoll);
        mesh.DrawAt(new(.05f, BoardHeight, 0), DrawPrawn);
        mesh.DrawAt(new(.95f, BoardHeight, 0), DrawOmelette);
    }

    static void DrawBoard(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Beech.WithGloss(.35f))
            .AddStandingBox(0, .1f, 0, size: new(2.9f, .13f, 1.5f), edgeRadius: .05f);
        mesh.ForBothSides(.95f, x => mesh.AddStandingBox(x, 0, 0, size: new(.2f, .14f, 1.4f), edgeRadius: .05f));
    }

    static void DrawRoll(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Pine, .4f)).AddCylinder(radius: .4f, height: .5f, edgeRadius: .04f, segments: 24);
        mesh.SetPaint(rice)
            .AddRevolved(new(0, .45f, 0), segments: 20, edgeRadius: .03f, new(0, 0), new(.33f, 0), new(.31f, .08f), new(0, .09f));
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.03f, .52f, 0), radii: new(.14f, .06f, .14f), detail: 3);
        mesh.SetPaint(Palette.Lime).AddSphere(new(-.12f, .52f, .08f), radii: new(.08f, .05f, .08f), detail: 2);
    }

    static void DrawPrawn(MeshBuilder mesh)
    {
        DrawRice(mesh, topping: Palette.Carrot.Mix(Palette.Blossom, .4f));
        mesh.SetPaint(Palette.Milk);
        foreach (float z in stackalloc[] { -.3f, 0, .3f })
            using (mesh.PushTransform(new Vector3(0, .545f, z), yaw: 25)) mesh.AddBox(new(.5f, .03f, .06f), edgeRadius: .012f, steps: 1);
    }

    static void DrawOmelette(MeshBuilder mesh)
    {
        DrawRice(mesh, topping: Palette.Honey);
        Colour seaweed = Palette.Night;
        mesh.SetPaint(seaweed).AddBox(0, .27f, 0, size: new(.66f, .56f, .2f), edgeRadius: .05f);
    }

    static void DrawRice(MeshBuilder mesh, Colour topping)
    {
        mesh.SetPaint(rice).AddStandingBox(new(.56f, .42f, 1.05f), edgeRadius: .2f, steps: 3);
        mesh.SetPaint(topping).AddBox(0, .45f, 0, size: new(.62f, .2f, 1.25f), edgeRadius: .09f, steps: 3);
    }
}
