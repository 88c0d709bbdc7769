namespace Toybox;

/// <summary>Shapes from a lathe: pegs, wheels, trunks, bowls, domes.</summary>
public static class Lathe
{
    /// <summary>Turns a profile around the y axis. It runs from the bottom outwards and up; its corners are rounded.</summary>
    public static void Revolve(this MeshBuilder mesh, int segments, float edge, params ReadOnlySpan<Vector2> profile) =>
        mesh.Revolve(segments, Outline.Open(edge, mesh.Steps(2, 0), profile));

    public static void Revolve(this MeshBuilder mesh, int segments, Outline profile) =>
        Sweep(mesh, profile, 0, 360, mesh.Steps(segments, Math.Min(segments, 12)));

    /// <summary>The same, sewn from panels of different colours: balls, parasols, tents.</summary>
    public static void RevolvePanels(this MeshBuilder mesh, int segments, Outline profile, params ReadOnlySpan<Paint> colours)
    {
        float each = 360f / colours.Length;
        for (int panel = 0; panel < colours.Length; panel++)
        {
            mesh.Paint = colours[panel];
            Sweep(mesh, profile, panel * each, (panel + 1) * each, mesh.Steps(segments, 2));
        }
    }

    static void Sweep(MeshBuilder mesh, Outline profile, float from, float to, int segments)
    {
        uint[]? below = null;
        foreach (var (position, normal) in profile.Points)
        {
            var row = new uint[segments + 1];
            for (int i = 0; i <= segments; i++)
            {
                var direction = Angle.Direction(from + (to - from) * i / segments);
                row[i] = mesh.Add(new(position.X * direction.X, position.Y, position.X * direction.Y),
                    new(normal.X * direction.X, normal.Y, normal.X * direction.Y));
            }
            if (below is not null)
                for (int i = 0; i < segments; i++) mesh.AddQuad(below[i], below[i + 1], row[i + 1], row[i]);
            below = row;
        }
    }
}
