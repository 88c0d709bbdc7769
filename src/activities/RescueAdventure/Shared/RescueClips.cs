using static Toybox.Curves;
using static Toybox.Toys.Motion.FeelingClips;

namespace Mobbi.RescueAdventure;

using static Joint;

/// <summary>Animation clips of the play set about the emergency services.</summary>
static class RescueClips
{
    /// <summary>
    /// Waves on the fire engine: the figure turns to the player and waves with the left hand, because the right hand holds the nozzle.
    /// </summary>
    public static readonly Clip WavingAside = Clip.Once("Waving-Aside", 1.6f, static (pose, t) =>
    {
        FigureClips.WavingLeft.Apply(pose, t);
        pose.Turn(Root, y: 80 * Keys(t, 0, 0, .25f, 1, 1.3f, 1, 1.6f, 0));
    });

    /// <summary>
    /// Holds a hose with both hands. The time in the clip is the lift of the arms, from 0 (the water hits the ground) to 1 (the water flies
    /// up at 45 degrees).
    /// </summary>
    public static readonly Clip Spraying = Clip.Once("Spraying", 1, static (pose, t) =>
    {
        pose.Turn(ArmRight, x: -48 - 84 * t, y: 6);
        pose.Turn(ArmLeft, x: -44 - 80 * t, y: 34);
        pose.TurnBoth(ElbowRight, x: -8);
        pose.Turn(ElbowLeft, y: 26);
        Reach(pose, ArmLeft, .35f);
    });

    /// <summary>Reacts to water in the face: raises both arms in front of the face and turns the head from side to side.</summary>
    public static readonly Clip Soaked = Clip.Loop("Soaked", .8f, static (pose, t) =>
    {
        float shiver = Swing(t, 7.5f);
        float side = Swing(t, 1.25f);
        pose.Squash(Root, .07f + .02f * shiver);
        pose.Turn(Body, x: -8, y: 7 * side, z: 4 * side);
        pose.TurnBoth(LegRight, z: 12);
        pose.TurnBoth(ArmRight, x: -96 + 8 * shiver, y: 34);
        pose.TurnBoth(ElbowRight, x: -46);
        pose.Turn(Head, x: 14, y: 26 * side, z: 5 * shiver);
        pose.Face = side > 0 ? Face.Screaming : Face.Surprised;
    });

    /// <summary>Dog that reacts to water: hunches, squints and lets its ears hang.</summary>
    public static readonly Clip SoakedDog = Clip.Loop("SoakedDog", .8f, static (pose, t) =>
    {
        float shiver = Swing(t, 7.5f);
        float side = Swing(t, 1.25f);
        pose.Squash(Root, .1f + .02f * shiver);
        pose.Turn(Hips, y: 6 * side);
        pose.TurnBoth(ForelegRight, x: -10, z: 12);
        pose.TurnBoth(HindlegRight, z: 12);
        pose.Turn(Head, x: 20, y: 24 * side, z: 6 * shiver);
        pose.TurnBoth(EarRight, z: -34);
        pose.Turn(Tail, x: -40);
    });

    /// <summary>Lifts the left hind leg, looks around innocently and shakes the leg.</summary>
    public static readonly Clip Peeing = Clip.Once("Peeing", 2.4f, static (pose, t) =>
    {
        float lift = Keys(t, 0, 0, .25f, -.1f, .5f, 1.08f, .62f, 1, 1.7f, 1, 2.3f, 0);
        float shake = Swing(t, 6) * Keys(t, 1.6f, 0, 1.7f, 1, 2, 1, 2.1f, 0);
        pose.Turn(Hips, z: -9 * lift);
        pose.Turn(HindlegLeft, x: 12 * lift + 10 * shake, z: -74 * lift);
        pose.Turn(HindlegRight, z: 9 * lift);
        pose.Turn(Head, x: -14 * lift, y: 18 * Swing(t - .6f, .7f) * lift);
        pose.Turn(Tail, x: 34 * lift);
        pose.Squash(Root, .05f * Knock(t - 2.2f));
    });

    public static readonly Clip SwishingTail = Clip.Once("SwishingTail", 1.2f, static (pose, t) =>
        pose.Turn(Tail, y: 34 * Swing(t, 3) * Keys(t, 0, 0, .2f, 1, .9f, 1, 1.2f, 0)));

