using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Animation clips and animator controllers of fish and whales. With a weight above 0, layer 1 opens the mouth in proportion to the
/// parameter "openMouth".
/// </summary>
static class FishAnimators
{
    const float MaxJawAngle = 34;

    static readonly Clip hovering = Clip.Loop("Idle", seconds: 3, static (pose, t) =>
    {
        const float Frequency = 1 / 3f;
        pose.Move(Joint.Body, y: .04f * SineWave(t, Frequency));
        pose.Rotate(Hips, x: 2 * SineWave(t, Frequency, phase: .2f));
        pose.RotatePair(ArmRight, z: 16 * SineWave(t, 1));
    });

    static readonly Clip beating = Clip.Loop("Beating", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Tail, y: 26 * SineWave(t, 1));
        pose.Rotate(Joint.Body, y: -4 * SineWave(t, 1, phase: .15f));
    });

    static readonly Clip fluking = Clip.Loop("Fluking", seconds: 1.2f, static (pose, t) =>
    {
        const float Frequency = 1 / 1.2f;
        pose.Rotate(Tail, x: 13 * SineWave(t, Frequency));
        pose.Rotate(TailTip, x: 22 * SineWave(t, Frequency, phase: -.15f));
        pose.Rotate(Joint.Body, x: -2 * SineWave(t, Frequency, phase: .15f));
    });

    static readonly Clip looping = Clip.Once("Loop", seconds: .5f, static (pose, t) =>
    {
        pose.Rotate(Hips, x: -360 * InterpolateKeys(t, (0, 0), (.5f, 1)));
        pose.Move(Root, y: .4f * Arc(t, 0, .5f));
        pose.RotatePair(ArmRight, z: 50 * Arc(t, 0, .5f));
    });

    static readonly Clip knocking = Clip.Once("Knock", seconds: .6f, static (pose, t) =>
    {
        float lunge = InterpolateKeys(t, (0, 0), (.07f, -.4f), (.15f, 1), (.6f, 0));
        pose.Move(Joint.Body, z: .6f * lunge);
        pose.Rotate(Hips, x: 22 * lunge);
        pose.Scale(Joint.Body, 1 + .15f * lunge, 1 + .15f * lunge, 1 - .12f * lunge);
    });

    static readonly Clip surprised = Clip.Once("Suprised", seconds: 1, static (pose, t) =>
    {
        float surprise = InterpolateKeys(t, (0, 0), (.1f, 1), (.6f, .8f), (1, 0));
        float eyeSize = 1 + .7f * surprise;
        pose.Move(Joint.Body, y: .25f * surprise);
        pose.Scale(Joint.Body, 1 + .3f * surprise, 1 + .2f * surprise, 1);
        pose.Scale(EyeLeft, eyeSize, eyeSize, eyeSize);
        pose.Scale(EyeRight, eyeSize, eyeSize, eyeSize);
        pose.RotatePair(ArmRight, z: 60 * surprise);
    });

    static readonly Clip dizzy = Clip.Once("Dizzy", seconds: 2, static (pose, t) =>
    {
        float strength = InterpolateKeys(t, (0, 0), (.3f, 1), (1.5f, 1), (2, 0));
        float spin = 720 * InterpolateKeys(t, (0, 0), (1.2f, 1));
        pose.Rotate(Hips, x: 20 * strength * SineWave(t, 2), y: spin, z: 28 * strength * SineWave(t, 2, phase: .25f));
    });

    // The bubbles of the belch start 0.65 seconds after the trigger.
    static readonly Clip belching = Clip.Once("Belch", seconds: 1.6f, static (pose, t) =>
    {
        float inflation = InterpolateKeys(t, (0, 0), (.4f, 1), (.6f, -.5f), (1.6f, 0));
        float mouthOpening = InterpolateKeys(t, (.35f, 0), (.55f, 1), (1.1f, .8f), (1.5f, 0));
        pose.Scale(Joint.Body, 1 + .14f * inflation, 1 + .14f * inflation, 1 - .05f * inflation);
        pose.Rotate(Hips, x: -9 * mouthOpening + 1.5f * mouthOpening * SineWave(t, 9));
        pose.Rotate(Jaw, x: MaxJawAngle * mouthOpening);
    });

    static readonly Clip eating = Clip.Once("Eating", seconds: 2.8f, static (pose, t) =>
    {
        // The whale snaps the food, chews twice, and opens its mouth again for the belch.
        float mouthOpening = InterpolateKeys(t, (0, 1), (.15f, 0), (.35f, .4f), (.5f, 0), (.7f, .4f), (.85f, 0), (1.5f, 0), (1.75f, .9f),
            (2.2f, .7f), (2.7f, 0));
        pose.Rotate(Jaw, x: MaxJawAngle * mouthOpening);
        pose.Squash(Joint.Body, .08f * Arc(t, .8f, 1.5f));
        pose.Rotate(Hips, x: -8 * Arc(t, 1.5f, 2.7f));
    });

    static readonly Clip surfacing = Clip.Once("Surface", seconds: 1.4f, static (pose, t) => pose.Rotate(Hips, x: -24 * Arc(t, 0, 1.4f)));

    static readonly Clip blowing = Clip.Once("SquirtWater", seconds: 1.6f, static (pose, t) =>
        pose.Squash(Joint.Body, InterpolateKeys(t, (0, 0), (.35f, -.12f), (.55f, .14f), (1.2f, .1f), (1.6f, 0))));

    static readonly Clip chuckling = Clip.Once("Chuckle", seconds: 1.4f, static (pose, t) =>
    {
        float laughter = InterpolateKeys(t, (0, 0), (.2f, 1), (1, 1), (1.4f, 0));
        pose.Rotate(Hips, x: -7 * laughter, z: 10 * laughter * SineWave(t, 2));
        pose.Rotate(Jaw, x: laughter * (15 + 7 * SineWave(t, 5)));
        pose.RotatePair(ArmRight, z: 34 * laughter * SineWave(t, 4));
    });

    static readonly Clip corkscrew =
        Clip.Once("Corkscrew", seconds: 2.2f, static (pose, t) => pose.Rotate(Hips, z: 720 * InterpolateKeys(t, (0, 0), (2.2f, 1))));

    static readonly Clip winking = Clip.Once("Wink", seconds: .65f, static (pose, t) =>
    {
        pose.Rotate(Jaw, x: 18 * Arc(t, 0, .65f));
        pose.RotatePair(ArmRight, z: 50 * Arc(t, 0, .65f));
    });

    static readonly Clip wriggling = Clip.Loop("Excited", seconds: .5f, static (pose, t) =>
    {
        pose.Squash(Joint.Body, .12f * SineWave(t, 4));
        pose.RotatePair(ArmRight, z: 40 * SineWave(t, 4));
    });

    static readonly Clip gaping = Clip.Once("Gaping", seconds: 1, static (pose, t) => pose.Rotate(Jaw, x: 1.2f * MaxJawAngle * t));

    static readonly Clip laden = Clip.Loop("Laden", seconds: 1, static (pose, _) => pose.Scale(Joint.Body, 1.14f, 1, 1));

    public static readonly AnimatorController Fish = CreateController("Fish", beating,
        WhenTriggered("Loop", looping) with { BlendSeconds = 0 }, WhenTriggered("Knock", knocking) with { BlendSeconds = .03f },
        WhenTriggered("Suprised", surprised), WhenTriggered("Dizzy", dizzy), While("Excited", wriggling))
        .With(new AnimatorLayer("Cheeks", While("hasLoad", laden)) { IsAdditive = true }).With(AnimalControllers.Eyelids)
        .WithAliases("SwimSpeed = swimSpeed");

    public static readonly AnimatorController Whale = CreateController("Whale", fluking, WhenTriggered("Belch", belching),
        WhenTriggered("Eating", eating), WhenTriggered("Surface", surfacing), WhenTriggered("SquirtWater", blowing),
        WhenTriggered("Squirt", blowing, name: "Squirt"), WhenTriggered("Happy", chuckling, name: "Happy"),
        WhenTriggered("Chuckle", chuckling), WhenTriggered("Corkscrew", corkscrew), WhenTriggered("Wink", winking))
        .With(new AnimatorLayer("Lids", While("eyesClosed", AnimalClips.EyesShut)) { IsAdditive = true });

    /// <summary>Animation clip of a laughing whale, used for the poses in photos.</summary>
    public static Clip Laughing => chuckling;

    /// <summary>
    /// Creates an animator controller for a fish or whale, with layers for the body, the mouth and the tail. The speed of the tail depends
    /// on the swimming speed.
    /// </summary>
    /// <param name="states">States of the body.</param>
    static AnimatorController CreateController(string name, Clip tail, params AnimatorState[] states)
    {
        var controller = new AnimatorController(name)
        {
            Bools = ["EyesOpen = 1", "Squirting", "KnockBack"],
            Floats = ["swimSpeed = 1", "walkSpeed"],
            Triggers = ["Idle"],
        };
        return controller
            .With(new AnimatorLayer("Whole body", [.. states, Else(hovering)]))
            .With(new AnimatorLayer("Mouth", Else(gaping) with { TimeParameter = "openMouth" }) { Joints = [Jaw], Weight = 0 })
            .With(new AnimatorLayer("Tail", Else(tail) with { SpeedParameter = "swimSpeed" }) { IsAdditive = true });
    }
}
