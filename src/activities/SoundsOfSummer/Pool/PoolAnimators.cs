using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.SoundsOfSummer;

/// <summary>Animation clips used only in the pool party sub-scene.</summary>
static class PoolAnimators
{
    /// <summary>Duration of one beat of the DJ's music, in seconds.</summary>
    const float BeatSeconds = 60 / 104f;

    public static readonly int Dance = Animator.Hash("Dance");
    public static readonly int IsDancing = Animator.Hash("IsDancing");
    public static readonly int IsOverWater = Animator.Hash("IsOverWater");

    // Animation clip of the DJ, who moves both records and nods to the beat.
    static readonly Clip mixing = Clip.Loop("Mixing", 4 * BeatSeconds, static (pose, t) =>
    {
        float nod = SineWave(t, 1 / BeatSeconds);
        pose.Rotate(ArmRight, x: -62 + 5 * nod, y: 8);
        pose.Rotate(ArmLeft, x: -62 - 5 * nod, y: -8);
        pose.Rotate(Head, x: 9 + 7 * nod, z: 8 * SineWave(t, .25f / BeatSeconds));
        pose.Squash(Joint.Body, .03f + .03f * nod);
        pose.Rotate(Joint.Body, z: 4 * SineWave(t, .5f / BeatSeconds));
        pose.Face = Face.Happy;
    });

    static readonly Clip scratching = Clip.Once("Dance", seconds: 1.1f, static (pose, t) =>
    {
        float raise = InterpolateKeys(t, (0, 0), (.15f, 1.1f), (.25f, 1), (.85f, 1), (1.1f, 0));

        pose.Rotate(ArmRight, x: -66, y: 26 * SineWave(t, 5));
        pose.Rotate(ArmLeft, x: -62 - 108 * raise, z: -12 * raise);
        pose.Rotate(Joint.Body, z: -9 * raise);
        pose.Rotate(Head, x: 10 * SineWave(t, 4), z: 12 * raise);
        pose.Face = Face.Cheeky;
    });

    // Animation clip of a guest whom the player drags over the pool. The guest paddles, because the feet are already in the water.
    static readonly Clip paddling = Clip.Loop("Paddling", seconds: .5f, static (pose, t) =>
    {
        float stroke = SineWave(t, 2);
        pose.Rotate(LegRight, x: 38 * stroke);
        pose.Rotate(LegLeft, x: -38 * stroke);
        pose.RotatePair(Arms, x: -20 * stroke, z: 105);
        pose.Face = Face.Happy;
    });

    public static readonly AnimatorController Dj =
        FigureControllers.Figure.With("DJ", WhenTriggered("Dance", scratching), While("IsIdle", mixing));

    public static readonly AnimatorController Guest = FigureControllers.Figure.With("Pool guest",
        While("IsOverWater, IsDragged", paddling) with { BlendSeconds = .12f });
}
