using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>Animation clips used only in the camping play set.</summary>
static class CamperClips
{
    const float KickSeconds = 1.2f;
    const float StrokeSeconds = 1.8f;
    const float KissSeconds = 1.6f;

    /// <summary>Clip of a character kicking a ball. The foot hits the ball after 0.5 seconds.</summary>
    public static readonly Clip Kicking = Clip.Once("Kicking", KickSeconds, (pose, t) =>
    {
        const float WindUpTime = .34f;
        const float HitTime = .5f;
        float swing = InterpolateKeys(t, (0, 0), (WindUpTime, -.7f), (.52f, 1), (.72f, .9f), (1, -.08f), (KickSeconds, 0));
        float hop = Arc(t, .42f, .85f);
        SwingLeg(pose, swing);
        BalanceWithArms(pose, swing);
        pose.Move(Root, y: .25f * hop, z: .35f * swing);
        pose.Rotate(Root, x: -18 * swing);
        pose.Rotate(Head, x: 16 * swing);
        pose.Face = t < HitTime ? Face.Mischievous : Face.Excited;
    });

    /// <summary>
    /// Clip of a character napping on a seat. It leans back to keep its hat off its face, and tilts farther with each breath.
    /// </summary>
    public static readonly Clip Napping = Clip.Loop("Napping", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .25f);
        FigureClips.Sit(pose, t: 0);
        pose.Rotate(Joint.Body, x: -9 - 3 * breath, z: 4);
        pose.Squash(Joint.Body, .05f * breath);
        pose.Rotate(Head, x: -12 - 5 * breath, z: 12);
        pose.RotatePair(Legs, x: -8 * breath, z: 8);
        pose.Face = Face.Sleeping;
    });

    /// <summary>Clip of a seated character paddling. The paddle is attached to the body, whose movement makes the stroke.</summary>
    public static readonly Clip Paddling = Clip.Loop("Paddling", StrokeSeconds, (pose, t) =>
    {
        float stroke = SineWave(t, 1 / StrokeSeconds);
        float dip = SineWave(t, 1 / StrokeSeconds, phase: .25f);
        FigureClips.Sit(pose, t: 0);
        FigureClips.Embrace(pose, 6 * stroke);
        pose.Rotate(Joint.Body, x: 4 + 7 * stroke, y: -16 * stroke, z: 6 * dip);
        pose.Rotate(Head, x: -5 * stroke, y: 14 * stroke, z: -4 * dip);
    }) with { LeavesHeadFree = true };

    public static readonly Clip Bumping = Clip.Loop("Bumping", seconds: .8f, (pose, t) =>
    {
        float shake = SineWave(t, 2.5f);
        float jolt = MathF.Abs(shake);
        FigureClips.Sit(pose, t: 0);
        pose.Move(Root, y: .3f * jolt);
        pose.Squash(Joint.Body, .1f - .18f * jolt);
        pose.RotatePair(Arms, z: 95 + 25 * shake);
        pose.Rotate(Head, z: 12 * SineWave(t, 1.25f));
    });

    /// <summary>Clip of a swimmer spinning in the rapids.</summary>
    public static readonly Clip Whirling = Clip.Loop("Whirling", seconds: 1, (pose, t) =>
    {
        pose.Rotate(Root, y: 360 * t, z: 8 * SineWave(t, 2));
        pose.Move(Hips, y: -.5f + .15f * SineWave(t, 3));
        pose.RotatePair(Arms, z: 110 + 20 * SineWave(t, 4));
    });

    /// <summary>Clip of an animal kissing another one, with its neck stretched forward and its tail wagging.</summary>
    public static readonly Clip Kissing = Clip.Once("Kissing", KissSeconds, (pose, t) =>
    {
        const float TouchTime = .4f;
        const float ReleaseTime = 1.1f;
        float reach = InterpolateKeys(t, (0, 0), (.15f, -.3f), (TouchTime, 1), (ReleaseTime, 1), (KissSeconds, 0));
        pose.Move(Root, z: .3f * reach);
        pose.Rotate(Root, x: 7 * reach);
        pose.Rotate(Head, x: -10 * reach, z: 12 * reach);
        pose.Rotate(Tail, y: 35 * SineWave(t, 5) * reach);
        CloseEyes(pose, MathF.Max(reach, 0));
    });

    static void SwingLeg(Pose pose, float swing)
    {
        pose.Rotate(LegRight, x: -88 * swing);
        pose.ReachOut(LegRight, MathF.Max(swing, 0));
    }

    static void BalanceWithArms(Pose pose, float swing)
    {
        float spread = MathF.Abs(swing);
        pose.Rotate(ArmLeft, x: -70 * swing, z: -30 * spread);
        pose.Rotate(ArmRight, x: 50 * swing, z: 30 * spread);
    }

    static void CloseEyes(Pose pose, float amount)
    {
        pose.Squash(EyeLeft, .8f * amount);
        pose.Squash(EyeRight, .8f * amount);
    }
}
