using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Creates the rock of the cave. The same outline determines the model of a cave piece, its wall colliders, and the lines that block the
/// view of its coin.
/// </summary>
static class CaveRock
{
    /// <summary>Half the width and height of a cave cell, in units.</summary>
    public const float HalfCell = CaveGenerator.segmentScale / 2;

    /// <summary>Thickness of the rock between the tunnel and the border of its cave cell, in units.</summary>
    public const float WallThickness = 2.05f;

    /// <summary>Z coordinate in front of which the tunnel wall is the rim of the cave, with a single colour.</summary>
    const float RimZ = -6;

    /// <summary>Z coordinate in front of which the tunnel wall is even and faces the camera.</summary>
    const float FrontZ = -5;

    /// <summary>Z coordinate behind which the tunnel wall faces the camera slightly.</summary>
    const float BackZ = 5;

    static readonly Colour rim = new(0x1E6C7C);
    static readonly Colour dark = new(0x0C3448);
    static readonly Colour stone = new(0x3C9CA4);
    static readonly Colour sand = new(0xF0D4A4);

    // Cache of tunnel outlines and models, because all caves consist of the same few pieces.
    static readonly ConcurrentDictionary<(Openings Openings, int Width), Tunnel> tunnels = [];

    static readonly ConcurrentDictionary<int, Model> solidRocks = [];

    // Directions of the four sides of a cave piece, clockwise in the order of Openings. Corner i lies between side i and the next side.
    static readonly Vector2[] directions = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    // Cross section of the tunnel wall, from front to back. X is the z coordinate, and Y is the offset of the wall into the rock.
    static readonly Vector2[] crossSections =
        [new(-HalfCell, 1.3f), new(-5.6f, .6f), new(-4, .15f), new(-1.5f, 0), new(1.5f, 0), new(4, -.2f), new(HalfCell, -.9f)];

    /// <summary>Point on the outline of a tunnel wall.</summary>
    /// <param name="Inward">Direction into the rock.</param>
    /// <param name="Outer">Nearest point on the border of the cave piece.</param>
    readonly record struct EdgePoint(Vector2 Position, Vector2 Inward, Vector2 Outer);

    /// <summary>Rock of a cave piece around its tunnel.</summary>
    /// <param name="Edges">Outlines of the tunnel walls.</param>
    sealed record Tunnel(List<List<EdgePoint>> Edges, Model Model);

    /// <summary>Adds the model of the rock and its wall colliders to a cave piece.</summary>
    /// <param name="openings">Open sides of the piece.</param>
    /// <param name="cellsWide">Width of the piece, in cells.</param>
    /// <returns>The outlines of the walls.</returns>
    public static Vector2[][] AddRock(SceneObject piece, Openings openings, int cellsWide = 1)
    {
        var (edges, model) = tunnels.GetOrAdd((openings, cellsWide),
            static key => CreateTunnel(GetEdges(key.Openings, new(HalfCell * key.Width, HalfCell))));
        foreach (var edge in edges) AddColliders(piece, edge);
        piece.AddRenderer(model, RenderRole.Backdrop);
        return [.. edges.Select(static edge => edge.Select(static point => point.Position).ToArray())];
    }

    static void AddColliders(SceneObject piece, List<EdgePoint> edge)
    {
        for (int i = 0; i + 2 < edge.Count; i += 2)
        {
            Vector2 start = edge[i].Position;
            Vector2 wall = edge[i + 2].Position - start;
            Vector2 centre = start + wall / 2 + edge[i + 1].Inward * .5f;
            float angle = float.RadiansToDegrees(MathF.Atan2(wall.Y, wall.X));
            var collider = piece.AddChild("Wall", new(centre, 0), new(0, 0, angle)).Add<BoxCollider>();
            collider.Size = new(wall.Length() + .1f, 1, 6);
            collider.Friction = 0;
        }
    }

    /// <summary>
    /// Returns the model of a cell of solid rock. The rock is lighter towards neighbouring cells that are part of the cave.
    /// </summary>
    /// <param name="isOpen">Returns whether a neighbouring cell is part of the cave. Called with the cell's offset to the right and
    /// upward.</param>
    public static Model GetSolidRock(Func<int, int, bool> isOpen)
    {
        int openNeighbours = 0;
        for (int y = -1; y <= 1; y++)
            for (int x = -1; x <= 1; x++)
            {
                bool isCentre = x == 0 && y == 0;
                if (!isCentre && isOpen(x, y)) openNeighbours |= GetNeighbourBit(x, y);
            }
        return solidRocks.GetOrAdd(openNeighbours, CreateSolidRock);
    }

