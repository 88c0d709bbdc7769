using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Animator controller shared by the animals in all scenes of the world animals play set.</summary>
static class WildAnimators
{
    static readonly Clip swishing = Clip.Once("Swishing the tail", seconds: 1.2f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .15f, .8f, 1.2f);
        pose.Rotate(Tail, y: 38 * SineWave(t, 2.5f) * amount);
        pose.Rotate(TailMiddle, y: 30 * SineWave(t, 2.5f, phase: -.15f) * amount);
        pose.Rotate(TailTip, y: 30 * SineWave(t, 2.5f, phase: -.3f) * amount);
    });

    /// <summary>
    /// Animator controller of the animals, with aliases for the triggers that their components set. The tail swish is an additive layer, so
    /// it plays on top of any other animation.
    /// </summary>
    public static readonly AnimatorController Animal = AnimalControllers.Animal
        .WithAliases("TapReact = Tap", "NegativeReact = Sad", "Bounce = Somersault")
        .With(new AnimatorLayer("Tail", WhenTriggered("TailSwish", swishing)) { IsAdditive = true });
}
