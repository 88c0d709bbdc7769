namespace Mobbi.FamilyCamping;

/// <summary>3D models of plants shared by the camping sub-scenes.</summary>
static class OutdoorPlants
{
    /// <summary>Birch with a light green crown. Only the crown responds to touch.</summary>
    public static readonly Toy Birch = new()
    {
        Name = "Birch",
        CollisionShapes = [CollisionShape.Sphere(1.7f, new(0, 5.8f, 0))],
        Model = Model.Create(DrawBirch),
    };

    /// <summary>Reeds with cattails, for the water's edge.</summary>
    public static readonly Toy Reeds = new() { Name = "Reeds", Model = Model.Create(DrawReeds) };

    static void DrawBirch(MeshBuilder mesh)
    {
        DrawBirchTrunk(mesh);
        mesh.Paint = Palette.Lime.Mix(Palette.Honey, .12f).WithGloss(.25f);
        // The fourth component of each ball is its radius.
        Vector4[] leaves =
        [
            new(0, 5.6f, 0, 1.2f),
            new(-.85f, 4.7f, .1f, .8f),
            new(1, 5.3f, 0, .85f),
            new(-.6f, 6.4f, 0, .9f),
            new(.45f, 6.8f, 0, .85f),
        ];
        mesh.AddMetaballs(leaves, blendDistance: .15f, detail: 8);
    }

    static void DrawBirchTrunk(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xEEEAE0).WithGloss(.2f);
        mesh.AddTube(9, t => .3f - .12f * t, new(0, -.2f, 0), new(.1f, 2.4f, 0), new(-.05f, 5, 0));
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .4f).WithGloss(.1f);
        const int MarkCount = 6;
        const float MarkSpacing = .62f;
        for (int i = 0; i < MarkCount; i++)
        {
            // The dark marks on the bark alternate between left and right, and follow the surface of the tapering trunk.
            Vector3 markPosition = new(i % 2 * .2f - .04f, .6f + MarkSpacing * i, -.17f + .01f * i);
            mesh.AddSphere(markPosition, new Vector3(.15f, .05f, .12f), detail: 3);
        }
    }

    // Adds reeds to the mesh: five stalks that spread out, every second one with a cattail.
    static void DrawReeds(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++)
        {
            float height = 2.1f - .3f * Math.Abs(i);
            float x = .17f * i;
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .4f);
            mesh.AddTube(5, t => .07f - .04f * t, new(x, -.3f, 0), new(x * 1.4f, height / 2, .05f * i), new(x * 2.4f, height, 0));
            mesh.Paint = Palette.Cocoa.WithGloss(.2f);
            bool hasCattail = i % 2 == 0;
            if (hasCattail) mesh.AddSphere(new(x * 2.2f, height - .15f, 0), new Vector3(.11f, .3f, .11f), detail: 4);
        }
    }
}
