namespace Mobbi;

/// <summary>Default animation curves of bricks and their menus, over normalised time (0 to 1).</summary>
public static class BrickCurves
{
    /// <summary>Jump curve, which rises from 0 to 1 and returns to 0.</summary>
    public static KeyframeCurve Arch => Utils.JumpCurve;

    /// <summary>Scale-up curve with a slight overshoot: rises from 0 to above 1, and settles at 1.</summary>
    public static KeyframeCurve Grow { get; } = new((0, 0), (.55f, 1.12f), (.8f, .97f), (1, 1));

    /// <summary>Curve with two slow, large oscillations around 0, to attract the player's attention.</summary>
    public static KeyframeCurve Wobble { get; } = new((0, 0), (.14f, 2.2f), (.38f, -2.1f), (.62f, 1.5f), (.82f, -.7f), (1, 0));

    /// <summary>Damped oscillation around 0, with values from -1 to 1.</summary>
    public static KeyframeCurve Swing { get; } = Utils.SineCurve(24, 6, 1, decay: true);
}
