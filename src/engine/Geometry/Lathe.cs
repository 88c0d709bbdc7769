namespace Toybox;

/// <summary>Shapes from a lathe: pegs, wheels, trunks, bowls, domes.</summary>
public static class Lathe
{
    /// <summary>Turns a profile around the y axis. It runs from the bottom outwards and up; its corners are rounded.</summary>
    public static void Revolve(this MeshBuilder builder, int segments, float edge, params ReadOnlySpan<Vector2> profile) =>
        builder.Revolve(segments, Outline.Open(edge, builder.Steps(2, 0), profile));

    public static void Revolve(this MeshBuilder builder, int segments, Outline profile) =>
        Sweep(builder, profile, 0, 360, builder.Steps(segments, Math.Min(segments, 12)));

    /// <summary>The same, sewn from panels of different colours: balls, parasols, tents.</summary>
    public static void Panels(this MeshBuilder builder, int segments, Outline profile, params ReadOnlySpan<Paint> colours)
    {
        float each = 360f / colours.Length;
        for (int panel = 0; panel < colours.Length; panel++)
        {
            builder.Paint = colours[panel];
            Sweep(builder, profile, panel * each, (panel + 1) * each, builder.Steps(segments, 2));
        }
    }

    static void Sweep(MeshBuilder builder, Outline profile, float from, float to, int segments)
    {
        uint[]? below = null;
        foreach (var (at, normal) in profile.Points)
        {
            var row = new uint[segments + 1];
            for (int i = 0; i <= segments; i++)
            {
                var way = Angle.Direction(from + (to - from) * i / segments);
                row[i] = builder.Add(new(at.X * way.X, at.Y, at.X * way.Y), new(normal.X * way.X, normal.Y, normal.X * way.Y));
            }
            if (below is not null)
                for (int i = 0; i < segments; i++) builder.Quad(below[i], below[i + 1], row[i + 1], row[i]);
            below = row;
        }
    }
}
