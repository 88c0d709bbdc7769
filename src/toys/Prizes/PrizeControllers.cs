using Toybox.Toys.Motion;
using static Toybox.AnimatorState;

namespace Toybox.Toys.Prizes;

/// <summary>Animator controller for a reward that appears in the middle of the screen.</summary>
public static class PrizeControllers
{
    public static readonly AnimatorController Star = new("Prize",
        new AnimatorLayer("All",
            WhenTriggered("RevealCollectable", ObjectClips.Appear),
            WhenTriggered("TapObject", ObjectClips.Spin) with { BlendSeconds = .05f },
            WhenTriggered("HideObject", ObjectClips.Vanish, name: "HideObject"),
            WhenTriggered("StaticIdle", ObjectClips.Resting),
            WhenTriggered("InactiveIdle", ObjectClips.Resting),
            Else(ObjectClips.Bobbing)))
    {
        Triggers = ["RevealCollectable", "TapObject", "HideObject", "StaticIdle", "InactiveIdle"],
    };
}
