namespace Toybox.Toys.Playthings;

/// <summary>3D models of garlands that hang in an arc between two ends.</summary>
static class Garlands
{
    /// <summary>Adds bunting to the mesh: a string of triangular flags.</summary>
    public static void DrawBunting(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int flagCount = (int)(width / .55f);
        var line = CreateSaggingLine(width, relativeSag: .07f, flagCount + 1);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .025f, segments: 5, line);
        for (int i = 0; i < flagCount; i++)
        {
            var (start, end) = (line[i], line[i + 1]);
            float slope = float.RadiansToDegrees(MathF.Atan2(end.Y - start.Y, end.X - start.X));
            using var _ = mesh.PushTransform((start + end) / 2, roll: slope);
            var flag = mesh.RoundedOutline(radius: .03f, new(-.23f, .02f), new(0, -.52f), new(.23f, .02f));
            mesh.SetPaint(colours[i % colours.Length].WithGloss(.2f)).AddExtruded(flag, thickness: .05f, edgeRadius: .02f);
        }
    }

    /// <summary>Adds a paper chain to the mesh.</summary>
    public static void DrawPaperChain(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int linkCount = (int)(width / .26f);
        Vector3[] link = [.. Angle.DirectionsBetween(0, 360, mesh.Level == DetailLevel.Near ? 10 : 6)
            .Select(direction => new Vector3(direction * .18f, 0))];
        foreach (var (i, position) in CreateSaggingLine(width, relativeSag: .09f, linkCount).Index())
            using (mesh.PushTransform(position, yaw: i % 2 * 90))
            using (mesh.PushScale(z: 2.2f))
                mesh.SetPaint(colours[i % colours.Length].WithGloss(.3f)).AddTube(radius: .028f, segments: 5, link);
    }

    /// <summary>Returns points along a line that sags between two ends at the same height. The origin is midway between the ends.</summary>
    /// <param name="relativeSag">Maximum sag of the line, as a fraction of its width.</param>
    public static Vector3[] CreateSaggingLine(float width, float relativeSag, int pointCount) =>
        Lights.CreateSaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * relativeSag, pointCount);
}
