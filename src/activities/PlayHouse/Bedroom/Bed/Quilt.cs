namespace Mobbi.PlayHouse;

/// <summary>3D models of the bed's patchwork quilt and its hem. The quilt forms an arch over the character below it.</summary>
static class Quilt
{
    const float HalfWidth = .82f;
    const float ArchHeight = .46f;

    static readonly Colour[] patchColours = [Palette.Poppy, Palette.Honey, Palette.Lagoon, Palette.Blossom, Palette.Carrot];

    /// <summary>3D model of the main part of the quilt, one unit long. Extends from the origin along the negative z axis.</summary>
    public static readonly Model Cloth = Model.Create(static mesh =>
    {
        DrawPatchwork(mesh);
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddStandingBox(0, 0, -.5f, new(1.3f, .38f, .98f), edgeRadius: .1f);
    });

    public static readonly Model Hem = Model.Create(static mesh =>
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddTube(radius: .1f, segments: 10, CreateArch(segmentCount: 12)));

    static void DrawPatchwork(MeshBuilder mesh)
    {
        const int ColumnCount = 7;
        const int RowCount = 5;
        const float RowLength = 1f / RowCount;
        var arch = CreateArch(ColumnCount);
        for (int column = 0; column < ColumnCount; column++)
        {
            for (int row = 0; row < RowCount; row++)
            {
                var colour = patchColours[(column * 2 + row) % patchColours.Length];
                using var _ = mesh.PushTransform(0, 0, -(row + .5f) * RowLength);
                mesh.SetPaint(colour.WithGloss(.1f));
                DrawPatch(mesh, arch[column], arch[column + 1], RowLength);
            }
        }
    }

    /// <summary>Returns the arched cross-section of the quilt, from one side of the bed to the other.</summary>
    static Vector3[] CreateArch(int segmentCount) =>
        [.. Enumerable.Range(0, segmentCount + 1).Select(i => GetPointOnArch(angle: 180 - 180f * i / segmentCount))];

    // Returns the point at an angle on the quilt's arch, a superellipse with a flat top and steep sides.
    static Vector3 GetPointOnArch(float angle)
    {
        var direction = Angle.Direction(angle);
        float x = MathF.CopySign(MathF.Pow(MathF.Abs(direction.X), .75f), direction.X);
        float y = MathF.Pow(MathF.Abs(direction.Y), .6f);
        return new(x * HalfWidth, y * ArchHeight, 0);
    }

    /// <summary>
    /// Adds a patch of the quilt to a mesh, between two points of its cross-section. Neighbouring patches overlap slightly.
    /// </summary>
    static void DrawPatch(MeshBuilder mesh, Vector3 start, Vector3 end, float length)
    {
        var offset = end - start;
        float slope = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        using var _ = mesh.PushTransform((start + end) / 2, roll: slope);
        mesh.AddBox(new(offset.Length() + .06f, .12f, 1.08f * length), edgeRadius: .04f);
    }
}
