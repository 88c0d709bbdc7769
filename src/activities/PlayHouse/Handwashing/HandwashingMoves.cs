using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.PlayHouse;

/// <summary>
/// Animator controllers for the images of the hand-washing game, which are moved by the joints of a pose (<see cref="AnimatedRect"/>).
/// </summary>
static class HandwashingMoves
{
    /// <summary>Joint for images that are animated as a whole.</summary>
    public const Joint RootJoint = Joint.Lid;

    static readonly Clip resting = Clip.Loop("Resting", 1, static (_, _) => { });
    static readonly Clip hidden = Clip.Loop("Gone", 1, static (pose, _) => Grow(pose, .001f));

    public static readonly AnimatorController Hands = new AnimatorController("Hands", new AnimatorLayer("All")).With("Hands",
        WhenTriggered("Wave", Clip.Once("Wave", 1.3f, static (pose, t) =>
        {
            pose.Move(Joint.HandRight, x: 90 * Arc(t, 0, 1.3f), y: 110 * Arc(t, 0, 1.3f));
            pose.Rotate(Joint.HandRight, z: 20 * SineWave(t, 3) * Arc(t, 0, 1.3f));
        })),
        WhenTriggered("Cheer", Clip.Once("Cheer", 1.6f, static (pose, t) =>
            Both(pose, 130 * Arc(t, 0, 1.6f), 130 * Arc(t, 0, 1.6f) + 30 * SineWave(t, 2.5f), 14 * SineWave(t, 2.5f)))),
        WhenTriggered("Shrug", Clip.Once("Shrug", 1.2f, static (pose, t) =>
        {
            float amount = InterpolateKeys(t, 0, 0, .25f, 1, .9f, 1, 1.2f, 0);
            Both(pose, 110 * amount, 50 * amount, -24 * amount);
        })),
        WhenTriggered("Splash1", Clip.Once("Splash1", .8f,
            static (pose, t) => Both(pose, -70 * MathF.Abs(SineWave(t, 1.875f)), 20 * Arc(t, 0, .8f), 10 * Arc(t, 0, .8f)))),
        WhenTriggered("Splash2",
        Clip.Once("Splash2", .8f, static (pose, t) => Both(pose, 0, 50 * SineWave(t, 2.5f), 12 * SineWave(t, 3.75f)))),
        While("!Enabled", Clip.Loop("Away", 1, static (pose, _) => Both(pose, 0, -1200, 0))) with { BlendSeconds = 0 },
        While("Rubbing", Clip.Loop("Rubbing", 1, static (pose, t) => Scrub(pose, t, frequency: 3, distance: 70))),
        While("Washing", Clip.Loop("Washing", 1, static (pose, t) => Scrub(pose, t, frequency: 1, distance: 40))),
        Else(Clip.Loop("Idle", 3,
            static (pose, t) => Both(pose, 0, 10 * SineWave(t, 1 / 3f), 2 * SineWave(t, 1 / 3f, start: .2f)))) with { BlendSeconds = .4f });

    public static readonly AnimatorController Stream = new AnimatorController("Stream", new AnimatorLayer("All")).With("Stream",
        While("Running", Clip.Loop("Running", .5f,
            static (pose, t) => pose.Scale(RootJoint, 1 + .1f * SineWave(t, 6), 1, 1))) with { BlendSeconds = .25f },
        Else(hidden));

    /// <summary>Animator controller of the faucet's handle, which rotates while the water is running.</summary>
    public static readonly AnimatorController Handle = new AnimatorController("Handle", new AnimatorLayer("All")).With("Handle",
        While("Fill", Clip.Loop("Fill", 1, static (pose, t) => pose.Rotate(RootJoint, z: -90 * t))),
        Else(resting));

    /// <summary>
    /// Animator controller of the soap bottle, which moves to the left hand, to the right hand and back while it is squeezed.
    /// </summary>
    public static readonly AnimatorController Bottle = new AnimatorController("Bottle", new AnimatorLayer("All")).With("Bottle",
        WhenTriggered("Squeeze", Clip.Once("Squeeze", 2.3f, static (pose, t) =>
        {
            pose.Move(RootJoint, x: InterpolateKeys(t, 0, 0, .45f, -225, .95f, -150, 1.08f, 150, 1.7f, 225, 2.3f, 0));
            pose.Squash(RootJoint, .07f * SineWave(t, 4) * InterpolateKeys(t, .3f, 0, .5f, 1, 2.1f, 1, 2.3f, 0));
        })),
        Else(resting));

    public static readonly AnimatorController Duck = new AnimatorController("Duck", new AnimatorLayer("All")).With("Duck",
        WhenTriggered("Squeak", Clip.Once("Squeak", .7f, static (pose, t) =>
        {
            pose.Move(RootJoint, y: 90 * Arc(t, .08f, .45f));
            pose.Squash(RootJoint, .25f * DampedOscillation(t));
        })) with { BlendSeconds = 0 },
        Else(resting));

    public static readonly AnimatorController Star = new AnimatorController("Star", new AnimatorLayer("All")).With("Star",
        WhenTriggered("StarStart", Clip.Once("StarStart", 2.4f, static (pose, t) =>
        {
            Grow(pose, EaseOutBack(t, .5f));
            pose.Rotate(RootJoint, z: 40 * DampedOscillation(t, beats: 1.2f, calm: 2));
        })) with { BlendSeconds = 0 },
        WhenTriggered("StarEnd", Clip.Once("StarEnd", .6f, static (pose, t) => Grow(pose, InterpolateKeys(t, 0, 1, .12f, 1.15f, .45f, 0)))),
        Else(hidden) with { BlendSeconds = 0 });

    static void Grow(Pose pose, float size) => pose.Scale(RootJoint, MathF.Max(size, .001f), MathF.Max(size, .001f), 1);

    /// <summary>Moves both hands symmetrically.</summary>
    /// <param name="inwards">Angle by which the fingers turn toward each other, in degrees.</param>
    static void Both(Pose pose, float apart, float up, float inwards)
    {
        pose.Move(Joint.HandLeft, x: -apart, y: up);
        pose.Move(Joint.HandRight, x: apart, y: up);
        pose.Rotate(Joint.HandLeft, z: -inwards);
        pose.Rotate(Joint.HandRight, z: inwards);
    }

    /// <summary>Rubs the hands against each other.</summary>
    static void Scrub(Pose pose, float t, float frequency, float distance)
    {
        Both(pose, -85 + .3f * distance * SineWave(t, frequency, start: .25f), 0, 16);
        pose.Move(Joint.HandLeft, y: distance * SineWave(t, frequency));
        pose.Move(Joint.HandRight, y: -distance * SineWave(t, frequency));
    }
}
