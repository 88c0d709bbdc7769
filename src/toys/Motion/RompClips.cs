using static Toybox.Curves;
using static Toybox.Toys.Motion.FeelingClips;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Animation clips of people who climb, slide and dance, or sit down and get up.</summary>
public static class RompClips
{
    /// <summary>Jump onto a seat. The person is in the air for the first .38 seconds, while code moves the person to the seat.</summary>
    public static readonly Clip JumpingToSit = Clip.Once("JumpingToSit", .9f, (pose, t) =>
    {
        float sit = Keys(t, .06f, 0, .36f, 1);
        float fly = Keys(t, .03f, 0, .2f, 1, .34f, 1, .6f, 0);
        float bump = Knock(t - .36f);
        pose.Seat = sit;
        pose.Squash(Root, .18f * Keys(t, 0, 0, .05f, 1, .12f, 0) - .08f * Arc(t, .08f, .38f) + .28f * bump);
        pose.Move(Root, y: .25f * Arc(t, .06f, .38f) + .14f * Arc(t, .48f, .68f));
        pose.Turn(Hips, x: -16 * fly);
        pose.TurnBoth(LegRight, x: -90 * Keys(t, .04f, 0, .24f, 1) - 20 * Arc(t, .4f, .7f), z: 5 * sit + 14 * fly);
        pose.TurnBoth(ArmRight, x: -22 * sit, z: 92 * fly - 8 * sit);
        pose.Turn(Head, x: 10 * fly + 14 * bump);
        pose.Face = t < .8f ? Face.Excited : null;
    });

    /// <summary>Landing on the bottom, followed by standing up.</summary>
    public static readonly Clip Plumping = Clip.Once("Plumping", 1.45f, (pose, t) =>
    {
        if (t < .65f) FigureClips.Landing.Evaluate(pose, t);
        else FigureClips.StandingUp.Evaluate(pose, t - .65f);
    });

    /// <summary>Climbing hand over hand.</summary>
    public static readonly Clip Climbing = Clip.Loop("Climbing", .7f, (pose, t) =>
    {
        float reach = Swing(t, 1 / .7f);
        float late = Swing(t, 1 / .7f, -.1f);
        float pull = Swing(t, 2 / .7f);
        pose.Turn(ArmRight, x: -96 - 32 * reach, y: 30);
        pose.Turn(ArmLeft, x: -96 + 32 * reach, y: -30);
        Reach(pose, ArmRight, .6f + .4f * reach);
        Reach(pose, ArmLeft, .6f - .4f * reach);
        pose.Turn(ElbowRight, x: -22 + 20 * late);
        pose.Turn(ElbowLeft, x: -22 - 20 * late);
        pose.Turn(LegRight, x: -36 + 34 * late, z: 6);
        pose.Turn(LegLeft, x: -36 - 34 * late, z: -6);
        pose.Move(Hips, x: .09f * late, y: .06f * pull, z: -.1f);
        pose.Turn(Hips, z: 8 * late);
        pose.Squash(Body, -.05f * pull);
        pose.Turn(Head, x: -17, z: -8 * late);
        pose.Face = Face.Brave;
    }) with { Events = [(.17f, FigureClips.Step), (.52f, FigureClips.Step)] };

    /// <summary>Sitting on a slide, leaning back with raised arms.</summary>
    public static readonly Clip Sliding = Clip.Loop("Sliding", 1, (pose, t) =>
    {
        float flutter = Swing(t, 3);
        float sway = Swing(t, 1);
        pose.Seat = 1;
        pose.Turn(Hips, x: -20, z: 6 * sway);
        pose.Turn(LegRight, x: -82 + 12 * flutter, z: 16);
        pose.Turn(LegLeft, x: -82 - 12 * flutter, z: -16);
        pose.Turn(ArmRight, x: -8, z: 84 + 16 * sway);
        pose.Turn(ArmLeft, x: -8, z: -84 + 16 * sway);
        Reach(pose, .8f);
        pose.TurnBoth(ElbowRight, z: 18 * flutter);
        pose.Turn(Head, x: 12, z: -8 * Swing(t, 1, -.12f));
        pose.Face = Face.Excited;
    });