    /// <summary>Returns the bit that stands for a neighbouring cell. Each offset is -1, 0 or 1.</summary>
    static int GetNeighbourBit(int x, int y)
    {
        int column = x + 1;
        int row = y + 1;
        return 1 << (3 * row + column);
    }

    static Model CreateSolidRock(int openNeighbours)
    {
        var builder = new MeshBuilder();
        foreach (var (right, up) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, -1), (-1, 1)])
            AddRockQuarter(builder, right, up, IsOpen(right, 0), IsOpen(0, up), IsOpen(right, up));
        var mesh = builder.Build();
        return Model.Create(_ => mesh);

        bool IsOpen(int x, int y) => (openNeighbours & GetNeighbourBit(x, y)) != 0;
    }

    static Tunnel CreateTunnel(List<List<EdgePoint>> edges)
    {
        var builder = new MeshBuilder();
        foreach (var edge in edges)
        {
            AddGrid(builder, edge.Count, crossSections.Length, (i, j) => GetWallPoint(edge[i], crossSections[j]));
            AddFront(builder, edge);
        }
        var mesh = builder.Build();
        return new(edges, Model.Create(_ => mesh));
    }

    /// <summary>Adds the front face of the rock beside the tunnel. The face bulges in the middle.</summary>
    static void AddFront(MeshBuilder mesh, List<EdgePoint> edge)
    {
        var random = new Random(edge.Count);
        Vector3[] middles = [.. edge.Select((point, i) => CreateJaggedPoint(point, i, random))];
        for (int i = 1; i < edge.Count; i++)
        {
            var colour = rim.Mix(stone, .35f * random.NextSingle());
            Vector3 rimStart = new(GetRimPoint(i - 1), -HalfCell), rimEnd = new(GetRimPoint(i), -HalfCell);
            Vector3 outerStart = new(edge[i - 1].Outer, -HalfCell), outerEnd = new(edge[i].Outer, -HalfCell);
            AddQuad(mesh, rimStart, rimEnd, middles[i], middles[i - 1], colour.Mix(stone, .25f));
            AddQuad(mesh, middles[i - 1], middles[i], outerEnd, outerStart, colour);
        }

        Vector2 GetRimPoint(int i) => edge[i].Position + edge[i].Inward * crossSections[0].Y;

        Vector3 CreateJaggedPoint(EdgePoint point, int i, Random random)
        {
            bool isEnd = i == 0 || i == edge.Count - 1;
            float height = isEnd ? 0 : .3f + random.NextSingle();
            return new((GetRimPoint(i) + point.Outer) / 2, -HalfCell - height);
        }
    }

    /// <summary>
    /// Adds a quarter of a cell of solid rock. The rock is uneven inside the cell and flat at the border, where it meets other pieces.
    /// </summary>
    /// <param name="right">1 for a quarter on the right, -1 for one on the left.</param>
    /// <param name="up">1 for a quarter at the top, -1 for one at the bottom.</param>
    static void AddRockQuarter(MeshBuilder mesh, int right, int up, bool isSideOpen, bool isTopOpen, bool isCornerOpen)
    {
        const int Size = 6;
        var random = new Random(right + 3 * up);
        var unevenness = new Vector3[Size + 1, Size + 1];
        for (int i = 1; i < Size; i++)
            for (int j = 1; j < Size; j++)
                unevenness[i, j] = new(random.NextSingle() - .5f, random.NextSingle() - .5f, -1.3f * random.NextSingle());
        for (int i = 0; i < Size; i++)
            for (int j = 0; j < Size; j++)
            {
                // From the border to the centre of the cell, from 0 to 1.
                var distance = new Vector2(i + .5f, j + .5f) / Size;
                float sideDistance = isSideOpen ? distance.X : 1;
                float topDistance = isTopOpen ? distance.Y : 1;
                float cornerDistance = isCornerOpen ? MathF.Max(distance.X, distance.Y) : 1;
                float darkness = MathF.Min(MathF.Min(sideDistance, topDistance), cornerDistance);
                var colour = rim.Mix(dark, darkness).Mix(stone, .12f * random.NextSingle());
                AddQuad(mesh, GetPoint(i, j), GetPoint(i + 1, j), GetPoint(i + 1, j + 1), GetPoint(i, j + 1), colour);
            }

        Vector3 GetPoint(int i, int j)
        {
            var position = new Vector2(right, up) * (Vector2.One - new Vector2(i, j) / Size) * HalfCell;
            return new Vector3(position, -HalfCell) + unevenness[i, j];
        }
    }

    // Adds a quad that faces the camera, regardless of the order of its corners.
    static void AddQuad(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour)
    {
        var normal = Vector3.Cross(c - a, d - b);
        if (normal.LengthSquared() < 1e-8f) return;
        normal = Vector3.Normalize(normal);
        if (normal.Z > 0)
        {
            (b, d) = (d, b);
            normal = -normal;
        }
        mesh.Paint = colour.WithGloss(0);
        mesh.AddQuad(mesh.AddVertex(a, normal), mesh.AddVertex(b, normal), mesh.AddVertex(c, normal), mesh.AddVertex(d, normal));
    }

    static (Vector3 Position, Vector3 Normal, Colour Colour) GetWallPoint(EdgePoint point, Vector2 crossSection)
    {
        float z = crossSection.X;
        // The unevenness is the same at the borders of all pieces, so that adjacent pieces fit together.
        float unevenness =
            MathF.Sin(point.Position.X / HalfCell * MathF.Tau + z) * MathF.Cos(point.Position.Y / HalfCell * MathF.Tau + 2 * z);
        float offset = crossSection.Y + (z > FrontZ ? .3f * unevenness : 0);
        var position = new Vector3(point.Position + point.Inward * offset, z);
        var normal = Vector3.Normalize(new(-point.Inward, GetNormalZ(z, unevenness)));
        float sandAmount = Math.Clamp(-2 * point.Inward.Y - .8f, 0, 1);
        var colour = z < RimZ ? rim : stone.Mix(rim, .4f + .4f * unevenness).Mix(sand, sandAmount);
        return (position, normal, colour);
    }

    // The front of the wall faces the camera a little.
    static float GetNormalZ(float z, float unevenness) => z switch
    {
        < FrontZ => -1.2f,
        > BackZ => -.5f,
        _ => .25f * unevenness,
    };

    /// <summary>
    /// Returns the outline of each tunnel wall, clockwise from one opening to the next. Each outline has an odd number of points.
    /// </summary>
    /// <param name="halfSize">Half the size of the cave piece, in units.</param>
    static List<List<EdgePoint>> GetEdges(Openings openings, Vector2 halfSize)
    {
        List<List<EdgePoint>> edges = [];
        for (int side = 0; side < 4; side++)
            if (IsOpen(openings, side)) edges.Add(GetEdgeAfter(side, openings, halfSize));
        return edges;
    }

    // Returns the outline of the tunnel wall between an open side and the next open side. Both can be the same side.
    static List<EdgePoint> GetEdgeAfter(int openSide, Openings openings, Vector2 halfSize)
    {
        List<EdgePoint> edge = [];
        int side = openSide;
        do
        {
            AddCorner(edge, side, openings, halfSize);
            side = (side + 1) % 4;
        }
        while (!IsOpen(openings, side));
        return edge;
    }

    // Adds the corner between a side of the cave piece and the next side to the outline of a wall.
    static void AddCorner(List<EdgePoint> edge, int side, Openings openings, Vector2 halfSize)
    {
        Vector2 sideDirection = directions[side];
        Vector2 nextDirection = directions[(side + 1) % 4];
        Vector2 corner = (sideDirection + nextDirection) * halfSize;
        bool isSideOpen = IsOpen(openings, side);
        bool isNextSideOpen = IsOpen(openings, side + 1);
        bool isWide = halfSize.X > HalfCell;

        if (isWide)
        {
            // The opening of a wide piece is a hole in the middle of the ceiling, so the corner beside it is closed.
            if (isSideOpen) AddHoleEdge();
            AddConcaveCorner(edge, corner, sideDirection, nextDirection);
            if (isNextSideOpen) AddHoleEdge();
        }
        else if (isSideOpen && isNextSideOpen) AddConvexCorner(edge, corner, sideDirection, nextDirection);
        else if (isSideOpen) AddStraightEnd(inward: nextDirection);
        else if (isNextSideOpen) AddStraightEnd(inward: sideDirection);
        else AddConcaveCorner(edge, corner, sideDirection, nextDirection);

        void AddHoleEdge() => AddConvexCorner(edge, (sideDirection + nextDirection) * HalfCell, sideDirection, nextDirection);

        void AddStraightEnd(Vector2 inward) => AddPoint(edge, corner - WallThickness * inward, inward, corner);
    }

    static bool IsOpen(Openings openings, int side) => openings.HasFlag((Openings)(1 << side % 4));

    static void AddConvexCorner(List<EdgePoint> edge, Vector2 corner, Vector2 previousInward, Vector2 nextInward)
    {
        foreach (var direction in Angle.DirectionsBetween(0, 90, steps: 3))
        {
            var inward = nextInward * direction.X + previousInward * direction.Y;
            AddPoint(edge, corner - WallThickness * inward, inward, corner);
        }
    }

    static void AddConcaveCorner(List<EdgePoint> edge, Vector2 corner, Vector2 previousInward, Vector2 nextInward)
    {
        const float Radius = 3;
        var centre = corner - (WallThickness + Radius) * (previousInward + nextInward);
        foreach (var direction in Angle.DirectionsBetween(0, 90, steps: 2))
        {
            var inward = previousInward * direction.X + nextInward * direction.Y;
            // The outer edge is square, so its distance from the centre grows towards the corner.
            float longerSide = MathF.Max(direction.X, direction.Y);
            var outer = centre + inward * (WallThickness + Radius) / longerSide;
            AddPoint(edge, centre + inward * Radius, inward, outer);
        }
    }

    /// <summary>Adds a point to the outline of a wall, with intermediate points between the last point and this one.</summary>
    static void AddPoint(List<EdgePoint> edge, Vector2 position, Vector2 inward, Vector2 outer)
    {
        EdgePoint next = new(position, inward, outer);
        if (edge.Count > 0) AddPointsBetween(edge, edge[^1], next);
        edge.Add(next);
    }

    /// <summary>Adds an odd number of points to the outline of a wall. Every second point is the centre of a wall collider.</summary>
    static void AddPointsBetween(List<EdgePoint> edge, EdgePoint last, EdgePoint next)
    {
        const float MaxColliderLength = 4;
        int steps = 2 * (1 + (int)(Vector2.Distance(last.Position, next.Position) / MaxColliderLength));
        for (int i = 1; i < steps; i++)
        {
            float progress = i / (float)steps;
            edge.Add(new(
                Position: Vector2.Lerp(last.Position, next.Position, progress),
                Inward: Vector2.Lerp(last.Inward, next.Inward, progress).Normalized(),
                Outer: Vector2.Lerp(last.Outer, next.Outer, progress)));
        }
    }

    /// <summary>Adds a grid of quads to the rock. Each quad has a single colour, like a facet.</summary>
    /// <param name="getPoint">Returns the vertex at a column and a row.</param>
    static void AddGrid(MeshBuilder mesh, int columns, int rows, Func<int, int, (Vector3 Position, Vector3 Normal, Colour Colour)> getPoint)
    {
        for (int i = 1; i < columns; i++)
            for (int j = 1; j < rows; j++)
            {
                var a = getPoint(i - 1, j - 1);
                var b = getPoint(i, j - 1);
                var c = getPoint(i, j);
                var d = getPoint(i - 1, j);
                mesh.Paint = a.Colour.Mix(c.Colour, .5f).WithGloss(0);
                bool facesBackward = Vector3.Dot(Vector3.Cross(c.Position - a.Position, d.Position - b.Position), c.Normal) >= 0;
                if (facesBackward) (b, d) = (d, b);
                mesh.AddQuad(mesh.AddVertex(a.Position, a.Normal), mesh.AddVertex(b.Position, b.Normal),
                    mesh.AddVertex(c.Position, c.Normal), mesh.AddVertex(d.Position, d.Normal));
            }
    }
}
