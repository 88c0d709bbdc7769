namespace Toybox.Toys.Scenery;

/// <summary>3D models of lianas, bamboo and plants with large leaves.</summary>
public static class JunglePlants
{
    static readonly (float X, float Z, float Height)[] bambooCanes = [(-.5f, .1f, 4.6f), (.05f, -.15f, 5.4f), (.55f, .15f, 3.9f)];

    /// <summary>Adds a liana to the mesh, hanging down from a point.</summary>
    public static void AddLiana(this MeshBuilder mesh, Vector3 from, float length, int phase = 0)
    {
        mesh.Paint = Palette.Leaf.Mix(Palette.Pine, .4f).WithGloss(.4f);
        mesh.AddTube(radius: .06f, segments: 6, [.. Enumerable.Range(0, 6).Select(i => GetPoint(i / 5f))]);
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .35f).WithGloss(.5f);
        const float LeavesPerUnit = 2.2f;
        int leafCount = (int)(length * LeavesPerUnit);
        for (int i = 1; i <= leafCount; i++)
            using (mesh.PushTransform(GetPoint(i / (float)leafCount), yaw: i * 140, roll: -35))
                mesh.AddSphere(new(.17f, 0, 0), radii: new(.19f, .05f, .1f), detail: 3);

        Vector3 GetPoint(float t) => from + new Vector3(.12f * MathF.Sin(t * 7 + phase), -length * t, .05f * MathF.Cos(t * 5));
    }

    /// <summary>Adds a large-leaved plant to the mesh. The leaves surround its centre.</summary>
    public static void AddBroadLeaf(this MeshBuilder mesh, Colour leaves, int count = 6, float height = 1.6f)
    {
        for (int i = 0; i < count; i++)
        {
            float reach = .75f + i % 3 * .16f;
            mesh.Paint = leaves.Mix(Palette.Lime, i % 2 * .35f).WithGloss(.55f);
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 360f / count + i % 2 * 9)) DrawBroadLeaf(mesh, reach, height);
        }
    }

    // Draws a leaf that rises to its full height, and then hangs down. It is widest near its tip.
    static void DrawBroadLeaf(MeshBuilder mesh, float reach, float height)
    {
        Vector3[] midrib =
        [
            new(0, 0, 0), new(reach * .3f, height * .55f, 0), new(reach * .95f, height * .95f, 0),
            new(reach * 1.7f, height * .8f, 0), new(reach * 2.1f, height * .35f, 0),
        ];
        using (mesh.PushScale(z: 3.4f))
            mesh.AddTube(segments: 8, t => .025f + .085f * MathF.Sin(MathF.PI * MathF.Pow(t, 2.2f)), midrib);
    }

    /// <summary>Adds three segmented bamboo canes to the mesh.</summary>
    public static void AddBamboo(this MeshBuilder mesh, Colour colour)
    {
        foreach (var (x, z, height) in bambooCanes)
        {
            DrawCane(mesh, colour, x, z, height);
            DrawCaneLeaves(mesh, x, z, height);
        }
    }

    static void DrawCane(MeshBuilder mesh, Colour colour, float x, float z, float height)
    {
        int segmentCount = (int)(height / .9f);
        float segmentHeight = height / segmentCount;
        for (int i = 0; i < segmentCount; i++)
        {
            mesh.Paint = colour.Mix(Palette.Lime, .3f + i % 2 * .12f).WithGloss(.7f);
            mesh.AddRevolved(new(x, i * height / segmentCount, z), segments: 12, edgeRadius: .05f,
                new(.19f, 0), new(.15f, .1f), new(.15f, segmentHeight - .08f), new(.19f, segmentHeight), new(0, segmentHeight));
        }
    }

    static void DrawCaneLeaves(MeshBuilder mesh, float x, float z, float height)
    {
        const int LeafCount = 5;
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .3f).WithGloss(.5f);
        for (int i = 0; i < LeafCount; i++)
            using (mesh.PushTransform(new Vector3(x, height * (.62f + i * .085f), z), yaw: i * 140 + x * 90, roll: -28))
                mesh.AddSphere(new(.48f, 0, 0), radii: new(.42f, .04f, .12f), detail: 4);
    }
}
