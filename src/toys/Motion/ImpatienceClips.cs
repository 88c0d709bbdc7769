using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for people who are tired of waiting.</summary>
public static class ImpatienceClips
{
    /// <summary>Animation of a slightly impatient person tapping a foot, with hands on hips.</summary>
    public static readonly Clip Tapping = Clip.Once("Tapping", seconds: 2, (pose, t) =>
    {
        float impatience = Gesture(t, windUp: (.1f, -.1f), overshoot: (.3f, 1.1f), full: .42f, fade: 1.7f, end: 2);
        float glanceAngle = InterpolateKeys(t, (.4f, 0), (.6f, 26), (1, 26), (1.2f, -22), (1.55f, -22), (1.8f, 0));
        float tap = (.5f + .5f * SineWave(t, 3)) * impatience;

        pose.Rotate(Hips, z: 6 * impatience);
        pose.Squash(Body, .04f * (impatience - 2 * tap));

        pose.Rotate(LegRight, x: -10 * impatience - 30 * tap, y: 26 * impatience, z: 6 * impatience);
        pose.Rotate(LegLeft, z: -6 * impatience);
        pose.PutHandOnHip(ArmLeft, impatience);
        pose.PutHandOnHip(ArmRight, impatience);

        pose.Rotate(Head, x: -10 * impatience, y: glanceAngle, z: -9 * impatience);
        pose.Face = t is > .15f and < 1.85f ? Face.Thoughtful : null;
    });

    /// <summary>Animation of an impatient person on tiptoe, waving with both arms.</summary>
    public static readonly Clip Hailing = Clip.Once("Hailing", seconds: 2, (pose, t) =>
    {
        const float Frequency = 1.8f;
        float crouch = Peak(t, start: 0, top: .14f, end: .28f);
        float impatience = Gesture(t, windUp: (.14f, -.15f), overshoot: (.36f, 1.06f), full: .48f, fade: 1.65f, end: 2);
        float sway = SineWave(t, Frequency) * impatience;
        float forearmAngle = 30 * SineWave(t, Frequency, phase: -.12f) * impatience;

        pose.Squash(Root, .18f * crouch - .12f * impatience + .1f * ImpactPulse(t - 1.78f));
        pose.Move(Root, y: .14f * MathF.Abs(sway));
        pose.Rotate(Hips, z: 7 * sway);
        pose.Rotate(Body, z: 9 * sway);

        pose.SwayPair(Arms, x: -14 * impatience, spread: 78 * impatience, sway: 26 * sway);
        pose.Rotate(ElbowRight, z: forearmAngle);
        pose.Rotate(ElbowLeft, z: forearmAngle);
        pose.ReachOut(impatience);

        pose.Rotate(Head, x: -8 * impatience, z: -6 * sway);
        pose.Face = t is > .15f and < 1.85f ? Face.Singing : null;
    });

    /// <summary>Animation of a very impatient person stamping one foot, the other, then both.</summary>
    public static readonly Clip Stamping = Clip.Once("Stamping", seconds: 2.2f, (pose, t) =>
    {
        const float RightThudTime = .45f, LeftThudTime = .89f, JumpTime = 1.1f, LandingTime = 1.48f;
        float anger = Plateau(t, start: 0, full: .2f, fade: 1.7f, end: 2.2f);
        float jump = Arc(t, JumpTime, LandingTime);
        float rightStamp = Peak(t, start: .1f, top: .36f, end: .46f);
        float leftStamp = Peak(t, start: .55f, top: .8f, end: .9f);
        float rightLift = rightStamp + jump;
        float leftLift = leftStamp + jump;
        float stamps = rightStamp + leftStamp;
        float thud = ImpactPulse(t - RightThudTime) + ImpactPulse(t - LeftThudTime) + 1.8f * ImpactPulse(t - LandingTime);

        pose.Squash(Root, .16f * thud - .08f * jump);
        pose.Move(Root, y: .6f * jump);
        pose.Rotate(Hips, z: 14 * (rightStamp - leftStamp));
        pose.Rotate(Body, x: 9 * anger);

        pose.Rotate(LegRight, x: -50 * rightLift, z: 26 * rightLift);
        pose.Rotate(LegLeft, x: -50 * leftLift, z: -26 * leftLift);
        pose.RotatePair(Arms, x: 14 * anger, z: 10 * anger + 46 * stamps + 80 * jump);
        pose.RotatePair(Elbows, x: -60 * (stamps + jump));

        pose.Rotate(Head, x: 12 * thud - 6 * anger);
        pose.Face = t switch { < JumpTime => Face.Grumpy, < 1.75f => Face.Angry, _ => Face.Embarrassed };
    });
}
