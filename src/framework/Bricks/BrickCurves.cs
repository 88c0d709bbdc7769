namespace Mobbi;

/// <summary>How bricks and their menus move, unless a scene has curves of its own. All take a time from 0 to 1.</summary>
public static class BrickCurves
{
    /// <summary>From 0 up to 1 and back.</summary>
    public static KeyCurve Arch => Utils.JumpCurve;

    /// <summary>From 0 a little beyond 1, and to rest there.</summary>
    public static KeyCurve Grow { get; } = new((0, 0), (.55f, 1.12f), (.8f, .97f), (1, 1));

    /// <summary>Twice to and fro, so far and so slowly that a child notices.</summary>
    public static KeyCurve Wag { get; } = new((0, 0), (.14f, 2.2f), (.38f, -2.1f), (.62f, 1.5f), (.82f, -.7f), (1, 0));

    /// <summary>To and fro between 1 and -1, less and less.</summary>
    public static KeyCurve Swing { get; } = Utils.SineCurve(24, 6, 1, decay: true);
}
