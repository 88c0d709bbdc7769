namespace Toybox;

/// <summary>Cuts a flat face with holes into triangles by clipping ears.</summary>
public static class Triangulator
{
    /// <param name="rings">The first ring runs counter-clockwise, the others are holes and run clockwise.</param>
    /// <returns>Indices into the rings, counted through from first to last.</returns>
    public static List<int> Triangulate(IReadOnlyList<Vector2[]> rings)
    {
        var points = rings.SelectMany(r => r).ToArray();
        var loop = Enumerable.Range(0, rings[0].Length).ToList();
        int start = rings[0].Length;
        var holes = new List<int[]>();
        foreach (var ring in rings.Skip(1))
        {
            holes.Add(Enumerable.Range(start, ring.Length).ToArray());
            start += ring.Length;
        }
        // The hole that reaches furthest right is joined first, so that no bridge crosses a later one.
        foreach (var hole in holes.OrderByDescending(h => h.Max(i => points[i].X))) Join(loop, hole, points);
        return Clip(loop, points);
    }

    static void Join(List<int> loop, int[] hole, Vector2[] points)
    {
        int from = Enumerable.Range(0, hole.Length).MaxBy(i => points[hole[i]].X);
        var eye = points[hole[from]];
        int best = -1;
        float nearest = float.MaxValue;
        for (int i = 0; i < loop.Count; i++)
        {
            float distance = Vector2.DistanceSquared(points[loop[i]], eye);
            if (distance < nearest && IsVisible(loop, hole, points, eye, i))
            {
                nearest = distance;
                best = i;
            }
        }
        if (best < 0) throw new InvalidOperationException("A hole lies outside its outline.");
        var bridge = new List<int>();
        for (int k = 0; k <= hole.Length; k++) bridge.Add(hole[(from + k) % hole.Length]);
        bridge.Add(loop[best]);
        loop.InsertRange(best + 1, bridge);
    }

    static bool IsVisible(List<int> loop, int[] hole, Vector2[] points, Vector2 eye, int target)
    {
        var destination = points[loop[target]];
        for (int i = 0; i < loop.Count; i++)
            if (Cross(eye, destination, points[loop[i]], points[loop[(i + 1) % loop.Count]])) return false;
        for (int i = 0; i < hole.Length; i++)
            if (Cross(eye, destination, points[hole[i]], points[hole[(i + 1) % hole.Length]])) return false;
        return true;
    }

    static bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        const float Touch = 1e-7f;
        return Turn(a, b, c) * Turn(a, b, d) < -Touch * Touch && Turn(c, d, a) * Turn(c, d, b) < -Touch * Touch;
    }

    static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    static List<int> Clip(List<int> loop, Vector2[] points)
    {
        var triangles = new List<int>();
        while (loop.Count > 3)
        {
            int ear = BestEar(loop, points);
            int a = loop[(ear + loop.Count - 1) % loop.Count];
            int b = loop[ear];
            int c = loop[(ear + 1) % loop.Count];
            if (Turn(points[a], points[b], points[c]) > 1e-9f) triangles.AddRange([a, b, c]);
            loop.RemoveAt(ear);
        }
        triangles.AddRange(loop);
        return triangles;
    }

    // The ear with the shortest cut keeps triangles plump.
    static int BestEar(List<int> loop, Vector2[] points)
    {
        int best = -1;
        int fallback = 0;
        float shortest = float.MaxValue;
        float flattest = float.MaxValue;
        for (int i = 0; i < loop.Count; i++)
        {
            Vector2 a = points[loop[(i + loop.Count - 1) % loop.Count]];
            Vector2 b = points[loop[i]];
            Vector2 c = points[loop[(i + 1) % loop.Count]];
            float angle = Turn(a, b, c);
            if (MathF.Abs(angle) < flattest)
            {
                flattest = MathF.Abs(angle);
                fallback = i;
            }
            float cut = Vector2.DistanceSquared(a, c);
            if (angle <= 0 || cut >= shortest || AnyInside(loop, points, a, b, c)) continue;
            shortest = cut;
            best = i;
        }
        return best < 0 ? fallback : best;
    }

    static bool AnyInside(List<int> loop, Vector2[] points, Vector2 a, Vector2 b, Vector2 c)
    {
        foreach (int point in loop)
            if (IsInside(points[point], a, b, c)) return true;
        return false;
    }

    static bool IsInside(Vector2 p, Vector2 a, Vector2 b, Vector2 c) =>
        p != a && p != b && p != c && Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0;
}
