using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

/// <summary>Animation clips for the moods of animals.</summary>
public static class AnimalMoodClips
{
    /// <summary>Animation of a tickled animal giggling and squirming, with its eyes closed and its legs kicking.</summary>
    public static readonly Clip Giggling = Clip.Once("Giggling", seconds: 1.3f, (pose, t) =>
    {
        float crouch = Peak(t, start: 0, top: .07f, end: .2f);
        float laughter = Plateau(t, start: .05f, full: .2f, fade: .95f, end: 1.3f);
        float roll = SineWave(t, 3) * laughter;
        float shake = SineWave(t, 8) * laughter;

        pose.Squash(Root, .22f * crouch + .05f * shake);
        pose.Move(Root, y: .16f * MathF.Abs(roll));
        pose.Rotate(Hips, y: 10 * roll, z: 17 * roll);

        pose.RaiseInTurn(Forelegs, roll, x: -44, z: 20);
        pose.RotatePair(Arms, z: 44 * laughter + 26 * shake);

        pose.Rotate(Head, x: -18 * laughter, z: -16 * SineWave(t, 3, phase: -.1f) * laughter);
        pose.Rotate(Jaw, x: 20 * laughter + 8 * shake);
        pose.RotatePair(Ears, z: 24 * MathF.Abs(roll));
        pose.CloseEyes(laughter);
        pose.WagTail(t, angle: 28 * laughter, frequency: 4);
    });

    /// <summary>Animation of a startled animal jumping up with its legs spread, then looking around.</summary>
    public static readonly Clip Startled = Clip.Once("Startled", seconds: 1.3f, (pose, t) =>
    {
        const float TakeOffTime = .05f, LandingTime = .55f;
        float crouch = Peak(t, start: 0, top: TakeOffTime, end: .12f);
        float jump = InterpolateKeys(t, (TakeOffTime, 0), (.2f, 1), (.4f, .92f), (LandingTime + .01f, 0));
        float glanceAngle = InterpolateKeys(t, (.62f, 0), (.74f, 32), (.86f, 32), (.98f, -32), (1.1f, -32), (1.3f, 0));
        float wideEyes = Plateau(t, start: 0, full: .1f, fade: .95f, end: 1.3f);

        pose.Squash(Root, .2f * crouch - .16f * jump + .28f * ImpactPulse(t - LandingTime));
        pose.Move(Root, y: .85f * jump, x: .03f * SineWave(t, 12) * jump);

        pose.RotatePair(Forelegs, x: -46 * jump, z: 34 * jump);
        pose.RotatePair(Hindlegs, x: 46 * jump, z: 34 * jump);
        pose.RotatePair(Legs, z: 40 * jump);
        pose.RotatePair(Arms, z: (90 + 20 * SineWave(t, 8)) * jump);

        pose.RotatePair(Ears, z: 50 * jump);
        pose.Rotate(Head, x: -12 * jump, y: glanceAngle);
        pose.Rotate(Jaw, x: 28 * jump);
        pose.WidenEyes(.45f * wideEyes);
        pose.Rotate(Tail, x: 50 * jump);
    });

    /// <summary>Animation of a sad animal. Its head, ears and tail droop, and it looks up with big eyes.</summary>
    public static readonly Clip Moping = Clip.Once("Moping", seconds: 2.2f, (pose, t) =>
    {
        float droop = Gesture(t, windUp: (.25f, -.3f), overshoot: (.65f, 1.1f), full: .8f, fade: 1.8f, end: 2.2f);
        float sob = Arc(t, 1.2f, 1.4f) + Arc(t, 1.45f, 1.65f);
        float plead = Plateau(t, start: .9f, full: 1.15f, fade: 1.8f, end: 2.1f);

        pose.Squash(Root, .14f * droop - .05f * sob);
        pose.RotatePair(Forelegs, z: 12 * droop);
        pose.Rotate(Neck, x: 30 * droop);
        pose.Rotate(Head, x: 8 * droop - 34 * plead, z: 16 * plead);
        pose.RotatePair(Ears, z: -30 * droop);
        pose.WidenEyes(.3f * plead);
        pose.Rotate(Tail, x: -50 * droop);
    });

    /// <summary>Animation of a happy animal wagging its tail and swinging its whole body.</summary>
    public static readonly Clip Wagging = Clip.Once("Wagging", seconds: 1.4f, (pose, t) =>
    {
        float joy = Gesture(t, windUp: (.08f, -.15f), overshoot: (.26f, 1.08f), full: .36f, fade: 1.1f, end: 1.4f);
        float wag = SineWave(t, 4) * joy;

        pose.Rotate(Hips, x: 12 * joy, y: 16 * wag);
        pose.Move(Hips, y: -.08f * joy);

        pose.RotatePair(Forelegs, x: -42 * joy);
        pose.RotatePair(Hindlegs, x: -12 * joy);

        pose.Rotate(Head, x: -20 * joy, y: -16 * wag);
        pose.Rotate(Jaw, x: 16 * joy);
        pose.Rotate(Tail, x: 20 * joy);
        pose.WagTail(t, angle: 42 * joy, frequency: 4);
    });

    /// <summary>Animation of an animal yawning and stretching its forelegs, then smacking its lips.</summary>
    public static readonly Clip Yawning = Clip.Once("Yawning", seconds: 2.2f, (pose, t) =>
    {
        float yawn = InterpolateKeys(t, (0, 0), (.2f, -.15f), (.7f, 1), (1.25f, 1.12f), (1.5f, -.1f), (1.7f, 0));
        float stretch = MathF.Max(0, yawn);
        float lipSmack = Arc(t, 1.65f, 1.85f) + Arc(t, 1.9f, 2.1f);
        float closedEyes = InterpolateKeys(t, (.25f, 0), (.5f, 1), (1.5f, 1), (1.75f, .5f), (2.2f, 0));

        pose.Rotate(Hips, x: 14 * yawn);
        pose.Move(Hips, y: -.1f * stretch, z: -.1f * yawn);

        pose.RotatePair(Forelegs, x: -56 * stretch);
        pose.RotatePair(Hindlegs, x: -14 * yawn);
        pose.RotatePair(Arms, z: 76 * stretch);

        pose.Rotate(Neck, x: -18 * yawn);
        pose.Rotate(Head, x: -42 * yawn, z: 9 * SineWave(t, 5) * Peak(t, start: 1.55f, top: 1.7f, end: 2.1f));
        pose.Squash(Head, -.12f * yawn);
        pose.Rotate(Jaw, x: 48 * stretch + 12 * lipSmack);
        pose.CloseEyes(closedEyes);
        pose.Rotate(Tail, x: 30 * yawn);
    });

    /// <summary>Additive animation of a drowsy animal with half-closed eyes and a nodding head.</summary>
    public static readonly Clip Drowsy = Clip.Loop("Drowsy", seconds: 3, (pose, t) =>
    {
        float nod = InterpolateKeys(t, (0, 0), (2.2f, 1), (2.4f, -.3f), (3, 0));
        pose.Rotate(Head, x: 6 + 13 * nod);
        pose.RotatePair(Ears, z: -14);
        pose.CloseEyes(.45f + .4f * nod);
    });
}
