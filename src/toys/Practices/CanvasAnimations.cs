using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Practices;

/// <summary>Animation clips and animator controllers for images in 2D canvas games. Distances are in canvas units.</summary>
public static class CanvasAnimations
{
    /// <summary>Joint that moves an image as a whole, for images without separate joints.</summary>
    public const Joint Whole = Joint.Lid;

    /// <summary>Distance that the bunting (a string of flags) drops from above the screen, in canvas units.</summary>
    const float BuntingHeight = 520;

    public static readonly Clip Resting = Clip.Loop("Resting", seconds: 1, static (_, _) => { });
    public static readonly AnimatorState Reset = WhenTriggered("Reset", Clip.Once("Reset", seconds: .05f, static (_, _) => { }));

    public static readonly AnimatorController Bunting = CreateController("Bunting",
        WhenTriggered("Appear", Clip.Once("Appear", seconds: 4.4f, static (pose, t) =>
            pose.Move(Whole, y: -BuntingHeight * EaseOutBack(t, duration: .6f) + 8 * SineWave(t, 1)))),
        WhenTriggered("Disappear", Clip.Once("Disappear", seconds: .3f, static (pose, t) =>
            pose.Move(Whole, y: InterpolateKeys(t, (0, -BuntingHeight), (.3f, 0))))),
        Reset,
        Else(Resting));

    public static AnimatorController CreateController(string name, params AnimatorState[] rows) =>
        new AnimatorController(name, new AnimatorLayer("All")).With(name, rows);
}
