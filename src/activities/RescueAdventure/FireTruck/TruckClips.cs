using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.RescueAdventure;

using static Joint;
using static JointPair;

/// <summary>Animation clips for the crew of the fire engine and the police bike.</summary>
static class TruckClips
{
    /// <summary>
    /// Animation clip of a fireman who turns to the player and waves with his left hand, because he holds the nozzle in his right hand.
    /// </summary>
    public static readonly Clip WavingAside = Clip.Once("Waving-Aside", seconds: 1.6f, static (pose, t) =>
    {
        WavingClips.WavingLeft.Apply(pose, t);
        pose.Rotate(Root, y: 80 * Plateau(t, 0, .25f, 1.3f, 1.6f));
    });

    /// <summary>Animation clip of a fireman who leans back with outstretched arms when the fire engine accelerates.</summary>
    public static readonly Clip PressedBack = Clip.Once("PressedBack", seconds: 1.2f, static (pose, t) =>
    {
        float back = InterpolateKeys(t, (0, 0), (.16f, 1), (.5f, .7f), (.8f, -.25f), (1.2f, 0));
        pose.Rotate(Root, x: -13 * back);
        pose.RotatePair(Arms, x: -46 * back, z: 34 * MathF.Abs(back));
        pose.Rotate(LegRight, x: -26 * back);
        pose.Rotate(Head, x: 10 * back);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Animation clip of a fireman who is thrown forward with outstretched arms when the fire engine brakes.</summary>
    public static readonly Clip ThrownForward = Clip.Once("ThrownForward", seconds: 1.2f, static (pose, t) =>
    {
        float ahead = InterpolateKeys(t, (0, 0), (.16f, 1), (.45f, .8f), (.8f, -.3f), (1.2f, 0));
        pose.Rotate(Root, x: 16 * ahead);
        pose.RotatePair(Arms, x: 50 * ahead, z: 40 * MathF.Abs(ahead));
        pose.Rotate(LegLeft, x: 30 * ahead);
        pose.Rotate(Head, x: -12 * ahead);
        pose.Face = t < .8f ? Face.Surprised : null;
    });

    /// <summary>Animation clip of a short wheelie on the police bike.</summary>
    public static readonly Clip Wheelie = Clip.Once("Wheelie", seconds: 1.5f, static (pose, t) =>
    {
        const float LandingTime = 1.3f;
        float up = InterpolateKeys(t, (0, 0), (.14f, -.08f), (.45f, 1.08f), (.6f, 1), (1, 1), (LandingTime, 0));
        pose.Rotate(Root, x: -34 * up);
        pose.Move(Root, y: .35f * up);
        pose.Squash(Body, .1f * ImpactPulse(t - LandingTime));
    });
}
