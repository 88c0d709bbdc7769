using static Toybox.AnimatorState;

namespace Mobbi.AtTheVet;

/// <summary>Animator controllers of the figures in the vet's yard.</summary>
static class YardAnimators
{
    public static readonly AnimatorController Owner =
        RockingClips.Rider.With("Owner", WhenTriggered("ThrowFrisbee", BallClips.Throwing, name: "ThrowingFrisbee"));
    public static readonly AnimatorController Pet = RockingClips.QuadrupedRider;
    public static readonly AnimatorController Bird =
        Pet.With("Bird", WhenTriggered("Bounce", AnimalGaits.Hop), While("Flying", AnimalFlightClips.Flying) with { BlendSeconds = .2f });
}
