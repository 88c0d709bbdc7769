namespace Quillmark.JigsawPuzzle.Graphics;

/// <summary>The line of a tab or a blank on an edge one unit long: x runs along it from -.5 to .5, y leads out of the piece.</summary>
public sealed record EdgeMask(IReadOnlyList<Vector2> Line)
{
    /// <summary>A round head on a neck.</summary>
    public static readonly EdgeMask Tab = new(
    [
        new(-.14f, 0), new(-.095f, .012f), new(-.075f, .04f),
        .. Angle.DirectionsBetween(222, -42, 16).Select(static direction => new Vector2(0, .15f) + direction * .115f),
        new(.075f, .04f), new(.095f, .012f), new(.14f, 0),
    ]);

    /// <summary>What it fits into.</summary>
    public EdgeMask Mirrored() => new([.. Line.Select(static point => point with { Y = -point.Y })]);
}
