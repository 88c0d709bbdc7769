using static Toybox.AnimatorState;

namespace Mobbi.SpaceShuttle;

/// <summary>Animation controllers of the astronauts, who can float in addition to the animations of all figures.</summary>
static class AstronautAnimators
{
    public static readonly int IsOrbiting = Animator.Hash("IsOrbiting");

    public static readonly AnimatorController Astronaut = FigureControllers.Figure.With("Astronaut",
        While("IsOrbiting, IsHoldingItem", WeightlessClips.FloatingHolding) with { BlendSeconds = .4f },
        While("IsOrbiting", WeightlessClips.Floating) with { BlendSeconds = .4f });
}
