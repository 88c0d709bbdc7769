using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RacingCars;

/// <summary>Animation of the spanner repairing the car, and the effect of tools flying out of the toolbox.</summary>
static class RepairMotion
{
    /// <summary>Animation clip of the spanner repairing the car: three turns of a nut and a final shake.</summary>
    static readonly Clip fixing = Clip.Once("Fixing", seconds: 1.7f, static (pose, t) =>
    {
        float turns = Arc(t, .05f, .5f) + Arc(t, .5f, .95f) + Arc(t, .95f, 1.4f);
        pose.Rotate(Joint.Body, z: -70 * turns);
        float shakeStrength = Plateau(t, 0, .1f, 1.35f, 1.5f);
        pose.Squash(Joint.Body, .1f * SineWave(t, 5) * shakeStrength);
        pose.Move(Joint.Body, y: .25f * Arc(t, 1.35f, 1.7f));
    }) with { Events = [(1.68f, Wrench_BYRC.FixedEvent)] };

    public static readonly AnimatorController WrenchController =
        ObjectControllers.Default.With("Wrench", AnimatorState.WhenTriggered(Wrench_BYRC.FixTrigger, fixing));

    public static readonly ParticleEffect FlyingToolsEffect = new("Nuts and bolts", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = Toy.Nut().Model;
        system.StartColourChoices = [Palette.Honey, Palette.Sky, Palette.Poppy];
        system.Size = (.5f, .8f);
        system.Speed = (4, 6.5f);
        system.Gravity = 8;
    });
}
