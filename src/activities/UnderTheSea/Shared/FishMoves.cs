using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Animation clips and animator controllers of fish and whales. With a weight above 0, layer 1 opens the mouth in proportion to the
/// parameter "openMouth".
/// </summary>
static class FishMoves
{
    const float MaxJawAngle = 34;

    static readonly Clip hovering = Clip.Loop("Idle", 3, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .04f * Swing(t, 1 / 3f));
        pose.Turn(Hips, x: 2 * Swing(t, 1 / 3f, .2f));
        pose.TurnBoth(ArmRight, z: 16 * Swing(t, 1));
    });

    static readonly Clip beating = Clip.Loop("Beating", 1, static (pose, t) =>
    {
        pose.Turn(Tail, y: 26 * Swing(t, 1));
        pose.Turn(Joint.Body, y: -4 * Swing(t, 1, .15f));
    });

    static readonly Clip fluking = Clip.Loop("Fluking", 1.2f, static (pose, t) =>
    {
        pose.Turn(Tail, x: 13 * Swing(t, 1 / 1.2f));
        pose.Turn(TailTip, x: 22 * Swing(t, 1 / 1.2f, -.15f));
        pose.Turn(Joint.Body, x: -2 * Swing(t, 1 / 1.2f, .15f));
    });

    static readonly Clip looping = Clip.Once("Loop", .5f, static (pose, t) =>
    {
        pose.Turn(Hips, x: -360 * Keys(t, 0, 0, .5f, 1));
        pose.Move(Root, y: .4f * Arc(t, 0, .5f));
        pose.TurnBoth(ArmRight, z: 50 * Arc(t, 0, .5f));
    });

    static readonly Clip knocking = Clip.Once("Knock", .6f, static (pose, t) =>
    {
        float lunge = Keys(t, 0, 0, .07f, -.4f, .15f, 1, .6f, 0);
        pose.Move(Joint.Body, z: .6f * lunge);
        pose.Turn(Hips, x: 22 * lunge);
        pose.Scale(Joint.Body, 1 + .15f * lunge, 1 + .15f * lunge, 1 - .12f * lunge);
    });

    static readonly Clip surprised = Clip.Once("Suprised", 1, static (pose, t) =>
    {
        float surprise = Keys(t, 0, 0, .1f, 1, .6f, .8f, 1, 0);
        float eyeSize = 1 + .7f * surprise;
        pose.Move(Joint.Body, y: .25f * surprise);
        pose.Scale(Joint.Body, 1 + .3f * surprise, 1 + .2f * surprise, 1);
        pose.Scale(EyeLeft, eyeSize, eyeSize, eyeSize);
        pose.Scale(EyeRight, eyeSize, eyeSize, eyeSize);
        pose.TurnBoth(ArmRight, z: 60 * surprise);
    });

    static readonly Clip dizzy = Clip.Once("Dizzy", 2, static (pose, t) =>
    {
        float strength = Keys(t, 0, 0, .3f, 1, 1.5f, 1, 2, 0);
        float spin = 720 * Keys(t, 0, 0, 1.2f, 1);
        pose.Turn(Hips, x: 20 * strength * Swing(t, 2), y: spin, z: 28 * strength * Swing(t, 2, .25f));
    });

    // The bubbles of the belch start .65 seconds after the trigger.
    static readonly Clip belching = Clip.Once("Belch", 1.6f, static (pose, t) =>
    {
        float inflation = Keys(t, 0, 0, .4f, 1, .6f, -.5f, 1.6f, 0);
        float mouthOpening = Keys(t, .35f, 0, .55f, 1, 1.1f, .8f, 1.5f, 0);
        pose.Scale(Joint.Body, 1 + .14f * inflation, 1 + .14f * inflation, 1 - .05f * inflation);
        pose.Turn(Hips, x: -9 * mouthOpening + 1.5f * mouthOpening * Swing(t, 9));
        pose.Turn(Jaw, x: MaxJawAngle * mouthOpening);
    });

    static readonly Clip eating = Clip.Once("Eating", 2.8f, static (pose, t) =>
    {
        float chew = Keys(t, 0, 1, .15f, 0, .35f, .4f, .5f, 0, .7f, .4f, .85f, 0, 1.5f, 0, 1.75f, .9f, 2.2f, .7f, 2.7f, 0);
        pose.Turn(Jaw, x: MaxJawAngle * chew);
        pose.Squash(Joint.Body, .08f * Arc(t, .8f, 1.5f));
        pose.Turn(Hips, x: -8 * Arc(t, 1.5f, 2.7f));
    });

    static readonly Clip surfacing = Clip.Once("Surface", 1.4f, static (pose, t) => pose.Turn(Hips, x: -24 * Arc(t, 0, 1.4f)));

    static readonly Clip blowing = Clip.Once("SquirtWater", 1.6f, static (pose, t) =>
        pose.Squash(Joint.Body, Keys(t, 0, 0, .35f, -.12f, .55f, .14f, 1.2f, .1f, 1.6f, 0)));

    static readonly Clip chuckling = Clip.Once("Chuckle", 1.4f, static (pose, t) =>
    {
        float laughter = Keys(t, 0, 0, .2f, 1, 1, 1, 1.4f, 0);
        pose.Turn(Hips, x: -7 * laughter, z: 10 * laughter * Swing(t, 2));
        pose.Turn(Jaw, x: laughter * (15 + 7 * Swing(t, 5)));
        pose.TurnBoth(ArmRight, z: 34 * laughter * Swing(t, 4));
    });

    static readonly Clip corkscrew = Clip.Once("Corkscrew", 2.2f, static (pose, t) => pose.Turn(Hips, z: 720 * Keys(t, 0, 0, 2.2f, 1)));

    static readonly Clip winking = Clip.Once("Wink", .65f, static (pose, t) =>
    {
        pose.Turn(Jaw, x: 18 * Arc(t, 0, .65f));
        pose.TurnBoth(ArmRight, z: 50 * Arc(t, 0, .65f));
    });

    static readonly Clip wriggling = Clip.Loop("Excited", .5f, static (pose, t) =>
    {
        pose.Squash(Joint.Body, .12f * Swing(t, 4));
        pose.TurnBoth(ArmRight, z: 40 * Swing(t, 4));
    });

    static readonly Clip gaping = Clip.Once("Gaping", 1, static (pose, t) => pose.Turn(Jaw, x: 1.2f * MaxJawAngle * t));

    static readonly Clip laden = Clip.Loop("Laden", 1, static (pose, _) => pose.Scale(Joint.Body, 1.14f, 1, 1));

    public static readonly AnimatorController Fish = CreateController("Fish", beating,
            On("Loop", looping) with { BlendSeconds = 0 }, On("Knock", knocking) with { BlendSeconds = .03f }, On("Suprised", surprised),
            On("Dizzy", dizzy), While("Excited", wriggling))
        .With(new AnimatorLayer("Cheeks", While("hasLoad", laden)) { IsAdditive = true })
        .With(AnimalMoves.Eyelids)
        .WithAliases("SwimSpeed = swimSpeed");

    public static readonly AnimatorController Whale = CreateController("Whale", fluking,
            On("Belch", belching), On("Eating", eating), On("Surface", surfacing), On("SquirtWater", blowing),
            On("Squirt", blowing, called: "Squirt"), On("Happy", chuckling, called: "Happy"), On("Chuckle", chuckling),
            On("Corkscrew", corkscrew), On("Wink", winking))
        .With(new AnimatorLayer("Lids", While("eyesClosed", AnimalClips.EyesShut)) { IsAdditive = true });

    /// <summary>Clip of a laughing whale, for photos.</summary>
    public static Clip Laughing => chuckling;

    static AnimatorController CreateController(string name, Clip tail, params AnimatorState[] states) => new AnimatorController(name)
        {
            Bools = ["EyesOpen = 1", "Squirting", "KnockBack"],
            Floats = ["swimSpeed = 1", "walkSpeed"],
            Triggers = ["Idle"],
        }
        .With(new AnimatorLayer("Whole body", [.. states, Else(hovering)]))
        .With(new AnimatorLayer("Mouth", Else(gaping) with { TimeParameter = "openMouth" }) { Joints = [Jaw], Weight = 0 })
        .With(new AnimatorLayer("Tail", Else(tail) with { SpeedParameter = "swimSpeed" }) { IsAdditive = true });
}
