using static Toybox.AnimatorState;

namespace Toybox.Toys.Motion;

/// <summary>Conditions and states that the animator controllers of people and animals share.</summary>
static class CharacterStates
{
    internal const string DraggedCondition = "isDragged";
    internal const string SwimmingCondition = "isSwimming";
    internal const string SeatedCondition = "isSitting | isDriving";
    internal const string CarriedCondition = "isDragged | isInAir";
    internal const string StandingCondition = "walkSpeed < .01";

    // Creates an animator state that is named after its trigger.
    internal static AnimatorState CreateNamedState(string trigger, Clip clip) => WhenTriggered(trigger, clip, name: trigger);

    /// <summary>Returns a variant of a walking state whose clip plays at the speed at which the character moves.</summary>
    internal static AnimatorState AtWalkingSpeed(this AnimatorState state) =>
        state with { SpeedParameter = "walkSpeed", ReferenceSpeed = Grid.WalkSpeed };
}
