namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>
/// Outline of a tab or blank along one edge of a puzzle piece. The x axis runs along the edge from -0.5 to 0.5, and the y axis points out
/// of the piece.
/// </summary>
public sealed record EdgeMask(IReadOnlyList<Vector2> Line)
{
    /// <summary>Outline of a tab with a round head on a narrow neck.</summary>
    public static readonly EdgeMask Tab = new(
    [
        new(-.14f, 0), new(-.095f, .012f), new(-.075f, .04f),
        .. Angle.DirectionsBetween(222, -42, steps: 16).Select(static direction => new Vector2(0, .15f) + direction * .115f),
        new(.075f, .04f), new(.095f, .012f), new(.14f, 0),
    ]);

    /// <summary>Returns the matching outline: the blank for a tab, or the tab for a blank.</summary>
    public EdgeMask Mirrored() => new([.. Line.Select(static point => point with { Y = -point.Y })]);
}
