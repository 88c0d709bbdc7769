namespace Toybox;

/// <summary>Round bars bent along a line: handles, stems, rails, smiles.</summary>
public static class Tubes
{
    public static void AddTube(this MeshBuilder mesh, float radius, int segments, params ReadOnlySpan<Vector3> line) =>
        mesh.AddTube(segments, _ => radius, line);

    /// <summary>Runs smoothly through the points; the radius may change on the way (0..1). Both ends are round.</summary>
    public static void AddTube(this MeshBuilder mesh, int segments, Func<float, float> radius, params ReadOnlySpan<Vector3> line)
    {
        segments = mesh.Steps(segments, 5);
        // The more points are given, the less has to be put between them.
        var path = Smooth(line, line.Length > 2 ? mesh.Steps(Math.Clamp(26 / line.Length, 2, 6), 2) : 1);
        var side = Vector3.Normalize(Vector3.Cross(TangentAt(path, 0), MathF.Abs(TangentAt(path, 0).Y) < .9f
            ? Vector3.UnitY : Vector3.UnitX));
        uint[]? last = null;

        void Ring(Vector3 centre, Vector3 along, float size, float lean)
        {
            side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
            var up = Vector3.Cross(along, side);
            var ring = new uint[segments];
            for (int i = 0; i < segments; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / segments);
                var offset = side * cos + up * sin;
                ring[i] = mesh.Add(centre + offset * size, offset * MathF.Sqrt(1 - lean * lean) + along * lean);
            }
            if (last is not null)
                for (int i = 0; i < segments; i++) mesh.AddQuad(last[i], last[(i + 1) % segments], ring[(i + 1) % segments], ring[i]);
            last = ring;
        }

        int caps = mesh.Steps(3);
        for (int i = 0; i < path.Count; i++)
        {
            var along = TangentAt(path, i);
            float size = radius(i / (float)(path.Count - 1));
            if (i == 0)
                for (int k = 0; k < caps; k++) Cap(path[i], along, size, -1 + k / (float)caps);
            Ring(path[i], along, size, 0);
            if (i == path.Count - 1)
                for (int k = 1; k <= caps; k++) Cap(path[i], along, size, k / (float)caps);
        }

        void Cap(Vector3 end, Vector3 along, float size, float progress)
        {
            var (sin, cos) = MathF.SinCos(progress * MathF.PI / 2);
            Ring(end + along * size * sin, along, MathF.Max(size * cos, 1e-4f), sin);
        }
    }

    static Vector3 TangentAt(List<Vector3> path, int i) =>
        Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);

    static List<Vector3> Smooth(ReadOnlySpan<Vector3> line, int parts)
    {
        var path = new List<Vector3>();
        for (int i = 0; i < line.Length - 1; i++)
        {
            Vector3 a = line[Math.Max(i - 1, 0)];
            Vector3 b = line[i];
            Vector3 c = line[i + 1];
            Vector3 d = line[Math.Min(i + 2, line.Length - 1)];
            for (int k = 0; k < parts; k++)
            {
                float t = k / (float)parts;
                path.Add(.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t));
            }
        }
        path.Add(line[^1]);
        return path;
    }
}
