using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WinterHoliday;

using static Joint;
using static JointPair;

/// <summary>Animation clips of the skaters' tricks: jumps, spins, and a glide on one leg.</summary>
static class SkateTricks
{
    const float AxelTakeOffTime = .34f, AxelLandingTime = .98f;
    const float StarTakeOffTime = .3f, StarLandingTime = .86f;

    /// <summary>Animation clip of an axel: a jump with two full turns.</summary>
    public static readonly Clip Axel = CreateTrick("Axel", seconds: 1.5f, static (pose, t) =>
    {
        float crouch = Peak(t, 0, .22f, .36f);
        float jump = Arc(t, AxelTakeOffTime, AxelLandingTime);
        float turnProgress = InterpolateKeys(t, (.3f, 0), (.62f, .55f), (1, 1));
        float armSpread = Plateau(t, .95f, 1.1f, 1.3f, 1.5f);
        float legLift = Peak(t, .95f, 1.08f, 1.5f);

        pose.Squash(Root, .24f * crouch - .1f * jump + .22f * DampedOscillation(t - AxelLandingTime, frequency: 3, damping: 9));
        pose.Move(Root, y: 1.25f * jump);
        pose.Rotate(Root, y: 720 * turnProgress);
        pose.RotatePair(Arms, x: -50 * jump, y: -30 * jump, z: 60 * armSpread);
        pose.Rotate(LegLeft, x: 36 * legLift);
    }, (AxelTakeOffTime, SkateEvents.Leap), (.5f, SkateEvents.Wow), (AxelLandingTime, SkateEvents.Landed));

    /// <summary>Animation clip of a spiral: a glide on one leg, with the other leg stretched back and the arms spread.</summary>
    public static readonly Clip Spiral = CreateTrick("Spiral", seconds: 2.1f, static (pose, t) =>
    {
        float stretch = InterpolateKeys(t, (0, 0), (.35f, 1.08f), (.5f, 1), (1.7f, 1), (2.1f, 0));
        float flap = SineWave(t, 2) * stretch;

        pose.Rotate(Root, x: 34 * stretch);
        pose.Rotate(LegLeft, x: 66 * stretch);
        pose.Rotate(LegRight, x: -34 * stretch);
        pose.RotatePair(Arms, z: 82 * stretch + 9 * flap);
        pose.Rotate(Head, x: -32 * stretch);
    }, (.4f, SkateEvents.Wow));

    /// <summary>Animation clip of a sit spin with three full turns.</summary>
    public static readonly Clip SitSpin = CreateTrick("Sit spin", seconds: 2.2f, static (pose, t) =>
    {
        float crouch = Plateau(t, 0, .35f, 1.7f, 2.2f);
        float turnProgress = InterpolateKeys(t, (.1f, 0), (1.1f, .52f), (2, 1));

        pose.Squash(Root, .22f * crouch);
        pose.Rotate(Root, y: -1080 * turnProgress);
        pose.Rotate(LegRight, x: -82 * crouch);
        pose.RotatePair(Arms, x: -78 * crouch, y: -16 * crouch);
        pose.Rotate(Body, x: 16 * crouch);
    }, (.2f, SkateEvents.Push), (.8f, SkateEvents.Wow), (1.7f, SkateEvents.Turned));

    /// <summary>Animation clip of an upright spin with raised arms and three full turns.</summary>
    public static readonly Clip Pirouette = CreateTrick("Pirouette", seconds: 2, static (pose, t) =>
    {
        const float StopTime = 1.75f;
        float stretch = Plateau(t, 0, .3f, 1.6f, 2);
        float turnProgress = InterpolateKeys(t, (.1f, 0), (1, .5f), (1.8f, 1));

        pose.Squash(Root, -.12f * stretch + .12f * DampedOscillation(t - StopTime, frequency: 3, damping: 9));
        pose.Rotate(Root, y: 1080 * turnProgress);
        pose.RotatePair(Arms, z: 150 * stretch);
        pose.Rotate(LegLeft, x: -30 * stretch, z: -10 * stretch);
    }, (.2f, SkateEvents.Push), (.7f, SkateEvents.Wow));

    /// <summary>Animation clip of a jump with spread arms and legs.</summary>
    public static readonly Clip StarJump = CreateTrick("Star jump", seconds: 1.3f, static (pose, t) =>
    {
        float crouch = Peak(t, 0, .2f, .32f);
        float jump = Arc(t, StarTakeOffTime, StarLandingTime);

        pose.Squash(Root, .26f * crouch - .08f * jump + .24f * DampedOscillation(t - StarLandingTime, frequency: 3, damping: 9));
        pose.Move(Root, y: 1.1f * jump);
        pose.RotatePair(Arms, z: 118 * jump + 20 * crouch);
        pose.RotatePair(Legs, z: 44 * jump);
        pose.Rotate(Head, x: -12 * jump);
    }, (StarTakeOffTime, SkateEvents.Leap), (.4f, SkateEvents.Wow), (StarLandingTime, SkateEvents.Landed));

    /// <summary>
    /// Creates the animation clip of a trick with an excited-looking skater. The clip ends with the event <see cref="SkateEvents.Done"/>.
    /// </summary>
    static Clip CreateTrick(string name, float seconds, Action<Pose, float> applyPose, params ClipEvent[] events) =>
        Clip.Once(name, seconds, (pose, t) =>
        {
            applyPose(pose, t);
            pose.Face = t < seconds - .2f ? Face.Excited : Face.Happy;
        }) with { Events = [.. events, (seconds - .05f, SkateEvents.Done)] };
}
