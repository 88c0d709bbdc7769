using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller shared by the animals in all scenes of this play set.</summary>
static class WildMoves
{
    static readonly Clip swishing = Clip.Once("Swishing the tail", 1.2f, (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .15f, 1, .8f, 1, 1.2f, 0);
        pose.Turn(Tail, y: 38 * Swing(t, 2.5f) * amount);
        pose.Turn(TailMiddle, y: 30 * Swing(t, 2.5f, -.15f) * amount);
        pose.Turn(TailTip, y: 30 * Swing(t, 2.5f, -.3f) * amount);
    });

    /// <summary>
    /// Animator controller with the trigger names that the components of this play set use. The tail swishes in an additive layer,
    /// independently of the other animations.
    /// </summary>
    public static readonly AnimatorController Animal = AnimalMoves.Animal
        .WithAliases("TapReact = Tap", "NegativeReact = Sad", "Bounce = Somersault")
        .With(new AnimatorLayer("Tail", On("TailSwish", swishing)) { IsAdditive = true });
}
