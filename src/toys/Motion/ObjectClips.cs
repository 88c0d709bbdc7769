using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animation clips for objects. Lids, doors and jaws open on their own joints. Objects without joints move as a whole.</summary>
public static class ObjectClips
{
    /// <summary>Duration of <see cref="Bobbing"/>, in seconds.</summary>
    const float BobSeconds = .6f;

    /// <summary>Scale at which an object is too small to see. Not 0, because a scale of 0 cannot be inverted.</summary>
    const float InvisibleScale = .001f;

    public static readonly Clip Resting = Clip.Loop("Idle", seconds: 1, (_, _) => { });

    public static readonly Clip Open = Clip.Once("Open", seconds: .7f, (pose, t) =>
    {
        float opening = InterpolateKeys(t, (0, 0), (.09f, -.06f), (.34f, 1.12f), (.5f, .96f), (.7f, 1));
        float rattle = DampedOscillation(t - .3f, frequency: 3, damping: 8);
        OpenLid(pose, opening, rattle);
    });

    public static readonly Clip Opened = Clip.Loop("Opened", seconds: 1, (pose, _) => OpenLid(pose, opening: 1, rattle: 0));

    public static readonly Clip Close = Clip.Once("Close", seconds: .65f, (pose, t) =>
    {
        float opening = InterpolateKeys(t, (0, 1), (.08f, 1.05f), (.28f, 0), (.36f, .08f), (.44f, 0));
        float rattle = DampedOscillation(t - .27f, frequency: 3.4f, damping: 9);
        OpenLid(pose, opening, rattle);
    });

    /// <summary>Default tap animation of an object: a wobble.</summary>
    public static readonly Clip Wobble = Clip.Once("Wobble", seconds: .9f, (pose, t) =>
    {
        const float Frequency = 3.4f, StartSeconds = .05f;
        float swing = MathF.Sin(t * Frequency * MathF.Tau) * MathF.Exp(-t * 4.6f);
        float start = MathF.Min(1, t / StartSeconds);
        pose.Rotate(Body, z: 15 * swing, x: 4 * swing);
        pose.Squash(Body, .12f * DampedOscillation(t, Frequency, damping: 7) * start);
    });

    public static readonly Clip Shake = Clip.Once("Shake", seconds: .6f, (pose, t) =>
    {
        float amount = Peak(t, start: 0, top: .08f, end: .6f);
        pose.Rotate(Body, y: 4 * SineWave(t, 5) * amount, z: 9 * SineWave(t, 9) * amount);
    });

    /// <summary>Animation of an object pulsing twice to attract the player's attention.</summary>
    public static readonly Clip Pulse = Clip.Once("Pulse", seconds: .8f, (pose, t) =>
        SetScale(pose, 1 + .14f * Arc(t, 0, .3f) + .09f * Arc(t, .34f, .62f) - .03f * Arc(t, .62f, .8f)));

    public static readonly Clip Pulsing =
        Clip.Loop("Pulsing", seconds: 1.2f, (pose, t) => SetScale(pose, 1 + .10f * Arc(t, 0, .34f) + .07f * Arc(t, .4f, .72f)));

    /// <summary>Animation of an object bouncing about while it is in use, such as a music box playing.</summary>
    public static readonly Clip Play = Clip.Once("Play", seconds: 1.2f, (pose, t) =>
    {
        const float LandingTime = .5f;
        float crouch = Peak(t, start: 0, top: .1f, end: .18f);
        float jump = Arc(t, .16f, LandingTime) + .4f * Arc(t, .56f, .8f);

        pose.Squash(Body, .20f * crouch - .07f * jump + .16f * DampedOscillation(t - LandingTime, frequency: 3, damping: 8));
        pose.Move(Body, y: .45f * jump);
        pose.Rotate(Body, z: 10 * SineWave(t, 2.5f) * Peak(t, start: .15f, top: .3f, end: 1.1f));
        pose.Rotate(Lid, x: -50 * Arc(t, .16f, .56f));
    });

    public static readonly Clip Bounce = Clip.Once("Bounce", seconds: .9f, (pose, t) =>
    {
        const float LandingTime = .42f;
        float crouch = Peak(t, start: 0, top: .06f, end: .12f);
        float jump = Arc(t, .1f, LandingTime) + .35f * Arc(t, .46f, .68f);

        pose.Squash(Body, .18f * crouch - .07f * jump + .15f * DampedOscillation(t - LandingTime, frequency: 3.4f, damping: 9));
        pose.Move(Body, y: .5f * jump);
    });

    public static readonly Clip Bobbing = Clip.Loop("Bobbing", BobSeconds, (pose, t) =>
    {
        pose.Squash(Body, .05f * SineWave(t, 2 / BobSeconds));
        pose.Rotate(Body, z: 5 * SineWave(t, 1 / BobSeconds));
    });

