using Toybox.Toys.Motion;
using static Toybox.AnimatorState;

namespace Toybox.Toys.Prizes;

/// <summary>Animator controller of a reward that appears in the middle of the screen.</summary>
public static class PrizeMoves
{
    public static readonly AnimatorController Star = new("Prize",
        new AnimatorLayer("All",
            On("RevealCollectable", ThingClips.Appear),
            On("TapObject", ThingClips.Spin) with { BlendSeconds = .05f },
            On("HideObject", ThingClips.Vanish, called: "HideObject"),
            On("StaticIdle", ThingClips.Resting),
            On("InactiveIdle", ThingClips.Resting),
            Else(ThingClips.Bobbing)))
    {
        Triggers = ["RevealCollectable", "TapObject", "HideObject", "StaticIdle", "InactiveIdle"],
    };
}
