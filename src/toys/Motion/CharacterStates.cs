using static Toybox.AnimatorState;

namespace Toybox.Toys.Motion;

/// <summary>Animator conditions and states shared by people and animals.</summary>
static class CharacterStates
{
    internal const string DraggedCondition = "isDragged";
    internal const string SwimmingCondition = "isSwimming";
    internal const string SeatedCondition = "isSitting | isDriving";
    internal const string CarriedCondition = "isDragged | isInAir";
    internal const string StandingCondition = "walkSpeed < .01";

    // Creates an animator state that is named after its trigger.
    internal static AnimatorState CreateNamedState(string trigger, Clip clip) => WhenTriggered(trigger, clip, name: trigger);

    /// <summary>Returns a copy of a walking state whose playback speed matches the character's walking speed.</summary>
    internal static AnimatorState AtWalkingSpeed(this AnimatorState state) =>
        state with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed };
}
