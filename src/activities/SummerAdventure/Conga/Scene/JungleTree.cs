namespace Mobbi.SummerAdventure;

/// <summary>Tall jungle tree with a dark crown. The vine hangs between two of them.</summary>
static class JungleTree
{
    /// <summary>Bark colour of the jungle trees. Also used for tree stumps.</summary>
    public static readonly Colour Bark = new(0x6B3F5E);

    /// <summary>Leaf colour of the jungle trees. Also used for small plants.</summary>
    public static readonly Colour Leaves = new(0x2E6E62);

    /// <summary>3D model of the jungle tree, in world units.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(Bark.WithGloss(.25f));
        mesh.AddTube(14, static t => .62f - .25f * t, new(0, -.2f, 0), new(.15f, 2, 0), new(-.05f, 4.4f, 0), new(.1f, 7, 0));
        foreach (var direction in Angle.Directions(5, startAngle: 10)) DrawRoot(mesh, direction);
        DrawCrown(mesh);
        DrawBlossoms(mesh);
    });

    /// <summary>Adds a root that leaves the trunk horizontally and disappears into the ground.</summary>
    static void DrawRoot(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(8, static t => .24f - .16f * t, PointAt(distance: .3f, height: .7f), PointAt(distance: .85f, height: .15f),
            PointAt(distance: 1.3f, height: -.05f));

        Vector3 PointAt(float distance, float height) => new(direction.X * distance, height, direction.Y * distance);
    }

    static void DrawCrown(MeshBuilder mesh)
    {
        var rim = Angle.Directions(7).Select(static direction => new Vector4(direction.X * 1.7f, 6.5f, direction.Y * 1.3f, 1));
        mesh.SetPaint(Leaves.WithGloss(.3f)).AddMetaballs([new(0, 6.9f, 0, 1.5f), .. rim], blendDistance: .25f, detail: 10, floor: 5.4f);
    }

    static void DrawBlossoms(MeshBuilder mesh)
    {
        (float X, float Y)[] positions = [(-1.5f, 5.95f), (-.3f, 5.7f), (1.2f, 5.85f), (2.2f, 6.3f)];
        mesh.SetPaint(new Colour(0xFF6F9E).WithGloss(.5f));
        foreach (var (x, y) in positions) mesh.AddSphere(new Vector3(x, y, -1.45f), radius: .17f);
    }
}
