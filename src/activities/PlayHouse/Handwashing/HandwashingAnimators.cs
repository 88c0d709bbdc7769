using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.PlayHouse;

/// <summary>
/// Animator controllers for the images of the hand-washing game. The images follow the joints of a pose (<see cref="AnimatedRect"/>).
/// </summary>
static class HandwashingAnimators
{
    /// <summary>Joint for images that are animated as a whole.</summary>
    public const Joint RootJoint = Joint.Lid;

    // Durations of the clips whose movements span the whole clip, in seconds.
    const float WaveSeconds = 1.3f;
    const float CheerSeconds = 1.6f;
    const float ShrugSeconds = 1.2f;
    const float ClapSeconds = .8f;
    const float SqueezeSeconds = 2.3f;

    static readonly Clip resting = Clip.Loop("Resting", seconds: 1, static (_, _) => { });
    static readonly Clip hidden = Clip.Loop("Gone", seconds: 1, static (pose, _) => SetSize(pose, size: 0));

    static readonly Clip waving = Clip.Once("Wave", WaveSeconds, static (pose, t) =>
    {
        float amount = Arc(t, 0, WaveSeconds);
        pose.Move(Joint.HandRight, x: 90 * amount, y: 110 * amount);
        pose.Rotate(Joint.HandRight, z: 20 * SineWave(t, 3) * amount);
    });

    static readonly Clip cheering = Clip.Once("Cheer", CheerSeconds, static (pose, t) =>
    {
        float raise = 130 * Arc(t, 0, CheerSeconds);
        float shake = SineWave(t, 2.5f);
        MoveBothHands(pose, apart: raise, up: raise + 30 * shake, inwards: 14 * shake);
    });

