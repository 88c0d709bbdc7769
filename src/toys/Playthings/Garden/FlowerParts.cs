namespace Toybox.Toys.Playthings;

/// <summary>Stems and leaves shared by several flower models.</summary>
static class FlowerParts
{
    /// <summary>Adds a stem to the mesh, with leaves on alternating sides.</summary>
    public static void DrawStem(MeshBuilder mesh, float height, int leaves = 2)
    {
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .05f, segments: 7, default, new(.03f, height * .5f, 0), new(0, height, 0));
        for (int i = 0; i < leaves; i++)
        {
            int side = i % 2 == 0 ? -1 : 1;
            float leafHeight = height * (.25f + i * .2f);
            using (mesh.PushTransform(new Vector3(0, leafHeight, 0), roll: side * 30, yaw: i * 40))
                mesh.AddSphere(new(side * .2f, 0, 0), radii: new(.22f, .05f, .1f), detail: 4);
        }
    }

    /// <summary>Draws a pair of long green leaves, one on each side of a stem.</summary>
    /// <param name="bend">Position where the leaves bend. X is a multiple of the leaves' distance from the stem, and y is the height in
    /// units.</param>
    /// <param name="tip">Tip of the leaves, in the same format as the bend.</param>
    public static void DrawLongLeaves(MeshBuilder mesh, float radius, Vector2 bend, Vector2 tip)
    {
        using var _ = mesh.SetPaint(Palette.Leaf).PushScale(z: .5f);
        mesh.ForBothSides(.12f, x => mesh.AddTube(segments: 7, t => radius * (1 - t * .7f),
            new(x * .5f, 0, 0), new(x * bend.X, bend.Y, 0), new(x * tip.X, tip.Y, 0)));
    }
}
