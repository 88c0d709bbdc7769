using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Practices;

/// <summary>How the bunting of the flat games moves, in units of the canvas, and tables for whatever else does.</summary>
public static class FlatMoves
{
    /// <summary>The joint of all things that are in one piece.</summary>
    public const Joint Whole = Joint.Lid;

    public static readonly Clip Resting = Clip.Loop("Resting", 1, static (_, _) => { });
    public static readonly AnimatorState Reset = On("Reset", Clip.Once("Reset", .05f, static (_, _) => { }));

    public static readonly AnimatorController Bunting = Table("Bunting",
        On("Appear", Clip.Once("Appear", 4.4f, static (pose, t) => pose.Move(Whole, y: -520 * Pop(t, .6f) + 8 * Swing(t, 1)))),
        On("Disappear", Clip.Once("Disappear", .3f, static (pose, t) => pose.Move(Whole, y: Keys(t, 0, -520, .3f, 0)))),
        Reset,
        Else(Resting));

    public static AnimatorController Table(string name, params AnimatorState[] rows) =>
        new AnimatorController(name, new AnimatorLayer("All")).With(name, rows);
}
