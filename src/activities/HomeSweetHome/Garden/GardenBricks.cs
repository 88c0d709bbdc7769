namespace Mobbi.HomeSweetHome;

/// <summary>Brick shapes for the vegetable garden: seeds, carrots, flowers and counting bricks.</summary>
static class GardenBricks
{
    public static readonly BrickShape Seed = new("Seed", "..", 1, DrawSeed);
    public static readonly BrickShape Carrot = new("Carrot", "..", 4, DrawCarrot);
    public static readonly BrickShape Flower = new("Flower", "..", 4, DrawFlower);
    public static readonly BrickShape CountingBrick = BrickShape.Brick(width: 2, layers: 3);

    static void DrawSeed(MeshBuilder mesh, Vector2 size)
    {
        // Mound of soil.
        mesh.SetPaint(GardenBeds.Soil.Mix(Palette.Cocoa, .3f).WithGloss(.1f));
        mesh.AddSphere(new(0, .04f, 0), new Vector3(size.X / 2, .22f, .6f), detail: 6);
        mesh.SetPaint(new Colour(0xF4D79A).WithGloss(.5f));
        using (mesh.PushTransform(new Vector3(0, .46f, -.1f), roll: 24)) mesh.AddSphere(default, new Vector3(.27f, .42f, .24f), detail: 7);
        // Sprout with a leaf.
        mesh.SetPaint(Palette.Lime);
        mesh.AddTube(radius: .055f, segments: 6, new(.1f, .8f, -.1f), new(.2f, 1, -.1f), new(.42f, 1.08f, -.1f));
        mesh.AddSphere(new(.46f, 1.1f, -.1f), new Vector3(.16f, .07f, .1f), detail: 4);
    }

    static void DrawCarrot(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f));
        mesh.AddRevolved(segments: 22, edgeRadius: .1f, new(0, 0), new(.3f, 0), new(size.X / 2 - .04f, 1.15f),
            new(.55f, 1.5f), new(0, 1.52f));
        DrawGrooves(mesh);
        DrawCarrotLeaves(mesh);
    }

    static void DrawGrooves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .3f));
        foreach (var (x, y) in new[] { (-.2f, .45f), (.25f, .8f), (-.2f, 1.15f) })
            mesh.AddSphere(new(x, y, -.5f - .12f * y), new Vector3(.16f, .03f, .08f), detail: 3);
    }

    static void DrawCarrotLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.2f));
        foreach (var (x, height) in new[] { (-.3f, 2.05f), (0, 2.35f), (.3f, 2.1f) })
            mesh.AddTube(radius: .12f, segments: 7, new(x * .4f, 1.45f, 0), new(x, 1.8f, 0), new(x * 1.7f, height, -.05f));
    }

    static void DrawFlower(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Paint.Tinted);
        mesh.AddStandingBox(0, 0, 0, new(size.X, .46f, 1.5f), edgeRadius: .1f);
        // Stem with two leaves.
        mesh.SetPaint(Palette.Leaf);
        mesh.AddTube(radius: .1f, segments: 8, new(0, .4f, 0), new(.05f, .9f, 0), new(0, 1.3f, 0));
        mesh.ForBothSides(.28f, x => mesh.AddSphere(new(x, .72f, 0), new Vector3(.28f, .08f, .14f), detail: 4));
        DrawBlossom(mesh);
    }

    static void DrawBlossom(MeshBuilder mesh)
    {
        const float CentreY = 1.5f;
        mesh.SetPaint(Paint.Tinted);
        foreach (var direction in Angle.Directions(6))
            mesh.AddSphere(new(.42f * direction.X, CentreY + .42f * direction.Y, 0), new Vector3(.27f, .27f, .16f), detail: 5);
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(0, CentreY, 0), new Vector3(.24f, .24f, .24f), detail: 5);
    }
}
