namespace Toybox;

/// <summary>An upright rectangle, from its lower left to its upper right corner.</summary>
public readonly record struct UiArea(Vector2 Low, Vector2 High)
{
    public Vector2 Size => High - Low;

    public Vector2 Centre => (Low + High) / 2;

    public float Width => High.X - Low.X;

    public float Height => High.Y - Low.Y;

    public bool Contains(Vector2 point) => point.X >= Low.X && point.Y >= Low.Y && point.X < High.X && point.Y < High.Y;

    /// <summary>What is left inside of such a border.</summary>
    public UiArea Inside(UiEdges edges) => new(Low + new Vector2(edges.Left, edges.Lower), High - new Vector2(edges.Right, edges.Upper));

    public UiArea Grown(float by) => new(Low - new Vector2(by), High + new Vector2(by));

    /// <summary>The point so far along both sides: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 At(Vector2 share) => Low + Size * share;
}
