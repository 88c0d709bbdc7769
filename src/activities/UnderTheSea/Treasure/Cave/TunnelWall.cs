namespace Mobbi.UnderTheSea;

/// <summary>Outline of a tunnel wall in a cave piece, running clockwise from one open side to the next.</summary>
sealed class TunnelWall
{
    // Directions of the cave piece's sides, clockwise and in the order of the bits in Openings.
    static readonly Vector2[] directions = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    readonly List<Point> points = [];
    readonly Openings openings;

    /// <summary>Half the width and half the height of the cave piece, in units.</summary>
    readonly Vector2 halfSize;

    TunnelWall(Openings openings, Vector2 halfSize, int openSide)
    {
        this.openings = openings;
        this.halfSize = halfSize;
        int side = openSide;
        do
        {
            AddCorner(side);
            side = (side + 1) % 4;
        }
        while (!IsOpen(openings, side));
    }

    /// <summary>Point on the outline of a tunnel wall.</summary>
    /// <param name="Inward">Unit vector pointing into the rock.</param>
    /// <param name="Outer">Matching point on the edge of the cave piece.</param>
    public readonly record struct Point(Vector2 Position, Vector2 Inward, Vector2 Outer);

    /// <summary>
    /// Points of the outline, always an odd number. Even indices are the ends of straight sections, and odd ones their midpoints.
    /// </summary>
    public IReadOnlyList<Point> Points => points;

    /// <summary>Creates the outlines of all tunnel walls in a cave piece.</summary>
    /// <param name="openings">Open sides of the piece.</param>
    /// <param name="cellsWide">Width of the piece, in cells.</param>
    public static List<TunnelWall> CreateAll(Openings openings, int cellsWide)
    {
        Vector2 halfSize = new(CaveRock.HalfCell * cellsWide, CaveRock.HalfCell);
        var openSides = Enumerable.Range(0, 4).Where(side => IsOpen(openings, side));
        return [.. openSides.Select(side => new TunnelWall(openings, halfSize, side))];
    }

    static bool IsOpen(Openings openings, int side) => openings.HasFlag((Openings)(1 << side % 4));

    // Adds the points for the corner between a side of the cave piece and the next side.
    void AddCorner(int side)
    {
        Vector2 sideDirection = directions[side];
        Vector2 nextDirection = directions[(side + 1) % 4];
        Vector2 corner = (sideDirection + nextDirection) * halfSize;
        bool isSideOpen = IsOpen(openings, side);
        bool isNextSideOpen = IsOpen(openings, side + 1);
        bool isWide = halfSize.X > CaveRock.HalfCell;

        if (isWide)
        {
            // The opening of a wide piece is a hole in the middle of the ceiling, so the corner beside it is closed.
            Vector2 holeEdge = (sideDirection + nextDirection) * CaveRock.HalfCell;
            if (isSideOpen) AddConvexCorner(holeEdge, sideDirection, nextDirection);
            AddConcaveCorner(corner, sideDirection, nextDirection);
            if (isNextSideOpen) AddConvexCorner(holeEdge, sideDirection, nextDirection);
        }
        else if (isSideOpen && isNextSideOpen) AddConvexCorner(corner, sideDirection, nextDirection);
        else if (isSideOpen) AddPointBeside(corner, inward: nextDirection);
        else if (isNextSideOpen) AddPointBeside(corner, inward: sideDirection);
        else AddConcaveCorner(corner, sideDirection, nextDirection);
    }

    void AddConvexCorner(Vector2 corner, Vector2 previousInward, Vector2 nextInward)
    {
        foreach (var direction in Angle.DirectionsBetween(0, 90, steps: 3))
            AddPointBeside(corner, inward: nextInward * direction.X + previousInward * direction.Y);
    }

    void AddConcaveCorner(Vector2 corner, Vector2 previousInward, Vector2 nextInward)
    {
        const float Radius = 3;
        const float OuterRadius = Radius + CaveRock.WallThickness;
        var centre = corner - OuterRadius * (previousInward + nextInward);
        foreach (var direction in Angle.DirectionsBetween(0, 90, steps: 2))
        {
            var inward = previousInward * direction.X + nextInward * direction.Y;
            // The outer edge is square, so its distance from the centre grows towards the corner.
            float longerSide = MathF.Max(direction.X, direction.Y);
            AddPoint(new(centre + inward * Radius, inward, Outer: centre + inward * OuterRadius / longerSide));
        }
    }

    /// <summary>Adds a wall point next to a corner of the cave piece, with rock of the standard thickness in between.</summary>
    /// <param name="corner">Corner of the cave piece, relative to its centre.</param>
    /// <param name="inward">Unit vector pointing into the rock.</param>
    void AddPointBeside(Vector2 corner, Vector2 inward) => AddPoint(new(corner - CaveRock.WallThickness * inward, inward, Outer: corner));

    /// <summary>Adds a point to the outline, after points interpolated between the previous one and this one.</summary>
    void AddPoint(Point next)
    {
        const float MaxSectionLength = 4;
        if (points is [.., var last])
        {
            int steps = 2 * (1 + (int)(Vector2.Distance(last.Position, next.Position) / MaxSectionLength));
            for (int i = 1; i < steps; i++) points.Add(Interpolate(last, next, i / (float)steps));
        }
        points.Add(next);
    }

    static Point Interpolate(Point start, Point end, float progress) => new(
        Position: Vector2.Lerp(start.Position, end.Position, progress),
        Inward: Vector2.Lerp(start.Inward, end.Inward, progress).Normalized(),
        Outer: Vector2.Lerp(start.Outer, end.Outer, progress));
}
