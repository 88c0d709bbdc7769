using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>Creates 3D models of cave cells that are solid rock. The rock is lighter next to open cells.</summary>
static class SolidRock
{
    /// <summary>Number of facets along each side of a cell's quarter.</summary>
    const int FacetCount = 6;

    static readonly Colour dark = new(0x0C3448);

    // Cached models. The key is a bit mask of the cell's open neighbours.
    static readonly ConcurrentDictionary<int, Model> models = [];

    /// <summary>Returns the 3D model of a cell of solid rock. Models are cached.</summary>
    /// <param name="isOpen">Returns whether a neighbouring cell is open, given its horizontal and vertical offset in cells.</param>
    public static Model GetModel(Func<int, int, bool> isOpen)
    {
        int openNeighbourMask = 0;
        for (int y = -1; y <= 1; y++)
            for (int x = -1; x <= 1; x++)
            {
                bool isCentre = x == 0 && y == 0;
                if (!isCentre && isOpen(x, y)) openNeighbourMask |= GetNeighbourBit(x, y);
            }
        return models.GetOrAdd(openNeighbourMask, CreateModel);
    }

    /// <summary>Returns a neighbouring cell's bit in the bit mask of open neighbours. Each offset is -1, 0 or 1.</summary>
    static int GetNeighbourBit(int x, int y)
    {
        int column = x + 1;
        int row = y + 1;
        return 1 << (3 * row + column);
    }

    static Model CreateModel(int openNeighbourMask)
    {
        var builder = new MeshBuilder();
        foreach (var (right, up) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, -1), (-1, 1)])
            new Quarter(right, up, IsOpen(right, 0), IsOpen(0, up), IsOpen(right, up)).Draw(builder);
        var mesh = builder.Build();
        return Model.Create(_ => mesh);

        bool IsOpen(int x, int y) => (openNeighbourMask & GetNeighbourBit(x, y)) != 0;
    }

    /// <summary>
    /// Quarter of a cell of solid rock. Its surface is uneven, except at the edges of the cell, so that neighbouring cells join up.
    /// </summary>
    /// <param name="Right">1 for the right half of the cell, -1 for the left.</param>
    /// <param name="Up">1 for the upper half of the cell, -1 for the lower.</param>
    readonly record struct Quarter(int Right, int Up, bool IsSideOpen, bool IsTopOpen, bool IsCornerOpen)
    {
        public void Draw(MeshBuilder mesh)
        {
            var random = new Random(Right + 3 * Up);
            var points = CreatePoints(random);
            for (int i = 0; i < FacetCount; i++)
                for (int j = 0; j < FacetCount; j++)
                {
                    float darkness = GetDarkness(new Vector2(i + .5f, j + .5f) / FacetCount);
                    var colour = CaveRock.Rim.Mix(dark, darkness).Mix(CaveRock.Stone, .12f * random.NextSingle());
                    mesh.AddFrontFacet(points[i, j], points[i + 1, j], points[i + 1, j + 1], points[i, j + 1], colour);
                }
        }

        /// <summary>Creates the vertices of the facets. Indices run from the edges of the cell to its centre.</summary>
        Vector3[,] CreatePoints(Random random)
        {
            var points = new Vector3[FacetCount + 1, FacetCount + 1];
            for (int i = 0; i <= FacetCount; i++)
                for (int j = 0; j <= FacetCount; j++)
                {
                    var position = new Vector2(Right, Up) * (Vector2.One - new Vector2(i, j) / FacetCount) * CaveRock.HalfCell;
                    points[i, j] = new(position, CaveRock.FrontZ);
                    bool isInside = i is > 0 and < FacetCount && j is > 0 and < FacetCount;
                    if (!isInside) continue;
                    points[i, j] += new Vector3(random.NextSingle() - .5f, random.NextSingle() - .5f, -1.3f * random.NextSingle());
                }
            return points;
        }

        /// <summary>Returns the darkness of the rock at a point, from 0 (lightest, next to an open cell) to 1.</summary>
        /// <param name="distance">Distances from the vertical and the horizontal edge of the cell, from 0 (edge) to 1 (centre).</param>
        float GetDarkness(Vector2 distance)
        {
            float darkness = 1;
            if (IsSideOpen) darkness = distance.X;
            if (IsTopOpen) darkness = MathF.Min(darkness, distance.Y);
            if (IsCornerOpen) darkness = MathF.Min(darkness, MathF.Max(distance.X, distance.Y));
            return darkness;
        }
    }
}