    /// <summary>The twist, a dance that goes down to the floor and up again.</summary>
    public static readonly Clip Twisting = Clip.Loop("Twisting", 2, (pose, t) =>
    {
        float twist = Swing(t, 2);
        float low = Keys(t, 0, 0, .9f, 1, 1.2f, 1, 1.6f, -.4f, 2, 0);
        pose.Squash(Root, .2f * low);
        pose.Turn(Hips, y: 34 * twist, z: 7 * twist);
        pose.Move(Hips, x: .1f * twist);
        pose.TurnBoth(LegRight, z: 10 + 8 * low);
        pose.Turn(Body, x: 8 * low, y: -58 * Swing(t, 2, -.04f));
        pose.TurnBoth(ArmRight, x: -24, z: 30 - 20 * low);
        pose.TurnBoth(ElbowRight, x: -66);
        pose.Turn(Head, x: -10 * low, y: 20 * twist, z: -9 * Swing(t, 2, -.12f));
        pose.Face = low > .5f ? Face.Silly : Face.Laughing;
    });

    /// <summary>Disco dance that points at the sky and the floor, and ends in a spin.</summary>
    public static readonly Clip Pointing = Clip.Loop("Pointing", 2.8f, (pose, t) =>
    {
        float point = Keys(t % 1, 0, 0, .2f, 1.1f, .3f, 1, .5f, 1, .72f, -.08f, .82f, 0) * Keys(t, 1.9f, 1, 2, 0);
        float hip = 2 * point - 1;
        float spin = Keys(t, 1.9f, 0, 2.08f, -.05f, 2.62f, 1.03f, 2.8f, 1);
        float air = Arc(t, 2.08f, 2.6f);
        pose.Turn(Root, y: 360 * spin);
        pose.Move(Root, y: .4f * air);
        pose.Squash(Root, .06f - .13f * point - .1f * air + .14f * Arc(t, 1.9f, 2.1f) + .14f * Arc(t, 2.58f, 2.8f));
        pose.Move(Hips, x: .14f * hip);
        pose.Turn(Body, z: 13 * hip, y: -14 * (1 - point));
        pose.Turn(LegRight, z: 10 - 9 * hip);
        pose.Turn(LegLeft, z: -10 - 9 * hip);
        pose.Turn(ArmRight, x: -46 + 30 * point, y: -50 * (1 - point), z: 98 * point + 50 * air);
        Reach(pose, ArmRight, point);
        Akimbo(pose, 1, left: true);
        pose.Turn(Head, x: 4 - 16 * point, y: 14 * hip, z: 5 * hip);
        pose.Face = t > 2 ? Face.Excited : point > .5f ? Face.Winking : Face.Happy;
    });

    /// <summary>Chicken dance with flapping elbows and a waggling bottom.</summary>
    public static readonly Clip Flapping = Clip.Loop("Flapping", 2, (pose, t) =>
    {
        float tail = Keys(t, .85f, 0, 1.1f, 1, 1.75f, 1, 2, 0);
        float flap = Swing(t, 3) * (1 - tail);
        float waggle = Swing(t, 4) * tail;
        pose.Move(Root, y: .18f * MathF.Max(0, flap));
        pose.Squash(Root, .14f * tail - .08f * flap);
        pose.Turn(Hips, y: 30 * waggle);
        pose.Move(Hips, z: -.2f * tail, x: .08f * waggle);
        pose.Turn(Body, x: 6 + 26 * tail, y: -22 * waggle);
        pose.Turn(LegRight, x: -40 * MathF.Max(0, Swing(t, 1.5f)) * (1 - tail), z: 9);
        pose.Turn(LegLeft, x: -40 * MathF.Max(0, -Swing(t, 1.5f)) * (1 - tail), z: -9);
        pose.TurnBoth(ArmRight, x: 20 * tail, z: 42 + 34 * flap);
        pose.TurnBoth(ElbowRight, x: -30, z: -112);
        pose.Move(Head, z: .12f * flap);
        pose.Turn(Head, x: -6 - 26 * tail + 7 * flap);
        pose.Face = tail > .5f ? Face.Cheeky : Face.Singing;
    });

    /// <summary>Hurried walk in small steps, for a person who needs a toilet.</summary>
    public static readonly Clip HurryingToPee = Clip.Loop("HurryingToPee", .4f, (pose, t) =>
    {
        float step = Swing(t, 2.5f);
        OutingClips.NeedingToPee.Evaluate(pose, 0);
        pose.Move(Root, y: .1f * MathF.Abs(step));
        pose.Turn(Hips, y: 14 * step, z: 6 * step);
        pose.Turn(LegRight, x: -26 * step);
        pose.Turn(LegLeft, x: 26 * step);
    }) with { Events = [(.1f, FigureClips.Step), (.3f, FigureClips.Step)] };

    public static IReadOnlyList<Clip> All { get; } = [JumpingToSit, Climbing, Sliding, Twisting, Pointing, Flapping];
}
