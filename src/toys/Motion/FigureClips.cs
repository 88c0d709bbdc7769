namespace Toybox.Toys.Motion;

using static Toybox.Joint;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

/// <summary>Animation clips of characters that stand on two legs, such as people, bears and penguins.</summary>
public static class FigureClips
{
    /// <summary>Name of the animation event for a footstep.</summary>
    public const string Step = "Step";

    static readonly ClipEvent[] steps = [(.2f, Step), (.6f, Step)];

    public static readonly Clip Idling = Clip.Loop("Idling", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .5f);
        pose.Squash(Body, .012f * breath);
        pose.RotatePair(ArmRight, z: 1.5f * breath);
        pose.Rotate(Body, z: 1.2f * SineWave(t, .25f));
        pose.Rotate(Head, z: -2.5f * SineWave(t, .25f, phase: -.06f), x: 1.5f * breath);
    }) with { LeavesHeadFree = true };

    public static readonly Clip Holding = Clip.Loop("Holding", seconds: 4, (pose, t) =>
    {
        Idling.Evaluate(pose, t);
        Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    public static readonly Clip Running = Clip.Loop("Running", seconds: .5f, (pose, t) =>
    {
        float stride = SineWave(t, 2);
        float lift = MathF.Abs(SineWave(t, 2, phase: .25f));

        pose.Rotate(LegRight, x: -52 * stride);
        pose.Rotate(LegLeft, x: 52 * stride);
        pose.Rotate(FootRight, x: -22 * SineWave(t, 2, phase: -.1f));
        pose.Rotate(FootLeft, x: 22 * SineWave(t, 2, phase: -.1f));
        pose.Move(Hips, y: .16f * MathF.Abs(stride) - .08f);
        pose.Rotate(Body, x: 15 + 3 * lift, y: -12 * stride);
        pose.Squash(Body, .07f * (lift - .5f));
        pose.Rotate(ArmRight, x: 58 * stride);
        pose.Rotate(ArmLeft, x: -58 * stride);
        pose.RotatePair(ElbowRight, x: -80);
        pose.Rotate(Head, x: -8 - 4 * lift, y: 8 * stride);
        pose.Face = Face.Excited;
    }) with { Gait = new(Idling) };

    public static readonly Clip Walking = Clip.Loop("Walking", seconds: .8f, Walk) with
    {
        Gait = new(Idling) { FastClip = Running, ReferenceLegHeight = .7f }, Events = steps,
    };

    public static readonly Clip WalkingHolding = Clip.Loop("Walking-Holding", seconds: .8f, (pose, t) =>
    {
        Walk(pose, t);
        Embrace(pose, 2 * SineWave(t, 2.5f));
    }) with { Gait = new(Holding) { ReferenceLegHeight = .7f }, Events = steps };

    public static readonly Clip Sitting = Clip.Loop("Sitting-Idling", seconds: 4, (pose, t) =>
    {
        Idling.Evaluate(pose, t);
        Sit(pose, t);
        pose.RotatePair(ArmRight, x: -22, z: -8);
        pose.RotatePair(ElbowRight, x: -18);
    }) with { LeavesHeadFree = true };

    public static readonly Clip SittingHolding = Clip.Loop("Sitting-Holding", seconds: 4, (pose, t) =>
    {
        Idling.Evaluate(pose, t);
        Sit(pose, t);
        Embrace(pose, SineWave(t, .5f));
    }) with { LeavesHeadFree = true };

    /// <summary>Animation of a seated figure with both hands on a steering wheel or a bar.</summary>
    public static readonly Clip Steering = Clip.Loop("Sitting-Steering", seconds: 4, (pose, t) =>
    {
        Idling.Evaluate(pose, t);
        Sit(pose, t);
        pose.Rotate(ArmRight, x: -62 + 5 * SineWave(t, .5f), y: -8);
        pose.Rotate(ArmLeft, x: -62 - 5 * SineWave(t, .5f), y: 8);
        pose.RotatePair(ElbowRight, x: -14, y: -14);
    });

    /// <summary>Animation of a figure on a swing, with the hands on the ropes and the legs pumping.</summary>
    public static readonly Clip Swinging = Clip.Loop("Sitting-Swinging", seconds: 2.4f, (pose, t) =>
    {
        float pump = SineWave(t, 1 / 2.4f, phase: .2f);
        Sit(pose, t);
        pose.RotatePair(LegRight, x: 12 - 26 * pump);
        pose.Rotate(Body, x: -12 * pump);
        pose.Rotate(Head, x: 10 * pump);
        pose.RotatePair(ArmRight, x: -16, z: 140);
        pose.RotatePair(ElbowRight, z: 18);
        pose.Face = Face.Excited;
    });

    public static readonly Clip Waving = Wave("Waving", ArmRight, ElbowRight, HandRight, ArmLeft, side: 1);
    public static readonly Clip WavingLeft = Wave("Waving-Left", ArmLeft, ElbowLeft, HandLeft, ArmRight, side: -1);

    /// <summary>Animation of a figure waving with an object in both arms. The object rocks from side to side.</summary>
    public static readonly Clip WavingHolding = Clip.Once("Waving-Holding", seconds: 1.6f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .2f, 1.3f, 1.6f);
        float rock = SineWave(t, 2) * amount;

        pose.Move(Root, y: .35f * MathF.Abs(rock));
        pose.Rotate(Body, z: 10 * rock);
        pose.Rotate(LegRight, z: 10 * MathF.Max(rock, 0));
        pose.Rotate(LegLeft, z: 10 * MathF.Min(rock, 0));
        pose.Rotate(Head, z: -5 * rock, x: -4 * amount);
        Embrace(pose, -10 * MathF.Abs(rock));
        pose.Face = t < 1.45f ? Face.Happy : null;
    });

    public static readonly Clip Laughing = Clip.Once("Laughing", seconds: 1.9f, (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.2f, 1), (1.4f, .9f), (1.9f, 0));
        float shake = SineWave(t, 5) * amount;
        float bow = InterpolateKeys(t, (0, 0), (.22f, -13), (.75f, -8), (1.05f, 15), (1.45f, 8), (1.9f, 0));

        pose.Rotate(Body, x: bow);
        pose.Squash(Body, .045f * shake);
        pose.Rotate(Head, x: bow * .8f + 3 * shake, z: 5 * SineWave(t, 1.1f) * amount);
        pose.RotatePair(ArmRight, x: -38 * amount, y: -22 * amount, z: -4 * amount + 3 * shake);
        pose.RotatePair(ElbowRight, x: -62 * amount, y: -30 * amount);
        pose.Move(Hips, y: .02f * MathF.Abs(shake));
        pose.Face = t switch { > 1.7f => null, < 1 => Face.Laughing, _ => Face.Laughing2 };
    });

    public static readonly Clip Celebrating = Clip.Once("Celebrating", seconds: 1.9f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .16f, .26f);
        float firstHop = Arc(t, .24f, .72f);
        float secondHop = Arc(t, .90f, 1.28f);
        float armLift = InterpolateKeys(t, (0, 0), (.16f, -.22f), (.34f, 1.06f), (.5f, 1), (1.5f, 1), (1.9f, 0));
        float pump = SineWave(t, 2.6f) * Plateau(t, .5f, .6f, 1.4f, 1.6f);

        float firstLanding = DampedOscillation(t - .72f, frequency: 3, damping: 9);
        float secondLanding = DampedOscillation(t - 1.28f, frequency: 3, damping: 9);
        pose.Squash(Root, .22f * crouch + .17f * firstLanding + .10f * secondLanding - .07f * firstHop);
        pose.Move(Root, y: .85f * firstHop + .45f * secondHop);
        pose.RotatePair(ArmRight, x: -12 * armLift, z: 108 * armLift + 10 * pump);
        pose.RotatePair(ElbowRight, z: 10 * armLift - 16 * pump);
        pose.RotatePair(LegRight, z: 16 * firstHop + 10 * secondHop);
        pose.Rotate(Body, x: 10 * crouch - 5 * armLift, z: 5 * pump);
        pose.Rotate(Head, x: 8 * crouch - 10 * armLift, z: -6 * pump);
        pose.Face = t is > .16f and < 1.75f ? Face.Excited : null;
    });

    public static readonly Clip Freaking = Clip.Once("Freaking", seconds: 1.6f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .15f, 1.3f, 1.6f);
        float flail = SineWave(t, 4) * amount;
        float shake = SineWave(t, 5) * amount;

        pose.Rotate(ArmRight, x: -30 * amount, z: 112 * amount + 32 * flail);
        pose.Rotate(ArmLeft, x: -30 * amount, z: -112 * amount + 32 * flail);
        pose.RotatePair(ElbowRight, z: 18 * flail);
        pose.Rotate(LegRight, x: -20 * MathF.Max(0, flail));
        pose.Rotate(LegLeft, x: -20 * MathF.Max(0, -flail));
        pose.Move(Hips, y: .06f * MathF.Abs(flail));
        pose.Rotate(Body, x: -6 * amount, z: 6 * flail);
        pose.Rotate(Head, x: -6 * amount, y: 17 * shake);
        pose.Squash(Body, -.06f * amount + .03f * shake);
        pose.Face = t < 1.45f ? Face.Screaming : null;
    });

    public static readonly Clip Fretting = Clip.Once("Fretting", seconds: 1.9f, (pose, t) =>
    {
        float amount = Plateau(t, 0, .3f, 1.5f, 1.9f);
        float rock = SineWave(t, 1.3f) * amount;

        pose.RotatePair(ArmRight, x: -78 * amount, y: -14 * amount, z: 4 * amount);
        pose.RotatePair(ElbowRight, x: -70 * amount, y: -8 * amount);
        pose.Rotate(Body, x: 9 * amount, y: 6 * rock, z: 4 * rock);
        pose.Rotate(Head, x: 7 * amount, y: 13 * rock, z: 4 * rock);
        pose.Squash(Body, .05f * amount);
        pose.Face = t < 1.7f ? Face.ScaredNervous : null;
    });

    public static readonly Clip Hanging =
        Clip.Loop("Hanging", seconds: 1.6f, (pose, t) => Dangle(pose, t)) with { LeavesHeadFree = true, SwingsWhenCarried = true };

    public static readonly Clip HangingHolding = Clip.Loop("Hanging-Holding", seconds: 1.6f, (pose, t) =>
    {
        Dangle(pose, t);
        Embrace(pose, 0);
    }) with { SwingsWhenCarried = true };

    public static readonly Clip Falling = Clip.Loop("Falling", seconds: .5f, (pose, t) =>
    {
        float flutter = SineWave(t, 4);
        pose.Squash(Root, -.08f);
        pose.RotatePair(ArmRight, x: -10, z: 122 + 12 * flutter);
        pose.RotatePair(ElbowRight, z: 14 * SineWave(t, 4, phase: -.15f));
        pose.Rotate(LegRight, x: -24 + 14 * flutter, z: 8);
        pose.Rotate(LegLeft, x: -24 - 14 * flutter, z: -8);
        pose.Rotate(Head, x: 12);
        pose.Face = Face.Surprised;
    });

    /// <summary>Animation of a figure landing on its bottom after a fall.</summary>
    public static readonly Clip Landing = Clip.Once("Landing", seconds: .8f, (pose, t) =>
    {
        float knock = DampedOscillation(t - .08f, frequency: 2.6f, damping: 7);
        float down = InterpolateKeys(t, (0, .4f), (.08f, 1));

        Sit(pose, 0);
        pose.SittingAmount = down;
        pose.Squash(Root, .30f * knock);
        pose.Move(Root, y: .22f * Arc(t, .14f, .36f));
        pose.RotatePair(LegRight, x: -30 * Arc(t, .06f, .42f));
        pose.RotatePair(ArmRight, x: -10, z: 100 * InterpolateKeys(t, (0, 1.1f), (.12f, .9f), (.5f, .1f)));
        pose.Rotate(Head, x: 16 * knock);
        pose.Face = t < .35f ? Face.Surprised : Face.Embarrassed;
    });

    public static readonly Clip StandingUp = Clip.Once("StandingUp", seconds: .9f, (pose, t) =>
    {
        float lean = Peak(t, 0, .28f, .62f);
        float up = Rise(t, .22f, .58f);

        pose.SittingAmount = 1 - up;
        pose.RotatePair(LegRight, x: -90 * (1 - up), z: 5 * (1 - up));
        pose.Rotate(Body, x: 32 * lean);
        pose.Rotate(Head, x: -14 * lean);
        pose.RotatePair(ArmRight, x: -22 * (1 - up) + 40 * lean, z: 10 * lean);
        pose.Squash(Root, .10f * lean - .13f * DampedOscillation(t - .56f, frequency: 3, damping: 8));
    });

    /// <summary>Animation of a figure hopping on the spot. The figure is in the air from .18 to .55 seconds.</summary>
    public static readonly Clip Hopping = Clip.Once("Hopping", seconds: .8f, (pose, t) =>
    {
        float crouch = Peak(t, 0, .13f, .2f);
        float jump = Arc(t, .18f, .55f);

        pose.Squash(Root, .22f * crouch - .08f * jump + .18f * DampedOscillation(t - .55f, frequency: 3, damping: 10));
        pose.Move(Root, y: .6f * jump);
        pose.RotatePair(ArmRight, z: 45 * jump, x: 16 * Peak(t, 0, .13f, .25f));
        pose.RotatePair(LegRight, x: -14 * jump, z: 6 * jump);
        pose.Rotate(Head, x: 8 * DampedOscillation(t - .55f, frequency: 3, damping: 9));
    });

    /// <summary>Animation of a figure that crouches for .2 seconds and then jumps. The airborne pose is held until the jump ends.</summary>
    public static readonly Clip Jumping = Clip.Once("Jumping", seconds: 1, (pose, t) =>
    {
        float crouch = Peak(t, 0, .13f, .2f);
        float fly = InterpolateKeys(t, (.16f, 0), (.28f, 1.1f), (.4f, 1));

        pose.Squash(Root, .26f * crouch - .09f * fly);
        pose.Rotate(Body, x: 14 * crouch + 10 * fly);
        pose.RotatePair(ArmRight, x: 42 * crouch - 30 * fly, z: 96 * fly);
        pose.Rotate(LegRight, x: -44 * fly);
        pose.Rotate(LegLeft, x: 38 * fly);
        pose.RotatePair(FootRight, x: 18 * fly);
        pose.Rotate(Head, x: 6 * crouch - 12 * fly);
        pose.Face = fly > .5f ? Face.Excited : null;
    });

    public static readonly Clip Eating = Clip.Once("Eating", seconds: 2, (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.3f, 1), (.72f, 1), (.95f, .72f), (1.15f, 1), (1.45f, 1), (1.9f, 0));
        float bite = Arc(t, .34f, .54f) + Arc(t, 1.16f, 1.36f);
        float chew =
            SineWave(t, 4) * InterpolateKeys(t, (.55f, 0), (.65f, 1), (1.05f, 1), (1.15f, 0), (1.4f, 0), (1.5f, 1), (1.85f, 1), (2, 0));

        RaiseHandToMouth(pose, up);
        pose.Rotate(Head, x: 5 * up + 6 * bite, y: 7 * up, z: 3 * chew);
        pose.Squash(Head, .05f * chew + .05f * bite);
        bool isHungry = bite > 0 || t < .34f;
        pose.Face = t switch { > 1.9f => null, _ when isHungry => Face.Hungry, _ => Face.Pleased };
    });

    public static readonly Clip Drinking = Clip.Once("Sitting-Drinking", seconds: 2, (pose, t) =>
    {
        float up = Plateau(t, 0, .35f, 1.55f, 2);
        float tip = Plateau(t, .3f, .6f, 1.4f, 1.6f);

        Sit(pose, t);
        RaiseHandToMouth(pose, up);
        pose.Rotate(HandRight, x: -38 * tip);
        pose.Rotate(Head, x: 4 * up - 20 * tip, y: 5 * up);
        pose.Squash(Body, .02f * SineWave(t, 2.5f) * tip);
        Face? faceBetweenSips = up > .2f && t > 1 ? Face.Pleased : null;
        pose.Face = tip > .3f ? Face.Singing : faceBetweenSips;
    });

    public static readonly Clip PickingUp = Clip.Once("PickingUp", seconds: 1.1f, (pose, t) =>
    {
        float bend = InterpolateKeys(t, (0, 0), (.38f, 1), (.5f, 1), (.82f, -.10f), (1.1f, 0));
        float lift = Rise(t, .5f, .9f);

        pose.Rotate(Body, x: 62 * bend);
        pose.Rotate(Head, x: -22 * bend);
        pose.RotatePair(LegRight, x: 8 * bend, z: 7 * bend);
        pose.Move(Hips, y: -.05f * bend, z: -.18f * bend);
        pose.RotatePair(ArmRight, x: -42 * bend - 46 * lift, y: -14 * lift);
        pose.RotatePair(ElbowRight, x: -10 * bend - 46 * lift, y: -20 * lift);
        pose.Squash(Root, .08f * Arc(t, .2f, .6f) - .07f * DampedOscillation(t - .82f, frequency: 3, damping: 8));
    });

    public static readonly Clip Guitar = Clip.Loop("PlayingGuitar", seconds: 1.6f, (pose, t) =>
    {
        Strum(pose, t);
        pose.Move(Hips, x: .05f * SineWave(t, .625f));
        pose.Rotate(FootRight, x: -16 * MathF.Max(0, SineWave(t, 1.25f)));
    });

    public static readonly Clip Farting = Clip.Once("Farting", seconds: 1.4f, (pose, t) =>
    {
        float squat = InterpolateKeys(t, (0, 0), (.35f, 1), (.62f, 1.1f), (.72f, -.25f), (.95f, 0));
        pose.Squash(Root, .20f * squat);
        pose.Rotate(Body, x: 20 * squat);
        pose.RotatePair(LegRight, z: 10 * squat);
        pose.RotatePair(ArmRight, x: -30 * squat, z: 12 * squat);
        pose.Rotate(Head, x: -8 * squat, y: 14 * Plateau(t, .8f, .95f, 1.2f, 1.4f));
        pose.Face = Face.EmbarrassedRed;
    });

    public static readonly Clip Sleeping = Clip.Loop("Sleeping", seconds: 4, (pose, t) =>
    {
        float breath = SineWave(t, .25f);
        pose.SittingAmount = 1.25f;
        pose.Rotate(Hips, x: -90);
        pose.Squash(Body, .03f * breath);
        pose.Rotate(Head, x: 36 + breath, y: 8);
        pose.RotatePair(ArmRight, x: -26, z: 4);
        pose.RotatePair(ElbowRight, x: -16, z: -66);
        pose.RotatePair(LegRight, z: 5);
        pose.Face = Face.Sleeping;
    });

    public static readonly Clip Swimming = Clip.Loop("Swimming", seconds: 1.2f, (pose, t) =>
    {
        float kick = SineWave(t, 2.5f);
        float roll = SineWave(t, 1 / 1.2f);

        pose.Rotate(Hips, x: 72, z: 8 * roll);
        pose.Move(Hips, y: -.35f + .03f * kick);
        pose.Rotate(LegRight, x: 20 * kick);
        pose.Rotate(LegLeft, x: -20 * kick);
        pose.Rotate(ArmRight, x: -t / 1.2f * 360 - 30);
        pose.Rotate(ArmLeft, x: -t / 1.2f * 360 + 150);
        pose.Rotate(Head, x: -52, z: -6 * roll);
        pose.Face = Face.Happy;
    });

    public static readonly Clip Treading = Clip.Loop("Treading", seconds: 1.6f, (pose, t) =>
    {
        float scull = SineWave(t, 1.25f);
        pose.Move(Hips, y: -.55f + .04f * SineWave(t, .625f));
        pose.RotatePair(ArmRight, x: -24, y: 22 * scull, z: 48);
        pose.Rotate(LegRight, x: -20 + 22 * scull, z: 6);
        pose.Rotate(LegLeft, x: -20 - 22 * scull, z: -6);
        pose.Rotate(Body, z: 3 * SineWave(t, .625f));
        pose.Rotate(Head, x: -6);
    }) with { LeavesHeadFree = true };

    public static readonly Clip SittingWaving = Waving.Seated();
    public static readonly Clip SittingLaughing = Laughing.Seated();
    public static readonly Clip SittingCelebrating = Celebrating.Seated();
    public static readonly Clip SittingFretting = Fretting.Seated();
    public static readonly Clip SittingEating = Eating.Seated();
    public static readonly Clip SittingGuitar = Guitar.Seated();
    public static readonly Clip SwimmingWave = Afloat(Waving, "Swimming-Wave");
    public static readonly Clip SwimmingLaugh = Afloat(Laughing, "Swimming-Laugh");
    public static readonly Clip SwimmingSplash = Afloat(Freaking, "Swimming-Splash");

    public static IReadOnlyList<Clip> All { get; } =
    [
        Idling, Holding, Walking, WalkingHolding, Running, Hanging, HangingHolding, Falling, Landing, StandingUp, Hopping, Jumping,
        Steering, Swinging, Waving, WavingLeft, WavingHolding, Freaking, Laughing, Farting, Celebrating, Fretting, PickingUp, Eating,
        Drinking, Guitar, Sleeping, Swimming, Treading, Sitting, SittingHolding, SittingWaving, SittingLaughing, SittingCelebrating,
        SittingFretting, SittingEating, SittingGuitar, SwimmingWave, SwimmingLaugh, SwimmingSplash,
    ];

    // Creates an animation of a waving figure. The hand stays far enough from the head to be visible beside large heads and helmets.
    static Clip Wave(string name, Joint arm, Joint elbow, Joint hand, Joint otherArm, float side) =>
        Clip.Once(name, seconds: 1.6f, (pose, t) =>
    {
        float armLift = InterpolateKeys(t, (0, 0), (.12f, -.12f), (.34f, 1.08f), (.46f, 1), (1.25f, 1), (1.6f, 0));
        float wag = SineWave(t, 2.6f) * Plateau(t, .25f, .45f, 1.2f, 1.45f);

        pose.Rotate(arm, x: -14 * armLift, z: side * (88 * armLift + 12 * wag));
        pose.Rotate(elbow, z: side * (18 * armLift + 36 * wag));
        pose.Rotate(hand, z: side * 16 * wag);
        pose.Rotate(otherArm, z: side * -8 * armLift);
        pose.Rotate(Body, z: side * 9 * armLift);
        pose.Rotate(Head, z: side * (7 * armLift - 2 * wag), x: -4 * armLift);
        pose.Squash(Body, .05f * DampedOscillation(t - .34f));
        pose.Face = t < 1.45f ? Face.Happy : null;
    });

    /// <summary>Returns a variant of an animation clip for a figure that treads water.</summary>
    internal static Clip Afloat(Clip clip, string name) => clip with
    {
        Name = name,
        Evaluate = (pose, t) =>
        {
            clip.Evaluate(pose, t);
            pose.ResetJoints(Root, Hips, LegLeft, LegRight, FootLeft, FootRight);
            pose.Move(Hips, y: -.55f + .04f * SineWave(t, 1));
            pose.Rotate(LegRight, x: -20 + 22 * SineWave(t, 1.25f));
            pose.Rotate(LegLeft, x: -20 - 22 * SineWave(t, 1.25f));
        },
    };

    static void Walk(Pose pose, float t)
    {
        const float StrideDegrees = 37;
        float stride = SineWave(t, 1.25f);
        float sideShift = SineWave(t, 1.25f, phase: .25f);
        float bob = MathF.Abs(sideShift);

        pose.Rotate(LegRight, x: -StrideDegrees * stride);
        pose.Rotate(LegLeft, x: StrideDegrees * stride);
        pose.Rotate(FootRight, x: 34 * stride - 14 * MathF.Max(0, sideShift));
        pose.Rotate(FootLeft, x: -34 * stride - 14 * MathF.Max(0, -sideShift));
        // The figure's legs have no knees. Instead, the hips tip sideways to let the free foot pass, and sink while the legs are apart.
        float hipHeight = MathF.Cos(float.DegreesToRadians(StrideDegrees * stride));
        pose.Rotate(Hips, z: 5 * sideShift);
        pose.Move(Hips, x: -.05f * sideShift, y: hipHeight - .98f);
        pose.Rotate(Body, x: 3, y: -8 * stride);
        pose.Squash(Body, .04f * (.5f - bob));
        pose.Rotate(ArmRight, x: 34 * stride, z: 3 * bob);
        pose.Rotate(ArmLeft, x: -34 * stride, z: -3 * bob);
        pose.RotatePair(ElbowRight, x: -16);
        pose.Rotate(Head, y: 5 * stride, z: -5 * SineWave(t, 1.25f, phase: .19f), x: 2 * SineWave(t, 2.5f, phase: .1f));
    }

    /// <summary>Poses the legs of a seated figure.</summary>
    public static void Sit(Pose pose, float t)
    {
        pose.SittingAmount = 1;
        pose.RotatePair(LegRight, x: -90, z: 5);
        pose.RotatePair(FootRight, x: 4 + 5 * SineWave(t, .5f));
    }

    /// <summary>Puts a figure's arms around an object in front of its belly.</summary>
    /// <param name="sway">Additional angle of the arms, in degrees.</param>
    public static void Embrace(Pose pose, float sway)
    {
        pose.ResetJoints(ArmLeft, ArmRight, ElbowLeft, ElbowRight);
        pose.RotatePair(ArmRight, x: -52 + sway, y: -12);
        pose.RotatePair(ElbowRight, x: -38, y: -26);
    }

    /// <summary>Sets the pose of a figure that dangles in the air.</summary>
    /// <param name="t">Time within the clip.</param>
    public static void Dangle(Pose pose, float t)
    {
        float swing = SineWave(t, .625f);
        float delayed = SineWave(t, .625f, phase: -.12f);

        pose.Rotate(Hips, z: 7 * swing);
        pose.Squash(Root, -.04f);
        pose.RotatePair(ArmRight, z: 52);
        pose.Rotate(ArmRight, z: 8 * delayed);
        pose.Rotate(ArmLeft, z: 8 * delayed);
        pose.Rotate(LegRight, x: -12 + 12 * SineWave(t, 1.25f), z: 14 * delayed + 4);
        pose.Rotate(LegLeft, x: -12 - 12 * SineWave(t, 1.25f), z: 14 * delayed - 4);
        pose.Rotate(Head, z: -6 * delayed, x: 6);
        pose.Face = Face.Surprised;
    }

    /// <summary>Sets the pose of a figure's right arm, so that the hand moves to the mouth.</summary>
    /// <param name="amount">Progress of the movement, from 0 at rest to 1 at the mouth.</param>
    public static void RaiseHandToMouth(Pose pose, float amount)
    {
        pose.Rotate(ArmRight, x: -104 * amount, y: -24 * amount, z: -16 * amount);
        pose.Rotate(ElbowRight, x: -26 * amount, y: -12 * amount);
        pose.Rotate(Body, x: -4 * amount);
    }

    static void Strum(Pose pose, float t)
    {
        float beat = SineWave(t, 2.5f);
        pose.Rotate(ArmRight, x: -34, y: -10, z: -2 + 3 * beat);
        pose.Rotate(ElbowRight, x: -58 + 16 * beat, y: -48);
        pose.Rotate(ArmLeft, x: -46, y: 8, z: -16);
        pose.Rotate(ElbowLeft, x: -62, y: 10 + 6 * SineWave(t, .625f));
        pose.Rotate(Body, y: -10, z: 4 * SineWave(t, .625f));
        pose.Rotate(Head, x: 5 * SineWave(t, 1.25f), z: -6 * SineWave(t, .625f), y: 8);
        pose.Face = t < .8f ? Face.Singing : Face.Pleased;
    }
}