    static readonly Clip shrugging = Clip.Once("Shrug", ShrugSeconds, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.25f, 1), (.9f, 1), (ShrugSeconds, 0));
        MoveBothHands(pose, apart: 110 * amount, up: 50 * amount, inwards: -24 * amount);
    });

    static readonly Clip clapping = Clip.Once("Splash1", ClapSeconds, static (pose, t) =>
    {
        float lift = Arc(t, 0, ClapSeconds);
        MoveBothHands(pose, apart: -70 * MathF.Abs(SineWave(t, 1.875f)), up: 20 * lift, inwards: 10 * lift);
    });

    static readonly Clip paddling = Clip.Once("Splash2", seconds: .8f, static (pose, t) =>
        MoveBothHands(pose, apart: 0, up: 50 * SineWave(t, 2.5f), inwards: 12 * SineWave(t, 3.75f)));

    static readonly Clip away = Clip.Loop("Away", seconds: 1, static (pose, _) => MoveBothHands(pose, apart: 0, up: -1200, inwards: 0));
    static readonly Clip rubbing = Clip.Loop("Rubbing", seconds: 1, static (pose, t) => Scrub(pose, t, frequency: 3, distance: 70));
    static readonly Clip washing = Clip.Loop("Washing", seconds: 1, static (pose, t) => Scrub(pose, t, frequency: 1, distance: 40));

    static readonly Clip idling = Clip.Loop("Idle", seconds: 3, static (pose, t) =>
    {
        const float Frequency = 1 / 3f;
        MoveBothHands(pose, apart: 0, up: 10 * SineWave(t, Frequency), inwards: 2 * SineWave(t, Frequency, phase: .2f));
    });

    static readonly Clip streaming =
        Clip.Loop("Running", seconds: .5f, static (pose, t) => pose.Scale(RootJoint, 1 + .1f * SineWave(t, 6), 1, 1));

    static readonly Clip handleTurning = Clip.Loop("Fill", seconds: 1, static (pose, t) => pose.Rotate(RootJoint, z: -90 * t));

    static readonly Clip squeezing = Clip.Once("Squeeze", SqueezeSeconds, static (pose, t) =>
    {
        float pressure = InterpolateKeys(t, (.3f, 0), (.5f, 1), (2.1f, 1), (SqueezeSeconds, 0));
        // The bottle drips over the left hand, and then over the right hand.
        float x = InterpolateKeys(t, (0, 0), (.45f, -225), (.95f, -150), (1.08f, 150), (1.7f, 225), (SqueezeSeconds, 0));
        pose.Move(RootJoint, x: x);
        pose.Squash(RootJoint, .07f * SineWave(t, 4) * pressure);
    });

    static readonly Clip squeaking = Clip.Once("Squeak", seconds: .7f, static (pose, t) =>
    {
        pose.Move(RootJoint, y: 90 * Arc(t, .08f, .45f));
        pose.Squash(RootJoint, .25f * DampedOscillation(t));
    });

    static readonly Clip starAppearing = Clip.Once("StarStart", seconds: 2.4f, static (pose, t) =>
    {
        SetSize(pose, EaseOutBack(t, duration: .5f));
        pose.Rotate(RootJoint, z: 40 * DampedOscillation(t, frequency: 1.2f, damping: 2));
    });

    static readonly Clip starDisappearing =
        Clip.Once("StarEnd", seconds: .6f, static (pose, t) => SetSize(pose, InterpolateKeys(t, (0, 1), (.12f, 1.15f), (.45f, 0))));

    public static readonly AnimatorController Hands = CreateController("Hands",
        WhenTriggered("Wave", waving),
        WhenTriggered("Cheer", cheering),
        WhenTriggered("Shrug", shrugging),
        WhenTriggered("Splash1", clapping),
        WhenTriggered("Splash2", paddling),
        While("!Enabled", away) with { BlendSeconds = 0 },
        While("Rubbing", rubbing),
        While("Washing", washing),
        Else(idling) with { BlendSeconds = .4f });

    public static readonly AnimatorController Stream = CreateController("Stream",
        While("Running", streaming) with { BlendSeconds = .25f },
        Else(hidden));

    /// <summary>Animator controller for the water tap's handle in the hand-washing game, which turns while the water is running.</summary>
    public static readonly AnimatorController Handle = CreateController("Handle",
        While("Fill", handleTurning),
        Else(resting));

    /// <summary>
    /// Animator controller for the soap bottle, which moves to the left hand, to the right hand and back while it is squeezed.
    /// </summary>
    public static readonly AnimatorController Bottle = CreateController("Bottle",
        WhenTriggered("Squeeze", squeezing),
        Else(resting));

    public static readonly AnimatorController Duck = CreateController("Duck",
        WhenTriggered("Squeak", squeaking) with { BlendSeconds = 0 },
        Else(resting));

    public static readonly AnimatorController Star = CreateController("Star",
        WhenTriggered("StarStart", starAppearing) with { BlendSeconds = 0 },
        WhenTriggered("StarEnd", starDisappearing),
        Else(hidden) with { BlendSeconds = 0 });

    static AnimatorController CreateController(string name, params AnimatorState[] states) =>
        new AnimatorController(name, new AnimatorLayer("All")).With(name, states);

    /// <summary>Scales the image. Limited to at least 0.001, because a scale of 0 cannot be inverted.</summary>
    static void SetSize(Pose pose, float size)
    {
        float scale = MathF.Max(size, .001f);
        pose.Scale(RootJoint, scale, scale, 1);
    }

    /// <summary>Moves the hands in opposite directions, to rub them against each other.</summary>
    static void Scrub(Pose pose, float t, float frequency, float distance)
    {
        float offset = distance * SineWave(t, frequency);
        MoveBothHands(pose, apart: -85 + .3f * distance * SineWave(t, frequency, phase: .25f), up: 0, inwards: 16);
        pose.Move(Joint.HandLeft, y: offset);
        pose.Move(Joint.HandRight, y: -offset);
    }

    /// <summary>Moves both hands symmetrically.</summary>
    /// <param name="apart">Distance by which each hand moves outwards, in canvas units.</param>
    /// <param name="up">Distance by which each hand moves up, in canvas units.</param>
    /// <param name="inwards">Angle by which the fingers turn towards each other, in degrees.</param>
    static void MoveBothHands(Pose pose, float apart, float up, float inwards)
    {
        pose.Move(Joint.HandLeft, x: -apart, y: up);
        pose.Move(Joint.HandRight, x: apart, y: up);
        pose.Rotate(Joint.HandLeft, z: -inwards);
        pose.Rotate(Joint.HandRight, z: inwards);
    }
}
