using static Toybox.AnimatorState;

namespace Mobbi.SpaceShuttle;

/// <summary>Animator controllers for the astronauts, which add floating to the standard animations of figures.</summary>
static class AstronautAnimators
{
    public static readonly int IsOrbiting = Animator.Hash("IsOrbiting");

    public static readonly AnimatorController Astronaut = FigureControllers.Figure.With("Astronaut",
        While("IsOrbiting, IsHoldingItem", WeightlessClips.FloatingHolding) with { BlendSeconds = .4f },
        While("IsOrbiting", WeightlessClips.Floating) with { BlendSeconds = .4f });
}
