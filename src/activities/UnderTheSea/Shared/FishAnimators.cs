using static Toybox.AnimatorState;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Animator controllers for fish and whales. If the "Mouth" layer has a weight above 0, the "openMouth" parameter controls how far the
/// mouth opens.
/// </summary>
static class FishAnimators
{
    public static readonly AnimatorController Fish = CreateController("Fish", FishClips.Swimming,
        WhenTriggered("Loop", FishClips.Looping) with { BlendSeconds = 0 },
        WhenTriggered("Knock", FishClips.Knocking) with { BlendSeconds = .03f },
        WhenTriggered("Suprised", FishClips.Surprised),
        WhenTriggered("Dizzy", FishClips.Dizzy),
        While("Excited", FishClips.Wriggling))
        .With(new AnimatorLayer("Cheeks", While("hasLoad", FishClips.FullCheeks)) { IsAdditive = true })
        .With(AnimalControllers.Eyelids)
        .WithAliases("SwimSpeed = swimSpeed");

    public static readonly AnimatorController Whale = CreateController("Whale", WhaleClips.Swimming,
        WhenTriggered("Belch", WhaleClips.Belching),
        WhenTriggered("Eating", WhaleClips.Eating),
        WhenTriggered("Surface", WhaleClips.Surfacing),
        WhenTriggered("SquirtWater", WhaleClips.Spouting),
        WhenTriggered("Squirt", WhaleClips.Spouting, name: "Squirt"),
        WhenTriggered("Happy", WhaleClips.Chuckling, name: "Happy"),
        WhenTriggered("Chuckle", WhaleClips.Chuckling),
        WhenTriggered("Corkscrew", WhaleClips.Corkscrewing),
        WhenTriggered("Wink", WhaleClips.Winking))
        .With(new AnimatorLayer("Lids", While("eyesClosed", AnimalClips.EyesShut)) { IsAdditive = true });

    /// <summary>
    /// Creates an animator controller for a fish or whale, with layers for the body, mouth and tail. The tail beats faster the faster the
    /// animal swims.
    /// </summary>
    /// <param name="states">Animator states for the body.</param>
    /// <param name="tail">Animation clip for the beating tail.</param>
    static AnimatorController CreateController(string name, Clip tail, params AnimatorState[] states)
    {
        var controller = new AnimatorController(name)
        {
            Bools = ["EyesOpen = 1", "Squirting", "KnockBack"],
            Floats = ["swimSpeed = 1", "walkSpeed"],
            Triggers = ["Idle"],
        };
        return controller
            .With(new AnimatorLayer("Whole body", [.. states, Else(FishClips.Hovering)]))
            .With(new AnimatorLayer("Mouth", Else(FishClips.Gaping) with { TimeParameter = "openMouth" })
            {
                Joints = [Joint.Jaw], Weight = 0,
            })
            .With(new AnimatorLayer("Tail", Else(tail) with { SpeedParameter = "swimSpeed" }) { IsAdditive = true });
    }
}