    /// <summary>Leans back with outstretched arms when the fire engine accelerates.</summary>
    public static readonly Clip PressedBack = Clip.Once("PressedBack", 1.2f, static (pose, t) =>
    {
        float back = Keys(t, 0, 0, .16f, 1, .5f, .7f, .8f, -.25f, 1.2f, 0);
        pose.Turn(Root, x: -13 * back);
        pose.TurnBoth(ArmRight, x: -46 * back, z: 34 * MathF.Abs(back));
        pose.Turn(LegRight, x: -26 * back);
        pose.Turn(Head, x: 10 * back);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Leans forward with outstretched arms when the fire engine brakes.</summary>
    public static readonly Clip ThrownForward = Clip.Once("ThrownForward", 1.2f, static (pose, t) =>
    {
        float ahead = Keys(t, 0, 0, .16f, 1, .45f, .8f, .8f, -.3f, 1.2f, 0);
        pose.Turn(Root, x: 16 * ahead);
        pose.TurnBoth(ArmRight, x: 50 * ahead, z: 40 * MathF.Abs(ahead));
        pose.Turn(LegLeft, x: 30 * ahead);
        pose.Turn(Head, x: -12 * ahead);
        pose.Face = t < .8f ? Face.Surprised : null;
    });

    /// <summary>Rides the bike on its back wheel for a moment.</summary>
    public static readonly Clip Wheelie = Clip.Once("Wheelie", 1.5f, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .14f, -.08f, .45f, 1.08f, .6f, 1, 1, 1, 1.3f, 0);
        pose.Turn(Root, x: -34 * up);
        pose.Move(Root, y: .35f * up);
        pose.Squash(Body, .1f * Knock(t - 1.3f));
    });

