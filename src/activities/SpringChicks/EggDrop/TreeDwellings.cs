namespace Mobbi.SpringToLife;

/// <summary>3D models of the nest and the tree house on the giant tree.</summary>
static class TreeDwellings
{
    /// <summary>Radius of the tree house's round window, in toy units.</summary>
    const float WindowRadius = 1.2f;

    /// <summary>3D model of an empty nest, with its origin where the centre of the egg will be.</summary>
    public static readonly Model Nest = Model.Create(DrawNest);

    /// <summary>3D model of a tree house with a round window, without its <see cref="Shutter"/>.</summary>
    public static readonly Model House = Model.Create(DrawHouse);

    /// <summary>3D model of the tree house's window shutter, with its hinge on the left edge.</summary>
    public static readonly Model Shutter = Model.Create(DrawShutter);

    static void DrawNest(MeshBuilder mesh)
    {
        const int TwigCount = 16;
        const float TwigRadius = 1.42f;
        const float DegreesPerTwig = 360f / TwigCount;
        Vector2[] bowl =
        [
            new(0, -1.05f), new(1, -1.05f), new(1.45f, -.75f), new(1.62f, -.35f), new(1.3f, -.3f), new(1, -.7f), new(0, -.85f),
        ];
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .45f).WithGloss(.1f);
        mesh.AddRevolved(segments: 26, edgeRadius: .1f, bowl);
        foreach (var (i, direction) in Angle.Directions(TwigCount).Index())
        {
            Vector3 position = new(direction.X * TwigRadius, -.55f + .16f * (i % 3), direction.Y * TwigRadius);
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 3 * .3f).WithGloss(.1f);
            using var twig = mesh.PushTransform(position, yaw: -i * DegreesPerTwig, roll: i % 2 * 24 - 12);
            mesh.AddTube(radius: .085f, segments: 5, new(0, 0, -.6f), new(.1f, .05f, 0), new(0, 0, .6f));
        }
    }

    static void DrawHouse(MeshBuilder mesh)
    {
        mesh.Paint = BlossomTree.Bark.Mix(Palette.Straw, .35f).WithGloss(.25f);
        mesh.AddSphere(new(0, -.05f, 1.3f), new Vector3(1.75f, 1.65f, 1.3f), detail: 9);

        Vector2[] roof = [new(0, 0), new(2.05f, 0), new(1.95f, .25f), new(.2f, 1.6f), new(0, 1.65f)];
        mesh.Paint = Palette.Lagoon.WithGloss(.3f);
        mesh.AddRevolved(new(0, 1.05f, 1.1f), segments: 28, edgeRadius: .15f, roof);

        // Draw the frame, the pane and the sill of the window.
        mesh.Paint = BlossomTree.Bark.WithGloss(.3f);
        foreach (float z in stackalloc[] { 0, -.15f, -.3f })
            using (mesh.PushTransform(0, 0, z)) mesh.AddUprightRing(radius: 1.25f, thickness: .2f, segments: 30);
        mesh.Paint = new Colour(0xFFE08A).WithGlow(1);
        mesh.AddUprightDisc(WindowRadius, thickness: .1f);
        mesh.Paint = BlossomTree.Bark.WithGloss(.3f);
        mesh.AddBox(0, -1.38f, -.25f, new(2.5f, .2f, .7f), edgeRadius: .08f);
    }

    static void DrawShutter(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Lagoon.Mix(Palette.Milk, .2f).WithGloss(.4f);
        using (mesh.PushTransform(WindowRadius, 0, 0)) mesh.AddUprightDisc(WindowRadius, thickness: .14f);
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        using (mesh.PushTransform(WindowRadius, .05f, -.16f))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .55f), thickness: .1f, edgeRadius: .04f);
    }
}
