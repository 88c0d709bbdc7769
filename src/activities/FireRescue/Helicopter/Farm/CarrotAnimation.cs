using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FireRescue;

/// <summary>Animation clips and animator controller for a carrot plant, which grows in three steps.</summary>
static class CarrotAnimation
{
    static readonly Clip seed = Clip.Loop("Seed", seconds: 1, static (pose, _) => Grow(pose, smallLeaves: 0, largeLeaves: 0, rise: 0));
    static readonly Clip small = Clip.Loop("Small", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 1, largeLeaves: 0, rise: 0));
    static readonly Clip large = Clip.Loop("Large", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 0, largeLeaves: 1, rise: 0));
    static readonly Clip ripe = Clip.Loop("Ripe", seconds: 2, static (pose, t) => Sway(pose, t, smallLeaves: 0, largeLeaves: 1, rise: 1));

    static readonly Clip growingSmallLeaves = CreateGrowthClip("Small_Leaves", static (pose, t) =>
    {
        float smallLeaves = InterpolateKeys(t, (.1f, 0), (.5f, 1.25f), (.7f, .9f), (.9f, 1));
        Grow(pose, smallLeaves, largeLeaves: 0, rise: 0);
    });

    static readonly Clip growingLargeLeaves = CreateGrowthClip("Large_Leaves", static (pose, t) =>
    {
        float smallLeaves = InterpolateKeys(t, (.1f, 1), (.3f, 0));
        float largeLeaves = InterpolateKeys(t, (.2f, 0), (.55f, 1.2f), (.75f, .92f), (.95f, 1));
        Grow(pose, smallLeaves, largeLeaves, rise: 0);
    });

    // Animation clip of a carrot wriggling and then popping out of the soil.
    static readonly Clip popping = CreateGrowthClip("Carrot_Pop", static (pose, t) =>
    {
        float rise = InterpolateKeys(t, (.35f, 0), (.55f, 1.45f), (.8f, .9f), (.95f, 1));
        Grow(pose, smallLeaves: 0, largeLeaves: 1, rise);
        pose.Rotate(Joint.Body, z: t < .45f ? 9 * SineWave(t, 6) : 0);
        pose.Squash(Joint.Body, .2f * Envelopes.ImpactPulse(t - .78f));
    }, (.5f, CarrotPlant.PoppedEvent));

    public static readonly AnimatorController Controller = new AnimatorController("Carrot plant",
        new AnimatorLayer("Growth",
            WhenTriggered("Small_Leaves", growingSmallLeaves) with { BlendSeconds = .05f },
            WhenTriggered("Large_Leaves", growingLargeLeaves) with { BlendSeconds = .05f },
            WhenTriggered("Carrot_Pop", popping) with { BlendSeconds = .05f },
            While("Complete | Grown > 2.5", ripe),
            While("Grown > 1.5", large),
            While("Grown > .5", small),
            Else(seed)))
    {
        Bools = ["Complete"],
        Ints = ["Grown"],
        Triggers = ["Small_Leaves", "Large_Leaves", "Carrot_Pop"],
    };

    static Clip CreateGrowthClip(string name, Action<Pose, float> evaluate, params ClipEvent[] events) =>
        Clip.Once(name, seconds: 1, evaluate) with { Events = [.. events, (.95f, CarrotPlant.FinishedEvent)] };

    static void Sway(Pose pose, float t, float smallLeaves, float largeLeaves, float rise)
    {
        Grow(pose, smallLeaves, largeLeaves, rise);
        pose.Rotate(FarmModels.SmallLeaves, z: 4 * SineWave(t, .5f));
        pose.Rotate(FarmModels.LargeLeaves, z: 4 * SineWave(t, .5f));
    }

    // Sets the growth of the carrot plant: the sizes of the small and the large leaves, and the height of the carrot below them. All values
    // run from 0 to 1.
    static void Grow(Pose pose, float smallLeaves, float largeLeaves, float rise)
    {
        const float MinScale = .001f;
        float smallScale = MathF.Max(smallLeaves, MinScale);
        float largeScale = MathF.Max(largeLeaves, MinScale);
        pose.Scale(FarmModels.SmallLeaves, smallScale, smallScale, smallScale);
        pose.Scale(FarmModels.LargeLeaves, largeScale, largeScale, largeScale);
        pose.Move(Joint.Body, y: rise * FarmModels.RiseHeight);
    }
}
