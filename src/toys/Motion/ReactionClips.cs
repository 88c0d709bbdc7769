using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for the reactions of figures, such as laughter, celebration and fright.</summary>
public static class ReactionClips
{
    public static readonly Clip Laughing = Clip.Once("Laughing", seconds: 1.9f, (pose, t) =>
    {
        float laughter = InterpolateKeys(t, (0, 0), (.2f, 1), (1.4f, .9f), (1.9f, 0));
        float shake = SineWave(t, 5) * laughter;
        float bow = InterpolateKeys(t, (0, 0), (.22f, -13), (.75f, -8), (1.05f, 15), (1.45f, 8), (1.9f, 0));

        pose.Move(Hips, y: .02f * MathF.Abs(shake));
        pose.Rotate(Body, x: bow);
        pose.Squash(Body, .045f * shake);
        pose.RotatePair(Arms, x: -38 * laughter, y: -22 * laughter, z: -4 * laughter + 3 * shake);
        pose.RotatePair(Elbows, x: -62 * laughter, y: -30 * laughter);
        pose.Rotate(Head, x: bow * .8f + 3 * shake, z: 5 * SineWave(t, 1.1f) * laughter);
        pose.Face = t switch { > 1.7f => null, < 1 => Face.Laughing, _ => Face.Laughing2 };
    });

    public static readonly Clip Celebrating = Clip.Once("Celebrating", seconds: 1.9f, (pose, t) =>
    {
        const float FirstLandingTime = .72f, SecondLandingTime = 1.28f;
        float crouch = Peak(t, start: 0, top: .16f, end: .26f);
        float firstHop = Arc(t, .24f, FirstLandingTime);
        float secondHop = Arc(t, .90f, SecondLandingTime);
        float armLift = Gesture(t, windUp: (.16f, -.22f), overshoot: (.34f, 1.06f), full: .5f, fade: 1.5f, end: 1.9f);
        float pump = SineWave(t, 2.6f) * Plateau(t, start: .5f, full: .6f, fade: 1.4f, end: 1.6f);
        float firstLanding = DampedOscillation(t - FirstLandingTime, frequency: 3, damping: 9);
        float secondLanding = DampedOscillation(t - SecondLandingTime, frequency: 3, damping: 9);

        pose.Squash(Root, .22f * crouch + .17f * firstLanding + .10f * secondLanding - .07f * firstHop);
        pose.Move(Root, y: .85f * firstHop + .45f * secondHop);
        pose.Rotate(Body, x: 10 * crouch - 5 * armLift, z: 5 * pump);

        pose.RotatePair(Legs, z: 16 * firstHop + 10 * secondHop);
        pose.RotatePair(Arms, x: -12 * armLift, z: 108 * armLift + 10 * pump);
        pose.RotatePair(Elbows, z: 10 * armLift - 16 * pump);

        pose.Rotate(Head, x: 8 * crouch - 10 * armLift, z: -6 * pump);
        pose.Face = t is > .16f and < 1.75f ? Face.Excited : null;
    });

    public static readonly Clip Freaking = Clip.Once("Freaking", seconds: 1.6f, (pose, t) =>
    {
        float panic = Plateau(t, start: 0, full: .15f, fade: 1.3f, end: 1.6f);
        float flail = SineWave(t, 4) * panic;
        float shake = SineWave(t, 5) * panic;

        pose.Move(Hips, y: .06f * MathF.Abs(flail));
        pose.Rotate(Body, x: -6 * panic, z: 6 * flail);
        pose.Squash(Body, -.06f * panic + .03f * shake);

        pose.RaiseInTurn(Legs, flail, x: -20);
        pose.SwayPair(Arms, x: -30 * panic, spread: 112 * panic, sway: 32 * flail);
        pose.RotatePair(Elbows, z: 18 * flail);

        pose.Rotate(Head, x: -6 * panic, y: 17 * shake);
        pose.Face = t < 1.45f ? Face.Screaming : null;
    });

    /// <summary>Freaking animation for a figure with its hands full: it clutches the object instead of waving its arms.</summary>
    public static readonly Clip FreakingHolding = Freaking.Holding();

    public static readonly Clip Fretting = Clip.Once("Fretting", seconds: 1.9f, (pose, t) =>
    {
        float worry = Plateau(t, start: 0, full: .3f, fade: 1.5f, end: 1.9f);
        float rock = SineWave(t, 1.3f) * worry;

        pose.Rotate(Body, x: 9 * worry, y: 6 * rock, z: 4 * rock);
        pose.Squash(Body, .05f * worry);
        pose.RotatePair(Arms, x: -78 * worry, y: -14 * worry, z: 4 * worry);
        pose.RotatePair(Elbows, x: -70 * worry, y: -8 * worry);
        pose.Rotate(Head, x: 7 * worry, y: 13 * rock, z: 4 * rock);
        pose.Face = t < 1.7f ? Face.ScaredNervous : null;
    });

    public static readonly Clip Farting = Clip.Once("Farting", seconds: 1.4f, (pose, t) =>
    {
        float squat = InterpolateKeys(t, (0, 0), (.35f, 1), (.62f, 1.1f), (.72f, -.25f), (.95f, 0));
        pose.Squash(Root, .20f * squat);
        pose.Rotate(Body, x: 20 * squat);
        pose.RotatePair(Legs, z: 10 * squat);
        pose.RotatePair(Arms, x: -30 * squat, z: 12 * squat);
        pose.Rotate(Head, x: -8 * squat, y: 14 * Plateau(t, start: .8f, full: .95f, fade: 1.2f, end: 1.4f));
        pose.Face = Face.EmbarrassedRed;
    });
}
