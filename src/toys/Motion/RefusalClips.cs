using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for people who are sad, refuse something or scold someone.</summary>
public static class RefusalClips
{
    /// <summary>Animation of a sad person slumping and sobbing.</summary>
    public static readonly Clip Sad = Clip.Once("Sad", seconds: 2.2f, (pose, t) =>
    {
        float breath = Peak(t, start: 0, top: .3f, end: .55f);
        float slump = InterpolateKeys(t, (.3f, 0), (.65f, 1.12f), (.8f, 1), (1.8f, 1), (2.2f, 0));
        float sob = Arc(t, .9f, 1.1f) + Arc(t, 1.15f, 1.35f) + Arc(t, 1.4f, 1.65f);

        pose.Squash(Root, -.1f * breath + .14f * slump - .07f * sob);
        pose.Rotate(Body, x: -8 * breath + 15 * slump);
        pose.RotatePair(Legs, y: -18 * slump);
        pose.RotatePair(Arms, x: -22 * slump, z: 22 * breath - 16 * slump + 9 * sob);
        pose.Rotate(Head, x: -10 * breath + 4 * slump - 9 * sob, z: 12 * slump);
        pose.Face = t switch { < .85f => Face.Sad, < 2.05f => Face.Tearful, _ => null };
    });

    /// <summary>Animation of a person refusing: they shake their head and push away with both hands.</summary>
    public static readonly Clip Refusing = Clip.Once("Refusing", seconds: 1.6f, (pose, t) =>
    {
        float refusal = Gesture(t, windUp: (.1f, -.15f), overshoot: (.3f, 1.08f), full: .42f, fade: 1.25f, end: 1.6f);
        float headShake = SineWave(t - .2f, 2.6f) * refusal;

        pose.Squash(Root, .05f * refusal);
        pose.Rotate(Body, x: -12 * refusal, y: -10 * headShake);
        pose.RotatePair(Arms, x: -72 * refusal, y: 22 * headShake);
        pose.RotatePair(Hands, x: -50 * refusal);
        pose.Rotate(Head, x: 8 * refusal, y: 44 * headShake);
        pose.Face = t is > .1f and < 1.5f ? Face.Grumpy : null;
    });

    /// <summary>Animation of a person shrugging with their palms up.</summary>
    public static readonly Clip Shrugging = Clip.Once("Shrugging", seconds: 1.4f, (pose, t) =>
    {
        float shrug = InterpolateKeys(t, (0, 0), (.14f, -.2f), (.36f, 1.15f), (.5f, 1), (1, 1), (1.22f, -.1f), (1.4f, 0));

        pose.Squash(Root, -.07f * shrug);
        pose.Move(ArmRight, y: .12f * shrug);
        pose.Move(ArmLeft, y: .12f * shrug);
        pose.RotatePair(Arms, x: -14 * shrug, z: 16 * shrug);
        pose.RotatePair(Elbows, x: -20 * shrug, z: 76 * shrug);

        pose.Move(Head, y: -.1f * shrug);
        pose.Rotate(Head, z: 17 * shrug);
        pose.Face = t is > .15f and < 1.25f ? Face.Thoughtful : null;
    });

    /// <summary>Animation of a person scolding someone with a raised fist.</summary>
    public static readonly Clip Scolding = Clip.Once("Scolding", seconds: 1.8f, (pose, t) =>
    {
        float anger = Gesture(t, windUp: (.14f, -.2f), overshoot: (.36f, 1.1f), full: .48f, fade: 1.45f, end: 1.8f);
        float fistShake = SineWave(t, 4.5f) * anger;

        pose.Squash(Root, .035f * fistShake);
        pose.Rotate(Body, x: 13 * anger, y: -14 * anger, z: 7 * anger);

        pose.Rotate(LegRight, x: -16 * anger);
        pose.Rotate(ArmRight, y: -20 * anger, z: 54 * anger + 10 * fistShake);
        pose.Rotate(ElbowRight, z: 36 * anger + 30 * fistShake);
        pose.ReachOut(ArmRight, anger);
        pose.PutHandOnHip(ArmLeft, anger);

        pose.Rotate(Head, x: -12 * anger + 3 * fistShake, y: 12 * anger);
        pose.Face = t is > .1f and < 1.65f ? Face.Angry : null;
    });
}
