namespace Toybox.Toys.Scenery;

/// <summary>3D model of the tree that supports a <see cref="TreeHouse"/>, with two strong branches and three crowns.</summary>
sealed record TreeHouseTree(Colour LeafColour)
{
    const float TrunkZ = .6f;

    public void Draw(MeshBuilder mesh)
    {
        Paint bark = Palette.Cocoa.WithGloss(.4f);
        DrawTrunk(mesh.SetPaint(bark));
        DrawRoots(mesh.SetPaint(bark));
        DrawBranches(mesh.SetPaint(bark));
        DrawFoliage(mesh);
    }

    static void DrawTrunk(MeshBuilder mesh) =>
        mesh.AddTube(segments: 14, t => 1.05f - .5f * t, new(0, -.05f, TrunkZ), new(.1f, 2, TrunkZ), new(0, 4.4f, .9f), new(.1f, 8, 1.3f));

    static void DrawRoots(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(5, startAngle: 12))
            mesh.AddTube(segments: 8, t => .42f - .28f * t,
                GetPoint(direction, distance: .5f, height: .9f),
                GetPoint(direction, distance: 1.2f, height: .25f),
                GetPoint(direction, distance: 1.8f, height: .02f));

        static Vector3 GetPoint(Vector2 direction, float distance, float height) =>
            new(direction.X * distance, height, TrunkZ + direction.Y * distance);
    }

    static void DrawBranches(MeshBuilder mesh)
    {
        Vector3[] leftBranch = [new(0, 4.6f, 1), new(-2, 6, 1), new(-3.3f, 7.2f, .8f)];
        Vector3[] rightBranch = [new(0, 4.3f, 1), new(2.4f, 5.4f, .9f), new(3.9f, 5.9f, .6f), new(4.6f, 5.9f, .2f)];
        foreach (var branch in new[] { leftBranch, rightBranch }) mesh.AddTube(segments: 10, t => .42f - .18f * t, branch);
    }

    void DrawFoliage(MeshBuilder mesh)
    {
        (float X, float Y, float Z, float Size, float Shade, float StartAngle)[] crowns =
        [
            (0f, 9f, 1.4f, 2.5f, 0f, 0f),
            (-3.1f, 7.9f, 1.2f, 1.9f, .15f, -124f),
            (3.2f, 7.4f, 1.3f, 1.8f, .25f, 128f),
        ];
        foreach (var (x, y, z, size, shade, startAngle) in crowns)
        {
            mesh.Paint = LeafColour.Mix(Palette.Lime, shade).WithGloss(.55f);
            var foliage = Angle.Directions(6, startAngle)
                .Select(direction => new Vector4(x + direction.X * size * .6f, y + direction.Y * size * .3f, z - .2f, size * .46f));
            mesh.AddMetaballs([new(x, y, z, size * .62f), .. foliage], blendDistance: .15f, detail: 11);
        }
    }
}
