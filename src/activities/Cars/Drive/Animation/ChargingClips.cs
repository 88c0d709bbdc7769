using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;

namespace Mobbi.Cars;

/// <summary>Animation clips of the attendant who charges the car with a plug on a cable.</summary>
static class ChargingClips
{
    public static readonly Clip PluggingIn = Clip.Once("PlugInFuelNozzle", seconds: 1.6f, (pose, t) =>
    {
        const float WindUpTime = .4f;
        const float ClickTime = .7f;
        float push = InterpolateKeys(t, (0, 0), (WindUpTime, -.6f), (.75f, 1.25f), (1, 1), (1.6f, 1));
        HoldPlug(pose, push);
        pose.Squash(Root, .1f * Envelopes.ImpactPulse(t - ClickTime));
        pose.Face = t < ClickTime ? Face.Thoughtful : Face.Happy;
    });

    public static readonly Clip HoldingPlug = Clip.Loop("WaitWithFuelNozzle", seconds: 1, (pose, t) =>
    {
        HoldPlug(pose, push: 1);
        pose.Rotate(Head, z: 7 * SineWave(t, 1));
        pose.Rotate(Joint.Body, z: 3 * SineWave(t, 1, phase: -.1f));
        pose.Squash(Root, .03f * SineWave(t, 2));
        pose.Face = Face.Happy;
    });

    public static readonly Clip Unplugging = Clip.Once("RemoveFuelNozzle", seconds: 1.3f, (pose, t) =>
    {
        float push = InterpolateKeys(t, (0, 1), (.3f, 1.15f), (.5f, -.7f), (.8f, -.4f), (1.3f, 0));
        float recoil = Arc(t, .4f, .9f);
        HoldPlug(pose, push);
        pose.Rotate(Root, x: -12 * recoil);
        pose.Face = Face.Pleased;
    });

    /// <summary>Poses the attendant bending forward, with the charging plug in both hands.</summary>
    /// <param name="push">How far the plug is pushed towards the car: 1 when it is plugged in, negative when pulled back.</param>
    static void HoldPlug(Pose pose, float push)
    {
        pose.Rotate(Joint.Body, x: 13 * push);
        pose.Rotate(Head, x: -9 * push);
        pose.RotatePair(Arms, x: -56 - 18 * push, y: -12);
        pose.RotatePair(Elbows, x: -34 + 26 * push, y: -22);
    }
}