    public static readonly Clip Spin = Clip.Once("Spin", seconds: 1.1f, (pose, t) =>
    {
        float crouch = Peak(t, start: 0, top: .12f, end: .2f);
        float angle = InterpolateKeys(t, (0, 0), (.14f, -24), (.8f, 374), (1, 357), (1.1f, 360));
        pose.Rotate(Body, y: angle);
        pose.Squash(Body, .08f * crouch - .05f * Arc(t, .2f, .8f));
    });

    public static readonly Clip Spinning = Clip.Loop("Spinning", seconds: 1, (pose, t) => pose.Rotate(Body, y: 360 * t));

    /// <summary>Looped animation of a flat object rotating in its own plane, such as a sun, a wheel or a star.</summary>
    public static readonly Clip Rolling = Clip.Loop("Rolling", seconds: 4, (pose, t) => pose.Rotate(Body, z: -90 * t));

    public static readonly Clip RollOnce = Clip.Once("RollOnce", seconds: 1.2f,
        (pose, t) => pose.Rotate(Body, z: -InterpolateKeys(t, (0, 0), (.14f, -12), (.95f, 190), (1.2f, 180))));

    public static readonly Clip RollFast = Clip.Loop("RollFast", seconds: 1, (pose, t) =>
    {
        pose.Rotate(Body, z: -360 * t);
        SetScale(pose, 1.06f + .03f * SineWave(t, 4));
    });

    /// <summary>Animation of an object popping up: it grows from nothing, with a small bounce.</summary>
    public static readonly Clip Appear = Clip.Once("Appear", seconds: .55f, (pose, t) =>
    {
        SetScale(pose, InterpolateKeys(t, (0, InvisibleScale), (.24f, 1.16f), (.38f, .95f), (.55f, 1)));
        pose.Rotate(Body, z: 9 * DampedOscillation(t - .1f, frequency: 2.4f, damping: 7) * Rise(t, .1f, .2f));
    });

    public static readonly Clip Vanish =
        Clip.Once("Vanish", seconds: .4f, (pose, t) => SetScale(pose, InterpolateKeys(t, (0, 1), (.12f, 1.14f), (.38f, InvisibleScale))));

    public static readonly Clip Gone = Clip.Loop("Gone", seconds: 1, (pose, _) => SetScale(pose, InvisibleScale));

    /// <summary>Animation of a water splash rising, spreading and sinking.</summary>
    public static readonly Clip Splash = Clip.Once("Splash", seconds: .6f, (pose, t) =>
    {
        float height = InterpolateKeys(t, (0, InvisibleScale), (.12f, 1.25f), (.24f, 1), (.6f, InvisibleScale));
        float width = InterpolateKeys(t, (0, .5f), (.14f, .9f), (.6f, 1.45f));

        pose.Scale(Body, width, height, width);
    });

    public static readonly Clip WagTail = Clip.Once("WagTail", seconds: 1, (pose, t) =>
    {
        float amount = Plateau(t, start: 0, full: .12f, fade: .7f, end: 1);
        pose.Rotate(Body, y: -5 * SineWave(t, 4) * amount);
        pose.Rotate(Tail, y: 34 * SineWave(t, 4) * amount);
        pose.Rotate(TailMiddle, y: 34 * SineWave(t, 4, phase: -.15f) * amount);
    });

    /// <summary>Looped animation of an object trembling while squeezed between two fingers.</summary>
    public static readonly Clip Held =
        Clip.Loop("Held", seconds: 1, (pose, t) => pose.Scale(Body, 1.13f + .01f * SineWave(t, 6), .80f - .012f * SineWave(t, 6), 1.08f));

    /// <summary>Animation of an object springing back after being squeezed.</summary>
    public static readonly Clip Released =
        Clip.Once("Released", seconds: .8f, (pose, t) => pose.Squash(Body, .20f * DampedOscillation(t, frequency: 2.8f, damping: 5.5f)));

    /// <summary>Animation of a balloon inflating. The clip's time is the fill level, from 0 to 1.</summary>
    public static readonly Clip Filling = Clip.Once("Filling", seconds: 1, (pose, t) => SetScale(pose, .1f + .9f * t));

    /// <summary>
    /// Animation of a balloon bending in the wind. The clip's time sets the direction, from 0 (one side) through .5 (upright) to 1 (the
    /// other side).
    /// </summary>
    public static readonly Clip Bending = Clip.Once("Bending", seconds: 1, (pose, t) => pose.Rotate(Root, z: 34 * (1 - 2 * t)));

    public static IReadOnlyList<Clip> All => field ??=
    [
        Open, Close, Wobble, Shake, Pulse, Spin, Spinning, Appear, Vanish, Play, Bounce, Splash, WagTail, Held, Released, Pulsing, Bobbing,
    ];

    static void OpenLid(Pose pose, float opening, float rattle)
    {
        pose.Rotate(Jaw, x: -104 * opening);
        pose.Rotate(Lid, x: -104 * opening);
        pose.RotatePair(Doors, y: -96 * opening);
        pose.Squash(Body, .07f * rattle - .03f * opening);
    }

    static void SetScale(Pose pose, float scale) => pose.Scale(Body, scale, scale, scale);
}
