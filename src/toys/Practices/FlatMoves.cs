using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Practices;

/// <summary>Animation clips and animator controllers for flat games. Distances are in canvas units.</summary>
public static class FlatMoves
{
    /// <summary>Joint that moves an object as a whole, for objects without other joints.</summary>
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
