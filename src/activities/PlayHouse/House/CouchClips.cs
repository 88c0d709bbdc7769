using static Toybox.Curves;

namespace Mobbi.PlayHouse;

using static Joint;
using static JointPair;

/// <summary>Animation clips of kids bouncing on the couch and the bed, sliding, and doing tricks in mid-air.</summary>
static class CouchClips
{
    /// <summary>Duration of a jump on the couch, in seconds.</summary>
    const float JumpSeconds = .8f;

    const float WobbleSeconds = .8f;

    /// <summary>Time at which the rider leaves the rocking horse's saddle in <see cref="HorseBackflip"/>, in seconds.</summary>
    const float SaddleExitTime = .45f;

    /// <summary>Animation clip of a simple jump.</summary>
    public static readonly Clip Jumping = Clip.Once("CouchJump", JumpSeconds, static (pose, t) => PoseFlight(pose, t, spread: .25f));

    /// <summary>Animation clip of a star jump, with arms and legs spread.</summary>
    public static readonly Clip StarJump = Clip.Once("StarJump", JumpSeconds, static (pose, t) => PoseFlight(pose, t, spread: 1));

    /// <summary>Animation clip of a jump with a full turn about the vertical axis.</summary>
    public static readonly Clip SpinJump = Clip.Once("SpinJump", JumpSeconds, static (pose, t) =>
    {
        PoseFlight(pose, t, spread: .45f);
        pose.Rotate(Root, y: 360 * InterpolateKeys(t, (.05f, 0), (.7f, 1)));
    });

    /// <summary>Animation clip of a backflip.</summary>
    public static readonly Clip Backflip = Clip.Once("Backflip", JumpSeconds, static (pose, t) => PoseFlip(pose, t));

    /// <summary>Animation clip of a character leaning back in the saddle of the rocking horse, and then doing a backflip.</summary>
    public static readonly Clip HorseBackflip = Clip.Once("HorseBackflip", seconds: 1.3f, static (pose, t) =>
    {
        const float FlipSpeed = 1.25f;
        if (t < SaddleExitTime) RockingClips.Back.Evaluate(pose, t);
        else PoseFlip(pose, (t - SaddleExitTime) * FlipSpeed);
    });

    /// <summary>Animation clip of a character wobbling after the last jump and coming to rest.</summary>
    public static readonly Clip Wobbling = Clip.Once("Wobbling", WobbleSeconds, static (pose, t) =>
    {
        float strength = InterpolateKeys(t, (0, 0), (.08f, 1), (WobbleSeconds, 0));
        pose.Squash(Body, .16f * DampedOscillation(t));
        pose.Rotate(Body, z: 14 * SineWave(t, 3) * strength);
        pose.Rotate(Head, z: 14 * SineWave(t, 3, phase: -.15f) * strength);
        pose.RotatePair(Arms, z: 50 * strength);
        pose.Face = Face.Laughing;
    });

    /// <summary>Animation clip of a character flying off the end of the slide.</summary>
    public static readonly Clip Booped = Clip.Loop("Booped", seconds: .5f, static (pose, t) =>
    {
        PlaygroundClips.Sliding.Evaluate(pose, 2 * t);
        pose.RotatePair(Arms, x: 50 * SineWave(t, 4));
        pose.Face = Face.Surprised;
    });

    /// <summary>Animation clip of a character falling towards the couch or the bed, with raised arms and bent legs.</summary>
    public static readonly Clip Diving = Clip.Loop("Diving", seconds: .5f, static (pose, t) =>
    {
        pose.RotatePair(Arms, z: 105 + 10 * SineWave(t, 4));
        pose.RotatePair(Legs, x: -35, z: 14);
        pose.Rotate(Head, x: 12);
        pose.Face = Face.Excited;
    });

    /// <summary>Animation clip of a character sitting on the couch and fidgeting.</summary>
    public static readonly Clip Jiggling = Clip.Loop("Jiggling", seconds: 4, static (pose, t) =>
    {
        SeatedClips.Sitting.Evaluate(pose, t);
        pose.Squash(Body, .05f * SineWave(t, 2.5f) * Arc(t, 0, 2));
        pose.Rotate(LegRight, x: 16 * SineWave(t, 1.25f));
        pose.Rotate(LegLeft, x: -16 * SineWave(t, 1.25f));
    }) with { LeavesHeadFree = true };

    static void PoseFlight(Pose pose, float t, float spread)
    {
        float air = InterpolateKeys(t, (.03f, 0), (.25f, 1), (.55f, 1), (JumpSeconds, 0));
        pose.Squash(Root, .25f * InterpolateKeys(t, (0, 1), (.12f, -.3f), (.4f, 0)));
        pose.RotatePair(Arms, z: (85 + 35 * spread) * air);
        pose.RotatePair(Legs, z: 48 * spread * air);
        pose.Rotate(Head, x: -10 * air);
        pose.Face = spread > .9f ? Face.Laughing : Face.Excited;
    }

    static void PoseFlip(Pose pose, float t)
    {
        float tuck = Arc(t, .05f, .7f);
        PoseFlight(pose, t, spread: 0);
        pose.Move(Hips, y: 1.6f * tuck);
        pose.Rotate(Hips, x: -360 * InterpolateKeys(t, (.05f, 0), (.68f, 1)));
        pose.RotatePair(Legs, x: -70 * tuck);
    }
}
