namespace Toybox.Toys.Scenery;

/// <summary>Extension methods that add trees to a mesh. Each trunk fits on a single peg.</summary>
public static class Trees
{
    /// <summary>Adds a tree with a cloud-shaped crown to the mesh, with or without fruit.</summary>
    public static void AddRoundTree(this MeshBuilder mesh, Colour leaves, Colour? fruit = null, float height = 2)
    {
        DrawTrunk(mesh, height + .6f, radius: .34f);
        mesh.Paint = leaves.WithGloss(.55f);
        using (mesh.PushTransform(0, height, 0))
        {
            DrawCloudCrown(mesh);
            if (fruit is { } colour) DrawFruit(mesh.SetPaint(colour));
        }
    }

    static void DrawCloudCrown(MeshBuilder mesh)
    {
        Vector4[] balls =
        [
            new(0, 1.3f, 0, 1.15f), new(-1.15f, .75f, -.15f, .82f), new(1.15f, .8f, .1f, .85f),
            new(.05f, .6f, -.85f, .8f), new(-.45f, 1.95f, -.2f, .8f), new(.6f, 1.85f, .1f, .78f),
        ];
        mesh.AddMetaballs(balls, blendDistance: .12f, detail: 13);
    }

    static void DrawFruit(MeshBuilder mesh)
    {
        Vector3[] positions =
        [
            new(-1.4f, .95f, -.85f), new(-.5f, 2.1f, -.98f), new(.4f, .95f, -1.55f),
            new(1.45f, 1.1f, -.62f), new(.85f, 2.1f, -.6f), new(-.45f, .5f, -1.42f),
        ];
        foreach (var position in positions) mesh.AddSphere(position, radius: .24f, detail: 5);
    }

    /// <summary>Adds a tree of stacked rings to the mesh, such as a fir, with the largest ring at the bottom.</summary>
    public static void AddRingTree(this MeshBuilder mesh, Colour dark, Colour light, int rings = 4)
    {
        DrawTrunk(mesh, height: 1.2f, radius: .3f);
        var stack = TreeRing.CreateStack(rings, bottomRadius: 1.45f, bottomThickness: .92f);
        for (int i = 0; i < rings; i++)
        {
            float lightness = i / (float)Math.Max(rings - 1, 1);
            mesh.Paint = dark.Mix(light, lightness).WithGloss(.6f);
            stack[i].Draw(mesh);
        }
        mesh.Paint = light;
        mesh.AddSphere(new(0, stack[^1].NextBottom + .12f, 0), radius: .3f, detail: 5);
    }

    /// <summary>Adds a slim, egg-shaped tree to the mesh, for example to line an avenue.</summary>
    public static void AddEggTree(this MeshBuilder mesh, Colour leaves, float height = 4)
    {
        DrawTrunk(mesh, height: 1.2f, radius: .26f);
        Vector2[] profile = [.. Angle.DirectionsBetween(0, 180, steps: 14).Select(GetProfilePoint)];
        mesh.Paint = leaves.WithGloss(.55f);
        mesh.AddRevolved(segments: 22, Outline.RoundedOpen(radius: .05f, steps: 1, profile));

        // Returns a point on the profile of an egg-shaped tree, which is widest below its middle.
        Vector2 GetProfilePoint(Vector2 direction)
        {
            float radius = MathF.Max(direction.Y * (1 + .22f * direction.X), 0) * .95f;
            return new(radius, .7f + height / 2 * (1 - direction.X));
        }
    }

    static void DrawTrunk(MeshBuilder mesh, float height, float radius)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.5f);
        mesh.AddRevolved(segments: 14, edgeRadius: .1f,
            new(radius * 1.35f, 0), new(radius, .45f), new(radius * .8f, height), new(0, height));
    }
}
