namespace Toybox;

/// <summary>Extension methods that add solids of revolution to a mesh, such as pegs, wheels, trunks, bowls and domes.</summary>
public static class Lathe
{
    // Number of segments at which a full revolution still looks round from a distance.
    const int MinRoundSegments = 12;

    /// <summary>
    /// Adds a solid of revolution, by rotating a profile around the y axis. The profile must run from the bottom outwards and up.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded corners in the profile.</param>
    public static void AddRevolved(this MeshBuilder mesh, int segments, float edgeRadius, params ReadOnlySpan<Vector2> profile) =>
        mesh.AddRevolved(segments, Outline.RoundedOpen(edgeRadius, mesh.GetStepCount(2, min: 0), profile));

    /// <summary>Adds a solid of revolution, by rotating a profile around the y axis.</summary>
    public static void AddRevolved(this MeshBuilder mesh, int segments, Outline profile) =>
        Sweep(mesh, profile, from: 0, to: 360, mesh.GetStepCount(segments, min: Math.Min(segments, MinRoundSegments)));

    /// <summary>Adds a solid of revolution with equal panels of different colours, like a beach ball, parasol or tent.</summary>
    /// <param name="segments">Number of segments per panel, not of the whole revolution.</param>
    public static void AddRevolvedPanels(this MeshBuilder mesh, int segments, Outline profile, params ReadOnlySpan<Paint> colours)
    {
        float panelAngle = 360f / colours.Length;
        for (int panel = 0; panel < colours.Length; panel++)
        {
            mesh.Paint = colours[panel];
            Sweep(mesh, profile, panel * panelAngle, (panel + 1) * panelAngle, mesh.GetStepCount(segments, min: 2));
        }
    }

    static void Sweep(MeshBuilder mesh, Outline profile, float from, float to, int segments)
    {
        uint[]? previousRow = null;
        foreach (var (position, normal) in profile.Points)
        {
            var row = new uint[segments + 1];
            for (int i = 0; i <= segments; i++)
            {
                var direction = Angle.Direction(from + (to - from) * i / segments);
                row[i] = mesh.AddVertex(new(position.X * direction.X, position.Y, position.X * direction.Y),
                    new(normal.X * direction.X, normal.Y, normal.X * direction.Y));
            }
            if (previousRow is not null) mesh.ConnectRows(previousRow, row, isClosed: false);
            previousRow = row;
        }
    }
}
