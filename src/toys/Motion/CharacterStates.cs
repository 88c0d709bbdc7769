using static Toybox.AnimatorState;

namespace Toybox.Toys.Motion;

/// <summary>Conditions and states that the animator controllers of people and animals share.</summary>
static class CharacterStates
{
    internal const string DraggedCondition = "isDragged";
    internal const string SwimmingCondition = "isSwimming";
    internal const string SeatedCondition = "isSitting | isDriving";
    internal const string CarriedCondition = "isDragged | isInAir";

    // Creates a state that has the name of its trigger.
    internal static AnimatorState CreateNamedState(string trigger, Clip clip) => WhenTriggered(trigger, clip, name: trigger);
}
