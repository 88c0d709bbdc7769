using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;
using static Toybox.Toys.Motion.HoldingArms;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for throwing and catching a ball.</summary>
public static class BallClips
{
    /// <summary>Time in <see cref="Throwing"/> at which the hands release the ball, in seconds.</summary>
    const float ReleaseTime = .8f;

    /// <summary>Time in <see cref="Catching"/> at which the ball hits the chest, in seconds.</summary>
    const float CatchTime = .34f;

    /// <summary>Animation of a person winding up and throwing an object with both hands.</summary>
    public static readonly Clip Throwing = Clip.Once("Throwing", seconds: 1.6f, (pose, t) =>
    {
        const float WindUpTime = .2f, SwingTime = .68f;
        float crouch = Peak(t, start: 0, top: WindUpTime, end: .42f);
        float windUp = InterpolateKeys(t, (WindUpTime, 0), (.55f, 1), (SwingTime, 1.08f), (.84f, 0));
        float followThrough = InterpolateKeys(t, (SwingTime, 0), (.88f, 1.1f), (1.1f, .9f), (1.4f, -.1f), (1.6f, 0));
        float hold = Fall(t, ReleaseTime, 1);
        float armSwing = ArmPitch * hold + 24 * crouch - 22 * windUp - 92 * followThrough * (1 - hold / 2);

        pose.Squash(Root, .16f * crouch - .08f * windUp + .1f * ImpactPulse(t - 1.32f));
        pose.Rotate(Root, x: -9 * windUp + 17 * followThrough);
        pose.Rotate(Body, x: 14 * crouch - 26 * windUp + 18 * followThrough);

        pose.Rotate(LegLeft, x: -44 * windUp - 14 * followThrough);
        pose.Rotate(LegRight, x: 52 * followThrough);
        pose.RotatePair(Arms, x: armSwing, y: ArmYaw * hold, z: 14 * followThrough);
        pose.RotatePair(Elbows, x: ElbowPitch * hold * (1 - followThrough), y: ElbowYaw * hold);

        pose.Rotate(Head, x: 12 * windUp - 26 * followThrough);
        pose.Face = t switch { < .75f => Face.Mischievous, < 1.5f => Face.Excited, _ => null };
    }) with { Events = [(ReleaseTime + .01f, HandClips.Release)] };

    /// <summary>Looped animation of a person waiting to catch an object, with open arms, shuffling from side to side.</summary>
    public static readonly Clip AwaitingCatch = Clip.Loop("AwaitingCatch", seconds: 1, (pose, t) =>
    {
        float shuffle = SineWave(t, 1);
        float step = SineWave(t, 3);

        pose.Move(Root, x: .16f * shuffle, y: .04f * MathF.Abs(step));
        pose.Squash(Root, .08f);
        pose.Rotate(Body, x: -7, z: -7 * SineWave(t, 1, phase: .15f));

        pose.SwingPair(Legs, x: -14 * step, z: 11);
        pose.RotatePair(Arms, x: -84, y: 20 + 6 * step);
        pose.RotatePair(Elbows, x: -20);

        pose.Rotate(Head, x: -18, z: 6 * shuffle);
        pose.Face = Face.Surprised;
    });

    /// <summary>Animation of a person catching an object and being knocked back onto their heels.</summary>
    public static readonly Clip Catching = Clip.Once("Catching", seconds: 1.2f, (pose, t) =>
    {
        const float HugStart = .26f, HugEnd = .38f;
        float armsOpen = InterpolateKeys(t, (0, 0), (.16f, 1.08f), (HugStart, 1), (HugEnd, 0));
        float hug = RiseWithOvershoot(t, HugStart, overshoot: (HugEnd, 1.1f), end: .5f);
        float recoil = InterpolateKeys(t, (.33f, 0), (.48f, 1), (.72f, -.25f), (.92f, .08f), (1.2f, 0));

        pose.Squash(Root, -.09f * armsOpen + .2f * ImpactPulse(t - CatchTime));
        pose.Move(Root, y: .2f * Arc(t, .08f, .36f), z: -.2f * recoil);
        pose.Rotate(Root, x: -17 * recoil);

        pose.Rotate(LegRight, x: -44 * MathF.Max(0, recoil));
        pose.RotatePair(Arms, x: -84 * armsOpen + ArmPitch * hug, y: 44 * armsOpen + ArmYaw * hug);
        pose.RotatePair(Elbows, x: ElbowPitch * hug, y: ElbowYaw * hug);

        pose.Rotate(Head, x: -16 * armsOpen + 20 * recoil);
        pose.Face = t < .6f ? Face.Surprised : Face.Excited;
    }) with { Events = [(CatchTime + .01f, HandClips.Grab)] };
}
