using static Toybox.Curves;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>
/// Animation clips of round people that differ from those of the small figures. All others are in <see cref="FigureClips"/>.
/// </summary>
public static class PersonClips
{
    /// <summary>Fast walk, which replaces running for round people.</summary>
    public static readonly Clip Trotting = Clip.Loop("Trotting", .56f, (pose, t) => Waddle(pose, t, 1 / .56f, 1.35f));

    /// <summary>Waddling walk with short legs and a large belly.</summary>
    public static readonly Clip Walking = Clip.Loop("Walk", .8f, (pose, t) => Waddle(pose, t, 1.25f, 1)) with
    {
        IdleClip = FigureClips.Idling, Fast = Trotting, FastSpeed = 2, LegHeight = .85f,
        Events = [(.2f, FigureClips.Step), (.6f, FigureClips.Step)],
    };

    public static readonly Clip WalkingHolding = Clip.Loop("Walk-Holding", .8f, (pose, t) =>
    {
        Waddle(pose, t, 1.25f, 1);
        FigureClips.Embrace(pose, 2 * Swing(t, 2.5f));
    }) with { IdleClip = FigureClips.Holding, LegHeight = .85f, Events = Walking.Events };

    /// <summary>Riding an animal. The rider sits still while the animal stands.</summary>
    public static readonly Clip Riding = Clip.Loop("Riding", .8f, (pose, t) =>
    {
        float jolt = MathF.Abs(Swing(t, 1.25f));
        float late = MathF.Abs(Swing(t, 1.25f, -.08f));
        float sway = Swing(t, 1.25f);
        Straddle(pose);
        pose.Move(Root, y: .12f * jolt);
        pose.TurnBoth(LegRight, z: 9 * jolt);
        pose.Turn(Body, x: 10 - 9 * late, z: 3 * sway);
        pose.Squash(Body, .05f - .08f * jolt);
        pose.TurnBoth(ArmRight, x: -54 + 14 * late, y: -10);
        pose.TurnBoth(ElbowRight, x: -22, y: -14);
        pose.Turn(Head, x: 7 * late - 6, z: -4 * sway);
    }) with { IdleClip = Clip.Loop("Mounted", 4, (pose, t) =>
    {
        float breath = Swing(t, .5f);
        Straddle(pose);
        pose.Squash(Body, .012f * breath);
        pose.TurnBoth(ArmRight, x: -44 + breath, y: -10);
        pose.TurnBoth(ElbowRight, x: -22, y: -14);
        pose.Turn(Head, z: -2.5f * Swing(t, .25f), x: 1.5f * breath);
    }) };

    /// <summary>Putting down an object with both hands.</summary>
    public static readonly Clip PuttingDown = Clip.Once("PutDownItem", 1.1f, (pose, t) =>
    {
        float bend = Keys(t, 0, 0, .45f, 1, .62f, 1, .9f, -.08f, 1.1f, 0);
        float hold = Keys(t, .5f, 1, .7f, 0);
        pose.Turn(Body, x: 40 * bend);
        pose.Turn(Head, x: -12 * bend);
        pose.Move(Hips, y: -.03f * bend, z: -.12f * bend);
        pose.TurnBoth(LegRight, z: 5 * bend);
        pose.TurnBoth(ArmRight, x: -52 * hold - 20 * bend, y: -12 * hold, z: 16 * (1 - hold) * bend);
        pose.TurnBoth(ElbowRight, x: -38 * hold, y: -26 * hold);
        pose.Squash(Root, .07f * Arc(t, .2f, .7f) - .05f * Settle(t - .9f, 3, 8));
    }) with { Events = [(.6f, HandClips.Release)] };

    /// <summary>Poses a person who walks with a waddle.</summary>
    /// <param name="frequency">Number of double steps per second.</param>
    /// <param name="amplitude">Length of the steps, relative to a normal walk.</param>
    static void Waddle(Pose pose, float t, float frequency, float amplitude)
    {
        float stride = Swing(t, frequency);
        float pass = Swing(t, frequency, .25f);
        float lift = MathF.Abs(pass);
        pose.Turn(LegRight, x: -25 * amplitude * stride, z: 2 + 5 * MathF.Max(0, pass));
        pose.Turn(LegLeft, x: 25 * amplitude * stride, z: -2 - 5 * MathF.Max(0, -pass));
        pose.Turn(Hips, z: 7 * pass);
        pose.Move(Hips, x: -.07f * pass, y: .05f * lift - .02f);
        pose.Turn(Body, x: 5 * amplitude - 2, y: -9 * amplitude * stride, z: 3 * Swing(t, frequency, .17f));
        pose.Squash(Body, .045f * amplitude * (.5f - Swing(t, frequency * 2, .08f)));
        pose.Turn(ArmRight, x: 24 * amplitude * stride, z: 9 + 5 * lift);
        pose.Turn(ArmLeft, x: -24 * amplitude * stride, z: -9 - 5 * lift);
        pose.TurnBoth(ElbowRight, x: -14 - 26 * (amplitude - 1));
        pose.Turn(Head, x: -3 * (amplitude - 1), y: 6 * amplitude * stride, z: -7 * Swing(t, frequency, .17f));
    }

    static void Straddle(Pose pose)
    {
        pose.Seat = 1;
        pose.TurnBoth(LegRight, x: -58, z: 34);
        pose.TurnBoth(FootRight, x: 10);
    }
}
