namespace Toybox;

/// <summary>Squares on the ground, each free or covered by so many things. Places are given in x and z of the area.</summary>
sealed class WalkGrid : IShared
{
    readonly Vector2 corner;
    readonly float size, margin;
    readonly byte[] covers;

    /// <param name="outline">What lies outside can never be walked on, nor what is nearer to it than the margin.</param>
    public WalkGrid(ReadOnlySpan<Vector2> outline, float size, float margin)
    {
        var (low, high) = Polygon.Bounds(outline);
        (corner, this.size, this.margin) = (low, size, margin);
        Width = Math.Max(1, (int)MathF.Ceiling((high.X - low.X) / size));
        Height = Math.Max(1, (int)MathF.Ceiling((high.Y - low.Y) / size));
        covers = new byte[Width * Height];
        for (int i = 0; i < covers.Length; i++)
        {
            var middle = Middle(i);
            bool isNearEdge = Vector2.Distance(middle, Polygon.NearestOnEdge(outline, middle)) < margin;
            if (isNearEdge || !Polygon.Contains(outline, middle)) covers[i] = 1;
        }
    }

    public int Width { get; }

    public int Height { get; }

    public bool IsFree(int cell) => covers[cell] == 0;

    public bool IsFree(Vector2 place) => Cell(place) is >= 0 and var cell && covers[cell] == 0;

    /// <summary>Minus one outside.</summary>
    public int Cell(Vector2 place)
    {
        float x = (place.X - corner.X) / size, y = (place.Y - corner.Y) / size;
        return x >= 0 && y >= 0 && x < Width && y < Height ? (int)x + (int)y * Width : -1;
    }

    public Vector2 Middle(int cell) => corner + new Vector2(cell % Width + .5f, cell / Width + .5f) * size;

    /// <summary>Covers every square whose middle lies within an outline or its margin, or uncovers it again.</summary>
    /// <param name="by">1 or -1.</param>
    public void Cover(ReadOnlySpan<Vector2> outline, int by)
    {
        var (low, high) = Polygon.Bounds(outline);
        var (from, to) = ((low - new Vector2(margin) - corner) / size, (high + new Vector2(margin) - corner) / size);
        for (int y = Math.Max((int)from.Y, 0); y <= MathF.Min(to.Y, Height - 1); y++)
            for (int x = Math.Max((int)from.X, 0); x <= MathF.Min(to.X, Width - 1); x++)
                if (Polygon.Distance(outline, Middle(x + y * Width)) <= margin) covers[x + y * Width] = (byte)(covers[x + y * Width] + by);
    }

    /// <summary>Whether a straight way touches free squares only.</summary>
    public bool IsClear(Vector2 from, Vector2 to)
    {
        if (Cell(from) is var cell && (cell < 0 || !IsFree(cell)) || Cell(to) is var last && (last < 0 || !IsFree(last))) return false;
        var way = (to - from) / size;
        var at = (from - corner) / size;
        int stepX = way.X > 0 ? 1 : -1, stepY = way.Y > 0 ? Width : -Width;
        // When the way crosses the next upright and the next level line, counted from 0 to 1.
        float acrossX = MathF.Abs(1 / way.X), acrossY = MathF.Abs(1 / way.Y);
        float nextX = way.X == 0 ? 2 : (way.X > 0 ? MathF.Floor(at.X) + 1 - at.X : at.X - MathF.Floor(at.X)) * acrossX;
        float nextY = way.Y == 0 ? 2 : (way.Y > 0 ? MathF.Floor(at.Y) + 1 - at.Y : at.Y - MathF.Floor(at.Y)) * acrossY;
        while (cell != last && MathF.Min(nextX, nextY) <= 1)
        {
            if (nextX < nextY)
            {
                cell += stepX;
                nextX += acrossX;
            }
            else
            {
                cell += stepY;
                nextY += acrossY;
            }
            // Rounding may lead a last step over the edge.
            if ((uint)cell >= covers.Length || !IsFree(cell)) return false;
        }
        return true;
    }

    /// <summary>The place itself if it is free, else the nearest point of a free square.</summary>
    public Vector2? Nearest(Vector2 place, float within = float.PositiveInfinity)
    {
        if (IsFree(place)) return place;
        Vector2? best = null;
        float nearest = within * within;
        var at = (place - corner) / size;
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        int most = (int)MathF.Min(MathF.Ceiling(within / size), Width + Height + Far(x, Width) + Far(y, Height));
        // Ring by ring, until no further one can hold anything nearer.
        for (int ring = 0; ring <= most && (ring - 1) * size * (ring - 1) * size <= nearest; ring++)
            for (int row = Math.Max(y - ring, 0); row <= Math.Min(y + ring, Height - 1); row++)
            {
                int step = row == y - ring || row == y + ring ? 1 : Math.Max(2 * ring, 1);
                for (int column = x - ring; column <= x + ring; column += step) Try(column, row);
            }
        return best;

        static int Far(int at, int count) => Math.Max(Math.Max(-at, at - count), 0);

        void Try(int column, int row)
        {
            if (column < 0 || column >= Width || !IsFree(column + row * Width)) return;
            // A little inside, so that it counts as free.
            Vector2 middle = Middle(column + row * Width), half = new(size * .49f);
            var there = Vector2.Clamp(place, middle - half, middle + half);
            float distance = Vector2.DistanceSquared(there, place);
            if (distance <= nearest) (nearest, best) = (distance, there);
        }
    }
}
