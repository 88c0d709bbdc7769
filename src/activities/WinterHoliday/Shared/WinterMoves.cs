using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.WinterHoliday;

using static Joint;

/// <summary>Animations of people and animals for the winter play set.</summary>
static class WinterMoves
{
    /// <summary>
    /// Idle animation of people. It is short, because Santa waits until half of it has passed before he gives a present to a child.
    /// </summary>
    static readonly Clip waiting = Clip.Loop("Waiting", 2, static (pose, t) =>
    {
        float breath = Swing(t, .5f);
        pose.Squash(Body, .02f * breath);
        pose.Turn(Body, z: 2.5f * breath);
        pose.TurnBoth(ArmRight, z: 4 + 2 * breath);
        pose.Turn(Head, x: 1.5f * breath, z: -3 * Swing(t, .5f, -.06f));
    }) with { LeavesHeadFree = true };

    static readonly Clip holding = Clip.Loop("HoldingBlock", 2, static (pose, t) =>
    {
        waiting.Apply(pose, t);
        FigureClips.Embrace(pose, Swing(t, .5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Takes a heavy present: the character sinks down and comes up again.</summary>
    static readonly Clip takingPresent = Clip.Once("TakePresent", .9f, static (pose, t) =>
    {
        float sink = Keys(t, 0, 0, .14f, 1, .34f, .8f, .5f, -.35f, .68f, .1f, .9f, 0);
        FigureClips.Embrace(pose, 0);
        pose.Squash(Root, .2f * sink);
        pose.Turn(Body, x: 12 * sink, z: 2.5f * Swing(t, 9) * Keys(t, .1f, 0, .2f, 1, .36f, 1, .44f, 0));
        pose.Turn(Head, x: -12 * sink);
        pose.TurnBoth(LegRight, z: 10 * MathF.Max(sink, 0));
        pose.Face = t < .4f ? Face.EmbarrassedRed : Face.Excited;
    });

    /// <summary>Three hops with a present in the arms.</summary>
    static readonly Clip rejoicing = Clip.Once("Rejoicing", 1.8f, static (pose, t) =>
    {
        float beat = t % .6f;
        float up = Arc(beat, .12f, .46f);
        float side = t is > .6f and < 1.2f ? -1 : 1;
        FigureClips.Embrace(pose, 8 * up);
        pose.Squash(Root, .2f * Keys(beat, 0, 0, .08f, 1, .14f, -.2f, .44f, -.1f, .5f, .9f, .6f, 0));
        pose.Move(Root, y: .62f * up);
        pose.Turn(Root, z: 9 * side * up);
        pose.Turn(side > 0 ? LegRight : LegLeft, x: -48 * up, z: 14 * side * up);
        pose.Turn(Head, x: -9 * up, z: -8 * side * up);
        pose.Face = Face.Excited;
    });

    static readonly Clip lookingAtPhotos = Clip.Once("LookPhotos", 2, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .25f, 1, 1.7f, 1, 2, 0);
        float laugh = Swing(t, 5) * Keys(t, .8f, 0, 1, 1, 1.6f, 1, 1.8f, 0);
        pose.TurnBoth(ArmRight, x: -74 * up, y: -16 * up);
        pose.TurnBoth(ElbowRight, x: -34 * up, y: -20 * up);
        pose.Turn(Body, x: 6 * up);
        pose.Squash(Body, .05f * laugh);
        pose.Turn(Head, x: 18 * up + 3 * laugh, z: 8 * Swing(t, .5f) * up);
        pose.Face = t < .8f ? Face.Surprised : Face.Laughing;
    });

    static readonly AnimatorController people = AnimalMoves.Person
        .WithAliases("isHoldingBlock = isHoldingItem", "PutDownBlock = PutDownItem")
        .With("In the snow",
            On("TakePresent", takingPresent) with { BlendSeconds = .06f, Until = "isDragged | !isHoldingBlock" },
            On("CatReunite", rejoicing) with { Until = "isDragged | !isHoldingBlock" },
            On("TakePhoto1", Shooting("TakePhoto1", crouch: .3f, tip: 0, kick: 0)),
            On("TakePhoto2", Shooting("TakePhoto2", crouch: 0, tip: 26, kick: 55)),
            On("TakePhoto3", Shooting("TakePhoto3", crouch: -.08f, tip: -14, kick: 0, lean: -24)),
            On("LookPhotos", lookingAtPhotos) with { Until = "isDragged | isInAir | walkSpeed > .3" },
            While("isHoldingBlock, !isSitting, !isInAir, walkSpeed < .01", holding),
            While("!isHoldingBlock, !isSitting, !isInAir, !isDragged, walkSpeed < .01", waiting, called: "Idle")
                with { BlendSeconds = .2f });

    /// <summary>Raised arms that carry a load above the head, independently of the legs.</summary>
    static readonly Clip armsUp = Clip.Loop("Arms up", 1.2f, static (pose, t) =>
    {
        float tremble = Swing(t, 5 / 1.2f);
        pose.TurnBoth(ArmRight, x: -8, z: 128 + 2 * tremble);
        pose.TurnBoth(ElbowRight, z: 22);
        FeelingClips.Reach(pose, 1.3f);
    });

    /// <summary>
    /// Animator controller of the children who build a snowman. They carry bricks above their heads, and throw snowballs with either hand.
    /// </summary>
    public static readonly AnimatorController Builders = people
        .WithAliases("PickUpBlock = PickUp", "CatchBlock = Catch")
        .With("Builds a snowman", On("ThrowR", Throwing(1)), On("ThrowL", Throwing(-1)))
        .With(new AnimatorLayer("Load",
            While("isHoldingBlock", armsUp) with { BlendSeconds = .2f }) { Joints = [.. ArmClips.Right, .. ArmClips.Left] });

    /// <summary>Floating reindeer whose legs move as if it was trotting.</summary>
    static readonly Clip levitating = Clip.Loop("Levitating", 1.6f, static (pose, t) =>
    {
        float drift = Swing(t, .625f);
        float trot = Swing(t, 1.25f);
        pose.Turn(ForelegRight, x: -34 + 20 * trot);
        pose.Turn(ForelegLeft, x: -34 - 20 * trot);
        pose.Turn(HindlegRight, x: 26 - 18 * trot);
        pose.Turn(HindlegLeft, x: 26 + 18 * trot);
        pose.Turn(Hips, x: -7 + 3 * drift, z: 4 * drift);
        pose.Move(Hips, y: .12f * drift);
        pose.Turn(Neck, x: -8 + 4 * drift);
        pose.Turn(Head, z: -8 * drift);
        pose.TurnBoth(EarRight, z: 14);
        pose.Turn(Tail, x: -30, y: 20 * Swing(t, 2.5f));
    }) with { LeavesHeadFree = true };

    static readonly Clip skipping = Clip.Once("Skip", 1.2f, static (pose, t) =>
    {
        float first = Arc(t, .12f, .5f);
        float second = Arc(t, .6f, .95f);
        float air = first + .7f * second;
        pose.Squash(Root, .22f * (Keys(t, 0, 0, .08f, 1, .14f, 0) + Settle(t - .5f, 3, 11) + Settle(t - .95f, 3, 11)) - .08f * air);
        pose.Move(Root, y: .8f * air);
        pose.Turn(Hips, x: -16 * first + 14 * second);
        pose.TurnBoth(ForelegRight, x: -42 * air);
        pose.TurnBoth(HindlegRight, x: 42 * air);
        pose.Turn(Head, z: 14 * first - 14 * second);
        pose.Turn(Jaw, x: 20 * air);
        pose.Turn(Tail, x: -40 * air);
    });

    static readonly AnimatorController animals = AnimalMoves.Animal
        .WithAliases("TailSwish = WagTail", "LevitatingSurprise = Startled")
        .With("In the snow",
            On("TapReact", skipping, called: "Skip") with { BlendSeconds = .06f },
            While("isLevitating, !isDragged", levitating) with { BlendSeconds = .3f });

    public static AnimatorController People => people;

    public static AnimatorController Animals => animals;

    // Throws a snowball: the child scoops up snow, leans back and throws.
    static Clip Throwing(int side) => Clip.Once(side > 0 ? "ThrowR" : "ThrowL", 1.2f, (pose, t) =>
    {
        float scoop = Keys(t, 0, 0, .14f, 1, .26f, 0);
        float back = Keys(t, .14f, 0, .36f, 1, .46f, 1.05f, .54f, 0);
        float after = Keys(t, .46f, 0, .58f, 1.1f, .74f, 1, 1.05f, -.06f, 1.2f, 0);
        var (arm, elbow, foot) = side > 0 ? (ArmRight, ElbowRight, LegRight) : (ArmLeft, ElbowLeft, LegLeft);
        pose.Turn(Body, x: 30 * scoop - 16 * back + 22 * after, y: side * (24 * back - 26 * after));
        pose.Turn(arm, x: 40 * back - 96 * after - 30 * scoop, z: side * 78 * back);
        pose.Turn(elbow, x: -50 * back);
        pose.Turn(foot, x: 48 * after);
        pose.Squash(Root, .14f * scoop + .08f * back);
        pose.Turn(Head, x: -14 * scoop - 10 * after);
        pose.Face = t < .5f ? Face.Mischievous : t < 1.05f ? Face.Excited : null;
    });

    // Takes a photo, with the camera in front of the eye.
    static Clip Shooting(string name, float crouch, float tip, float kick, float lean = 16) => Clip.Once(name, 1.1f, (pose, t) =>
    {
        float strike = Keys(t, 0, 0, .1f, -.1f, .22f, 1.08f, .3f, 1, .85f, 1, 1.1f, 0);
        pose.TurnBoth(ArmRight, x: -92 * strike, y: -18 * strike);
        pose.TurnBoth(ElbowRight, x: -44 * strike, y: -18 * strike);
        pose.Squash(Root, crouch * strike);
        pose.Turn(Root, z: tip * strike);
        pose.Turn(LegLeft, x: kick * strike, z: -kick / 3 * strike);
        pose.Turn(Body, x: lean * strike);
        pose.Turn(Head, x: -lean * strike, z: -tip / 2 * strike);
        pose.Face = t is > .15f and < .9f ? Face.Winking : null;
    });
}