    /// <summary>Worries: presses both hands to the cheeks and sways from foot to foot.</summary>
    public static readonly Clip Worrying = Clip.Once("Worrying", 2, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .25f, 1.08f, .4f, 1, 1.6f, 1, 2, 0);
        float sway = Swing(t, 1.6f) * amount;
        pose.Turn(Hips, z: 5 * sway);
        pose.Turn(Body, x: -6 * amount, z: 4 * sway);
        pose.TurnBoth(ArmRight, x: -64 * amount, y: -26 * amount);
        pose.TurnBoth(ElbowRight, x: -88 * amount);
        pose.Turn(Head, x: -14 * amount, z: 8 * sway);
        pose.Squash(Root, .03f * Swing(t, 3.2f) * amount);
        pose.Face = t is > .15f and < 1.8f ? Face.Sad : null;
    });

    /// <summary>Hugs a small animal and rocks it.</summary>
    public static readonly Clip Hugging = Clip.Loop("Hugging", 1.6f, static (pose, t) =>
    {
        float rock = Swing(t, .625f);
        pose.Turn(Hips, z: 6 * rock);
        pose.Turn(Body, x: -5, z: 5 * rock);
        pose.TurnBoth(ArmRight, x: -66, y: -34);
        pose.TurnBoth(ElbowRight, x: -34, y: -38);
        pose.Turn(Head, x: 9, z: 12 + 5 * rock);
        pose.Squash(Body, .02f * Swing(t, 1.25f));
        pose.Face = Face.InLove;
    });

    /// <summary>Teases: sticks out the tongue with the hands at the ears, and then turns around and wiggles the bottom.</summary>
    public static readonly Clip Provoking = Clip.Once("Provoking", 2.4f, static (pose, t) =>
    {
        float ears = Keys(t, 0, 0, .2f, 1.08f, .32f, 1, .95f, 1, 1.15f, 0);
        float flutter = Swing(t, 5) * ears;
        float back = Keys(t, 1, 0, 1.3f, 1, 2.05f, 1, 2.35f, 0);
        float wiggle = Swing(t - 1.3f, 3.4f) * Keys(t, 1.25f, 0, 1.4f, 1, 1.95f, 1, 2.1f, 0);
        pose.Move(Root, y: .16f * MathF.Abs(Swing(t, 2.5f)) * ears + .35f * (Arc(t, 1, 1.3f) + Arc(t, 2.05f, 2.35f)));
        pose.Turn(Root, y: 180 * back);
        pose.Turn(Hips, y: 20 * wiggle, z: 10 * Swing(t, 2.5f) * ears + 14 * wiggle);
        pose.Turn(Body, x: 34 * Keys(t, 1.2f, 0, 1.4f, 1, 1.95f, 1, 2.15f, 0) - 6 * ears);
        pose.TurnBoth(ArmRight, x: -16 * ears, z: 92 * ears + 6 * flutter);
        pose.TurnBoth(ElbowRight, x: -14 * ears, z: 52 * ears + 18 * flutter);
        pose.Turn(Head, x: -8 * ears, y: 70 * Keys(t, 1.3f, 0, 1.5f, 1, 1.9f, 1, 2.1f, 0), z: 12 * Swing(t, 2.5f, .1f) * ears);
        pose.Squash(Root, .06f * MathF.Abs(wiggle));
        pose.Face = t is > .1f and < 1.2f ? Face.Silly : t < 2.3f ? Face.Cheeky : null;
    });

    /// <summary>Threatens with a raised finger, and stamps a foot at the end.</summary>
    public static readonly Clip Threatening = Clip.Once("Threatening", 1.9f, static (pose, t) =>
    {
        float amount = Keys(t, 0, 0, .12f, -.15f, .3f, 1.08f, .42f, 1, 1.4f, 1, 1.9f, 0);
        float wag = Swing(t - .3f, 3.2f) * amount;
        float stamp = Keys(t, 1.1f, 0, 1.3f, 1, 1.4f, 0);
        Akimbo(pose, amount, left: true);
        pose.Squash(Root, -.07f * amount + .18f * Knock(t - 1.4f));
        pose.Turn(Body, x: 14 * amount, z: 4 * wag);
        pose.Turn(ArmRight, x: -96 * amount, z: 20 * amount + 24 * wag);
        pose.Turn(ElbowRight, x: -18 * amount, z: 12 * wag);
        pose.Turn(LegRight, x: -52 * stamp);
        pose.Turn(Head, x: -6 * amount, y: 8 * wag);
        pose.Face = t is > .1f and < 1.75f ? Face.Angry : null;
    });

    /// <summary>Grips the bars of the cell and shakes them.</summary>
    public static readonly Clip RattlingBars = Clip.Once("RattlingBars", 1.9f, static (pose, t) =>
    {
        float grip = Keys(t, 0, 0, .18f, 1, 1.55f, 1, 1.9f, 0);
        float pull = Keys(t, .1f, 0, .3f, 1, .42f, -.5f, .8f, 1, .92f, -.5f, 1.3f, 1, 1.42f, -.3f, 1.7f, 0);
        pose.Turn(Root, x: -9 * pull);
        pose.Squash(Root, .05f * MathF.Abs(pull));
        pose.TurnBoth(ArmRight, x: -78 * grip, y: -8 * grip);
        pose.TurnBoth(ElbowRight, x: -22 * grip * (1 - MathF.Max(0, pull)));
        pose.TurnBoth(LegRight, x: -8 * pull, z: 8 * grip);
        pose.Turn(Head, x: 12 * pull, z: 7 * Swing(t, 2) * grip);
        pose.Face = t < 1.6f ? Face.Grumpy : null;
    });

    /// <summary>Spins through the air with outstretched arms and legs.</summary>
    public static readonly Clip ThrownAway = Clip.Once("ThrownAway", 1.1f, static (pose, t) =>
    {
        float star = Keys(t, 0, 0, .1f, 1.1f, .95f, 1, 1.1f, 0);
        pose.Turn(Root, x: -14 * star, y: 1080 * Math.Clamp(t, 0, 1));
        pose.TurnBoth(ArmRight, z: 82 * star);
        pose.TurnBoth(LegRight, z: 42 * star);
        pose.Squash(Root, -.08f * star);
        pose.Face = t < .9f ? Face.Screaming : Face.Silly;
    });

    /// <summary>Reaches up and catches a falling doughnut.</summary>
    public static readonly Clip CatchingDonut = Clip.Once("CatchingDonut", 1.1f, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .14f, 1.06f, .34f, 1, .62f, .3f, 1.1f, 0);
        float joy = Keys(t, .4f, 0, .55f, 1, .85f, 1, 1.1f, 0);
        pose.Turn(ArmRight, x: -150 * up - 40 * joy * (1 - up), z: 8 * up);
        pose.Turn(Head, x: -24 * up + 8 * joy);
        pose.Turn(Body, x: -8 * up);
        pose.Squash(Root, .13f * Knock(t - .33f) - .05f * up);
        pose.Turn(ArmLeft, z: -30 * up);
        pose.Face = t < .34f ? Face.Surprised : t < 1 ? Face.InLove : null;
    });

    /// <summary>Throws a doughnut straight up.</summary>
    public static readonly Clip ThrowingUp = Clip.Once("ThrowingUp", .8f, static (pose, t) =>
    {
        float up = Keys(t, 0, 0, .18f, -.3f, .4f, 1.1f, .55f, 1, .8f, 0);
        pose.Turn(ArmRight, x: -150 * up);
        pose.Turn(Head, x: -16 * MathF.Max(0, up));
        pose.Squash(Root, .1f * Keys(t, 0, 0, .2f, 1, .35f, 0));
    });
}
