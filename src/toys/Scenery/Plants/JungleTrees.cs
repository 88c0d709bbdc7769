namespace Toybox.Toys.Scenery;

/// <summary>3D model of a tall, crooked jungle tree.</summary>
public static class JungleTrees
{
    /// <summary>Adds a tall, crooked tree with umbrella-shaped foliage and lianas to the mesh.</summary>
    public static void AddJungleTree(this MeshBuilder mesh, Colour leaves, Colour blossom)
    {
        DrawJungleTrunk(mesh);
        DrawCanopies(mesh, leaves);
        DrawBlossoms(mesh, blossom);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.AddLiana(new(-1.2f, 4.5f, -.5f), length: 2.6f, phase: 0);
        mesh.AddLiana(new(1.3f, 4.45f, -.6f), length: 2.1f, phase: 1);
    }

    static void DrawJungleTrunk(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Pine, .2f).WithGloss(.4f);
        mesh.AddTube(segments: 12, t => .62f - .28f * MathF.Sin(t * 2.2f),
            new(-.1f, -.05f, 0), new(.15f, 1.8f, 0), new(-.1f, 3.8f, 0), new(.2f, 5.6f, 0));
        foreach (var direction in Angle.Directions(5, startAngle: 20)) DrawRoot(mesh, direction);
        DrawBranch(mesh);
    }

    static void DrawRoot(MeshBuilder mesh, Vector2 direction) =>
        mesh.AddTube(segments: 8, t => .26f - .16f * t, direction.AtRadius(.2f, .75f),
            direction.AtRadius(.75f, .22f), direction.AtRadius(1.15f, .02f));

    static void DrawBranch(MeshBuilder mesh) =>
        mesh.AddTube(segments: 8, t => .2f - .08f * t, new(0, 3.6f, 0), new(-1, 4.5f, -.1f), new(-1.6f, 4.9f, -.1f));

    static void DrawCanopies(MeshBuilder mesh, Colour leaves)
    {
        (float X, float Y, float Z, float Size, float Shade)[] canopies =
        [
            (.2f, 5.6f, 0f, 2.3f, 0f),
            (-1.7f, 4.85f, -.2f, 1.35f, .25f),
            (1.55f, 4.75f, -.3f, 1.15f, .4f),
        ];
        foreach (var (x, y, z, size, shade) in canopies)
        {
            var foliage = CreateFoliage(new(x, y, z), size);
            mesh.Paint = leaves.Mix(Palette.Lime, shade).WithGloss(.55f);
            mesh.AddMetaballs([.. foliage], blendDistance: .2f, detail: 10, floor: y - size * .22f);
        }
    }

    // Returns the centres and radii of the balls that form a canopy: a large one in the middle, and six around it.
    static IEnumerable<Vector4> CreateFoliage(Vector3 centre, float size)
    {
        yield return new(centre, size * .52f);
        foreach (var direction in Angle.Directions(6, startAngle: centre.X * 50))
        {
            Vector3 position = new(centre.X + direction.X * size * .55f, centre.Y - .05f * size, centre.Z + direction.Y * size * .5f);
            yield return new(position, size * .4f);
        }
    }

    static void DrawBlossoms(MeshBuilder mesh, Colour colour)
    {
        (float X, float Y, float Z)[] blossoms =
        [
            (-.6f, 5.75f, -1.85f),
            (.9f, 6, -1.75f),
            (.15f, 6.6f, -1.2f),
            (-2.1f, 4.95f, -1.2f),
            (1.75f, 4.85f, -1.2f),
        ];
        mesh.Paint = colour;
        foreach (var (x, y, z) in blossoms) mesh.AddSphere(new(x, y, z), radius: .2f, detail: 4);
    }
}
