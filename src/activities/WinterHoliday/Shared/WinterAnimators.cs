using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.WinterHoliday;

using static Joint;

/// <summary>Animations of people and animals for the winter play set.</summary>
static class WinterAnimators
{
    /// <summary>
    /// Idle animation clip of people. It is short, because Santa waits until half of it has passed before he gives a present to a child.
    /// </summary>
    static readonly Clip waiting = Clip.Loop("Waiting", seconds: 2, static (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        pose.Squash(Body, .02f * breath);
        pose.Rotate(Body, z: 2.5f * breath);
        pose.RotatePair(ArmRight, z: 4 + 2 * breath);
        pose.Rotate(Head, x: 1.5f * breath, z: -3 * SineWave(t, .5f, phase: -.06f));
    }) with { LeavesHeadFree = true };

    static readonly Clip holding = Clip.Loop("HoldingBlock", seconds: 2, static (pose, t) =>
    {
        waiting.Apply(pose, t);
        FigureClips.Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Animation clip of a character who takes a heavy present, sags under its weight and straightens up again.</summary>
    static readonly Clip takingPresent = Clip.Once("TakePresent", seconds: .9f, static (pose, t) =>
    {
        float sink = InterpolateKeys(t, (0, 0), (.14f, 1), (.34f, .8f), (.5f, -.35f), (.68f, .1f), (.9f, 0));
        FigureClips.Embrace(pose, 0);
        pose.Squash(Root, .2f * sink);
        pose.Rotate(Body, x: 12 * sink, z: 2.5f * SineWave(t, 9) * InterpolateKeys(t, (.1f, 0), (.2f, 1), (.36f, 1), (.44f, 0)));
        pose.Rotate(Head, x: -12 * sink);
        pose.RotatePair(LegRight, z: 10 * MathF.Max(sink, 0));
        pose.Face = t < .4f ? Face.EmbarrassedRed : Face.Excited;
    });

    /// <summary>Animation clip of a character hopping three times with a present in their arms.</summary>
    static readonly Clip rejoicing = Clip.Once("Rejoicing", seconds: 1.8f, static (pose, t) =>
    {
        const float HopSeconds = .6f;
        float hopTime = t % HopSeconds;
        float lift = Arc(hopTime, .12f, .46f);
        float side = t is > HopSeconds and < 2 * HopSeconds ? -1 : 1;
        FigureClips.Embrace(pose, 8 * lift);
        pose.Squash(Root, .2f * InterpolateKeys(hopTime, (0, 0), (.08f, 1), (.14f, -.2f), (.44f, -.1f), (.5f, .9f), (HopSeconds, 0)));
        pose.Move(Root, y: .62f * lift);
        pose.Rotate(Root, z: 9 * side * lift);
        pose.Rotate(side > 0 ? LegRight : LegLeft, x: -48 * lift, z: 14 * side * lift);
        pose.Rotate(Head, x: -9 * lift, z: -8 * side * lift);
        pose.Face = Face.Excited;
    });

    static readonly Clip lookingAtPhotos = Clip.Once("LookPhotos", seconds: 2, static (pose, t) =>
    {
        float raise = InterpolateKeys(t, (0, 0), (.25f, 1), (1.7f, 1), (2, 0));
        float laugh = SineWave(t, 5) * InterpolateKeys(t, (.8f, 0), (1, 1), (1.6f, 1), (1.8f, 0));
        pose.RotatePair(ArmRight, x: -74 * raise, y: -16 * raise);
        pose.RotatePair(ElbowRight, x: -34 * raise, y: -20 * raise);
        pose.Rotate(Body, x: 6 * raise);
        pose.Squash(Body, .05f * laugh);
        pose.Rotate(Head, x: 18 * raise + 3 * laugh, z: 8 * SineWave(t, .5f) * raise);
        pose.Face = t < .8f ? Face.Surprised : Face.Laughing;
    });

    public static readonly AnimatorController People = AnimalControllers.Person
        .WithAliases("isHoldingBlock = isHoldingItem", "PutDownBlock = PutDownItem")
        .With("In the snow",
            WhenTriggered("TakePresent", takingPresent) with { BlendSeconds = .06f, ExitCondition = "isDragged | !isHoldingBlock" },
            WhenTriggered("CatReunite", rejoicing) with { ExitCondition = "isDragged | !isHoldingBlock" },
            WhenTriggered("TakePhoto1", CreateShooting("TakePhoto1", crouch: .3f, tilt: 0, kick: 0)),
            WhenTriggered("TakePhoto2", CreateShooting("TakePhoto2", crouch: 0, tilt: 26, kick: 55)),
            WhenTriggered("TakePhoto3", CreateShooting("TakePhoto3", crouch: -.08f, tilt: -14, kick: 0, lean: -24)),
            WhenTriggered("LookPhotos", lookingAtPhotos) with { ExitCondition = "isDragged | isInAir | walkSpeed > .3" },
            While("isHoldingBlock, !isSitting, !isInAir, walkSpeed < .01", holding),
            While("!isHoldingBlock, !isSitting, !isInAir, !isDragged, walkSpeed < .01", waiting, name: "Idle")
                with { BlendSeconds = .2f });

    /// <summary>Animation clip of raised arms that carry a load above the head, independently of the legs.</summary>
    static readonly Clip armsUp = Clip.Loop("Arms up", seconds: 1.2f, static (pose, t) =>
    {
        float tremble = SineWave(t, 5 / 1.2f);
        pose.RotatePair(ArmRight, x: -8, z: 128 + 2 * tremble);
        pose.RotatePair(ElbowRight, z: 22);
        pose.ReachOut(1.3f);
    });

    /// <summary>
    /// Animator controller of the children who build a snowman. They carry bricks above their heads, and throw snowballs with either hand.
    /// </summary>
    public static readonly AnimatorController Builders = People
        .WithAliases("PickUpBlock = PickUp", "CatchBlock = Catch")
        .With("Builds a snowman", WhenTriggered("ThrowR", CreateThrowing(side: 1)), WhenTriggered("ThrowL", CreateThrowing(side: -1)))
        .With(new AnimatorLayer("Load",
            While("isHoldingBlock", armsUp) with { BlendSeconds = .2f }) { Joints = [.. ArmClips.Right, .. ArmClips.Left] });

    /// <summary>Animation clip of a floating reindeer that moves its legs as if it were trotting.</summary>
    static readonly Clip levitating = Clip.Loop("Levitating", seconds: 1.6f, static (pose, t) =>
    {
        float drift = SineWave(t, .625f);
        float trot = SineWave(t, 1.25f);
        pose.Rotate(ForelegRight, x: -34 + 20 * trot);
        pose.Rotate(ForelegLeft, x: -34 - 20 * trot);
        pose.Rotate(HindlegRight, x: 26 - 18 * trot);
        pose.Rotate(HindlegLeft, x: 26 + 18 * trot);
        pose.Rotate(Hips, x: -7 + 3 * drift, z: 4 * drift);
        pose.Move(Hips, y: .12f * drift);
        pose.Rotate(Neck, x: -8 + 4 * drift);
        pose.Rotate(Head, z: -8 * drift);
        pose.RotatePair(EarRight, z: 14);
        pose.Rotate(Tail, x: -30, y: 20 * SineWave(t, 2.5f));
    }) with { LeavesHeadFree = true };

    static readonly Clip skipping = Clip.Once("Skip", seconds: 1.2f, static (pose, t) =>
    {
        const float FirstLanding = .5f, SecondLanding = .95f;
        float firstHop = Arc(t, .12f, FirstLanding);
        float secondHop = Arc(t, .6f, SecondLanding);
        float air = firstHop + .7f * secondHop;
        float crouch = InterpolateKeys(t, (0, 0), (.08f, 1), (.14f, 0));
        float firstLanding = DampedOscillation(t - FirstLanding, frequency: 3, damping: 11);
        float secondLanding = DampedOscillation(t - SecondLanding, frequency: 3, damping: 11);
        pose.Squash(Root, .22f * (crouch + firstLanding + secondLanding) - .08f * air);
        pose.Move(Root, y: .8f * air);
        pose.Rotate(Hips, x: -16 * firstHop + 14 * secondHop);
        pose.RotatePair(ForelegRight, x: -42 * air);
        pose.RotatePair(HindlegRight, x: 42 * air);
        pose.Rotate(Head, z: 14 * firstHop - 14 * secondHop);
        pose.Rotate(Jaw, x: 20 * air);
        pose.Rotate(Tail, x: -40 * air);
    });

    public static readonly AnimatorController Animals = AnimalControllers.Animal
        .WithAliases("TailSwish = WagTail", "LevitatingSurprise = Startled")
        .With("In the snow",
            WhenTriggered("TapReact", skipping, name: "Skip") with { BlendSeconds = .06f },
            While("isLevitating, !isDragged", levitating) with { BlendSeconds = .3f });

    // Creates the animation clip in which a child scoops up snow, leans back and throws a snowball.
    static Clip CreateThrowing(int side) => Clip.Once(side > 0 ? "ThrowR" : "ThrowL", seconds: 1.2f, (pose, t) =>
    {
        float scoop = InterpolateKeys(t, (0, 0), (.14f, 1), (.26f, 0));
        float windUp = InterpolateKeys(t, (.14f, 0), (.36f, 1), (.46f, 1.05f), (.54f, 0));
        float followThrough = InterpolateKeys(t, (.46f, 0), (.58f, 1.1f), (.74f, 1), (1.05f, -.06f), (1.2f, 0));
        var (arm, elbow, foot) = side > 0 ? (ArmRight, ElbowRight, LegRight) : (ArmLeft, ElbowLeft, LegLeft);
        pose.Rotate(Body, x: 30 * scoop - 16 * windUp + 22 * followThrough, y: side * (24 * windUp - 26 * followThrough));
        pose.Rotate(arm, x: 40 * windUp - 96 * followThrough - 30 * scoop, z: side * 78 * windUp);
        pose.Rotate(elbow, x: -50 * windUp);
        pose.Rotate(foot, x: 48 * followThrough);
        pose.Squash(Root, .14f * scoop + .08f * windUp);
        pose.Rotate(Head, x: -14 * scoop - 10 * followThrough);
        pose.Face = t switch
        {
            < .5f => Face.Mischievous,
            < 1.05f => Face.Excited,
            _ => null,
        };
    });

    // Creates the animation clip in which a character takes a photo, with the camera in front of the eye.
    static Clip CreateShooting(string name, float crouch, float tilt, float kick, float lean = 16) =>
        Clip.Once(name, seconds: 1.1f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.1f, -.1f), (.22f, 1.08f), (.3f, 1), (.85f, 1), (1.1f, 0));
        pose.RotatePair(ArmRight, x: -92 * amount, y: -18 * amount);
        pose.RotatePair(ElbowRight, x: -44 * amount, y: -18 * amount);
        pose.Squash(Root, crouch * amount);
        pose.Rotate(Root, z: tilt * amount);
        pose.Rotate(LegLeft, x: kick * amount, z: -kick / 3 * amount);
        pose.Rotate(Body, x: lean * amount);
        pose.Rotate(Head, x: -lean * amount, z: -tilt / 2 * amount);
        pose.Face = t is > .15f and < .9f ? Face.Winking : null;
    });
}
