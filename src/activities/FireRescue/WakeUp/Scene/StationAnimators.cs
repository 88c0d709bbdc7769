using static Toybox.AnimatorState;

namespace Mobbi.FireRescue;

/// <summary>Animator controllers for the figures in the fire station.</summary>
static class StationAnimators
{
    public static readonly AnimatorState SeatedFreaking =
        WhenTriggered("Freak", ReactionClips.Freaking.Seated(), condition: "IsSitting", name: "Freaking");

    public static readonly AnimatorController Fireman = FigureControllers.InBed.With("Fireman", SeatedFreaking);
}
