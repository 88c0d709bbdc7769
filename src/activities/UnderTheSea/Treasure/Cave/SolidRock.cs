using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>Models of cave cells that are completely filled with rock. The rock is lighter towards open cells.</summary>
static class SolidRock
{
    /// <summary>Number of facets along each side of a quarter of a cell.</summary>
    const int FacetCount = 6;

    static readonly Colour dark = new(0x0C3448);

    // Cache of the models. The key contains a bit for each open neighbour.
    static readonly ConcurrentDictionary<int, Model> models = [];

    /// <summary>Returns the model of a cell of solid rock.</summary>
    /// <param name="isOpen">Returns whether a neighbouring cell is part of the cave. Called with the cell's offset to the right and
    /// upward.</param>
    public static Model GetModel(Func<int, int, bool> isOpen)
    {
        int openNeighbours = 0;
        for (int y = -1; y <= 1; y++)
            for (int x = -1; x <= 1; x++)
            {
                bool isCentre = x == 0 && y == 0;
                if (!isCentre && isOpen(x, y)) openNeighbours |= GetNeighbourBit(x, y);
            }
        return models.GetOrAdd(openNeighbours, CreateModel);
    }

    /// <summary>Returns the bit that stands for a neighbouring cell. Each offset is -1, 0 or 1.</summary>
    static int GetNeighbourBit(int x, int y)
    {
        int column = x + 1;
        int row = y + 1;
        return 1 << (3 * row + column);
    }

    static Model CreateModel(int openNeighbours)
    {
        var builder = new MeshBuilder();
        foreach (var (right, up) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, -1), (-1, 1)])
            new Quarter(right, up, IsOpen(right, 0), IsOpen(0, up), IsOpen(right, up)).Draw(builder);
        var mesh = builder.Build();
        return Model.Create(_ => mesh);

        bool IsOpen(int x, int y) => (openNeighbours & GetNeighbourBit(x, y)) != 0;
    }

    /// <summary>Quarter of a cell. It is uneven inside the cell and flat at the border, where it meets other pieces.</summary>
    /// <param name="Right">1 for a quarter on the right, -1 for one on the left.</param>
    /// <param name="Up">1 for a quarter at the top, -1 for one at the bottom.</param>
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

        /// <summary>Returns the corners of the facets, from the border of the cell to its centre.</summary>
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

        /// <summary>Returns the darkness of the rock, from 0 beside an open cell to 1.</summary>
        /// <param name="distance">Distance from the side and from the top or bottom of the cell, from 0 to 1 in the centre.</param>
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
