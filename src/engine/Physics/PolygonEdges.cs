namespace Toybox;

/// <summary>Enumerates the edges of a 2D polygon in a foreach loop. The first edge leads from the last corner to the first.</summary>
ref struct PolygonEdges(ReadOnlySpan<Vector2> corners)
{
    readonly ReadOnlySpan<Vector2> corners = corners;
    int end = -1;

    public readonly LineSegment Current => new(end == 0 ? corners[^1] : corners[end - 1], corners[end]);

    public readonly PolygonEdges GetEnumerator() => this;

    public bool MoveNext()
    {
        end++;
        return end < corners.Length;
    }
}
