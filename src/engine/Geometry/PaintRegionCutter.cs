namespace Toybox;

/// <summary>Paints a region of a <see cref="SurfaceNet"/>, and splits the triangles along its border.</summary>
sealed class PaintRegionCutter
{
    // Maximum distance from the border at which points are moved onto it, as a fraction of the cell size.
    const float BorderReach = .2f;

    readonly SurfaceNet net;
    readonly Shape region;
    readonly int paintIndex;

    // Signed distance from each point to the border of the region. Negative inside the region.
    readonly List<float> distances;

    // New points on the border, by the triangle side that they split. The lower point index of the side comes first.
    readonly Dictionary<(int, int), int> borderPoints = [];
    readonly List<SurfaceNet.Triangle> triangles;

    public PaintRegionCutter(SurfaceNet net, Shape region, int paintIndex)
    {
        this.net = net;
        this.region = region;
        this.paintIndex = paintIndex;
        distances = [.. net.Points.Select(point => region(point))];
        triangles = new(net.Triangles.Count * 5 / 4);
    }

    /// <summary>
    /// Cuts the net along the border of the region, and returns its new triangles. Adds the new border points to the net.
    /// </summary>
    public List<SurfaceNet.Triangle> Cut()
    {
        MovePointsToBorder();
        foreach (var triangle in net.Triangles) Split(triangle);
        return triangles;
    }

    // Moves points that are close to the border onto it, which avoids long, thin triangles.
    void MovePointsToBorder()
    {
        for (int i = 0; i < distances.Count; i++)
        {
            bool isNearBorder = MathF.Abs(distances[i]) < net.CellSize * BorderReach;
            if (!isNearBorder) continue;
            var point = net.Points[i];
            net.Points[i] = net.ToSurface(point - region.NormalAt(point) * distances[i]);
            distances[i] = 0;
        }
    }

    // Adds a triangle, or its parts if the border of the region crosses it. The border crosses either no sides, two sides, or one side and
    // the opposite corner.
    void Split(SurfaceNet.Triangle triangle)
    {
        var (a, b, c, paint) = triangle;
        int? pointAB = FindOrAddBorderPoint(a, b);
        int? pointBC = FindOrAddBorderPoint(b, c);
        int? pointCA = FindOrAddBorderPoint(c, a);
        switch (pointAB, pointBC, pointCA)
        {
            case (null, null, null): Add(a, b, c, paint); break;
            case ({ } ab, null, null): AddHalves(a, ab, b, c, paint); break;
            case (null, { } bc, null): AddHalves(b, bc, c, a, paint); break;
            case (null, null, { } ca): AddHalves(c, ca, a, b, paint); break;
            case ({ } ab, { } bc, null): AddThirds(a, ab, b, bc, c, paint); break;
            case (null, { } bc, { } ca): AddThirds(b, bc, c, ca, a, paint); break;
            case ({ } ab, null, { } ca): AddThirds(c, ca, a, ab, b, paint); break;
        }
    }

    // Adds the two parts of the triangle abc if only its side ab is split.
    void AddHalves(int a, int ab, int b, int c, int outerPaint)
    {
        Add(a, ab, c, outerPaint);
        Add(ab, b, c, outerPaint);
    }

    // Adds the three parts of the triangle abc if its sides ab and bc are split.
    void AddThirds(int a, int ab, int b, int bc, int c, int outerPaint)
    {
        Add(a, ab, c, outerPaint);
        Add(ab, bc, c, outerPaint);
        Add(ab, b, bc, outerPaint);
    }

    void Add(int a, int b, int c, int outerPaint)
    {
        float sum = distances[a] + distances[b] + distances[c];
        bool isInside = sum < 0 || sum == 0 && region((net.Points[a] + net.Points[b] + net.Points[c]) / 3) < 0;
        triangles.Add(new(a, b, c, isInside ? paintIndex : outerPaint));
    }

    // Returns the point at which the border crosses a side of a triangle, or null if it does not cross the side. Adds the point if it does
    // not exist yet.
    int? FindOrAddBorderPoint(int from, int to)
    {
        if (distances[from] * distances[to] >= 0) return null;
        // The neighbouring triangle has the same side in the opposite direction.
        var side = (From: Math.Min(from, to), To: Math.Max(from, to));
        if (borderPoints.TryGetValue(side, out int known)) return known;
        int point = net.Points.Count;
        net.Points.Add(net.ToSurface(FindCrossing(side.From, side.To)));
        distances.Add(0);
        borderPoints[side] = point;
        return point;
    }

    // Returns the position at which the border crosses the line between two points. Uses bisection.
    Vector3 FindCrossing(int from, int to)
    {
        const int Steps = 6;
        bool startsInside = distances[from] < 0;
        float low = 0;
        float high = 1;
        for (int i = 0; i < Steps; i++)
        {
            float middle = (low + high) / 2;
            bool isInside = region(PositionAt(middle)) < 0;
            if (isInside == startsInside) low = middle;
            else high = middle;
        }
        return PositionAt(low);

        Vector3 PositionAt(float t) => Vector3.Lerp(net.Points[from], net.Points[to], t);
    }
}
