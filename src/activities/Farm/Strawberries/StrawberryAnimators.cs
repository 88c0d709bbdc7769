using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animator controllers for the strawberry patch: the plants, the watering can and the customers.</summary>
static class StrawberryAnimators
{
    /// <summary>Joint of the seed, the first growth stage of a strawberry plant.</summary>
    public const Joint Seed = Joint.Head;

    /// <summary>Joint of the sprout, the second growth stage of a strawberry plant.</summary>
    public const Joint Sprout = Joint.Body;

    /// <summary>Joint of the bush, the last growth stage of a strawberry plant.</summary>
    public const Joint Bush = Joint.Hair;

    const float Forever = float.PositiveInfinity;

    static readonly Clip wobbling = Clip.Once("Wobbling", seconds: 1.2f, (pose, t) =>
    {
        pose.Rotate(Joint.Root, z: 14 * DampedOscillation(t, frequency: 3, damping: 3));
        pose.Squash(Joint.Root, .14f * DampedOscillation(t, frequency: 4, damping: 4));
    });

    static readonly Clip fidgeting = Clip.Once("Fidgeting", seconds: 1, (pose, t) =>
    {
        pose.Move(Seed, y: .7f * Arc(t, 0, .35f) + .4f * Arc(t, .4f, .7f));
        pose.Rotate(Seed, z: 20 * DampedOscillation(t, frequency: 3, damping: 3));
    });

    static readonly Clip pouring = Clip.Loop("Pouring", seconds: 1, (pose, t) => pose.Rotate(Joint.Body, z: 48 + 3 * SineWave(t, 2)));

    // Animation clip of a waving customer. Customers come from the right, turn towards the camera and wave with the arm that is closest to
    // it.
    static readonly Clip wavingLeft = Clip.Once("WavingLeft", seconds: 1.6f, (pose, t) =>
    {
        float up = InterpolateKeys(t, (0, 0), (.34f, 1.08f), (.46f, 1), (1.25f, 1), (1.6f, 0));
        float wag = SineWave(t, 2.6f) * up;
        pose.Rotate(Joint.Body, y: -55 * up);
        pose.Rotate(Joint.ArmLeft, x: -14 * up, z: -102 * up - 8 * wag);
        pose.Rotate(Joint.ElbowLeft, z: -14 * up - 34 * wag);
    });

    public static readonly AnimatorController Customer = AnimalControllers.Person
        .With(new AnimatorLayer("Near arm", WhenTriggered("WaveLeft", wavingLeft)) { Joints = [.. ArmClips.Left, Joint.Body] });

    public static readonly AnimatorController Plant = new AnimatorController("Strawberry plant")
        .With(new AnimatorLayer("Growth",
            CreateStage("SpawnSeed", DropSeed),
            CreateStage("NewGrowth", GrowSprout),
            CreateStage("NewBuds", GrowBush),
            CreateStage("Hidden", HidePlant),
            Else(Clip.Loop("Unsown", seconds: 1, HidePlant))))
        .With(new AnimatorLayer("Prompts",
            WhenTriggered("Wobble", wobbling),
            WhenTriggered("WobbleSeed", fidgeting)) { IsAdditive = true });

    public static readonly AnimatorController WateringCan = new AnimatorController("Watering can")
        .With(new AnimatorLayer("Tilt",
            While("IsPouring", pouring) with { BlendSeconds = .2f },
            Else(RideClips.Still) with { BlendSeconds = .25f }))
        .With(new AnimatorLayer("Prompts",
            WhenTriggered("Wobble", wobbling),
            WhenTriggered("StopWobble", Clip.Once("Still", seconds: .1f, (_, _) => { }))) { IsAdditive = true });

    static AnimatorState CreateStage(string trigger, Action<Pose, float> animate) =>
        WhenTriggered(trigger, Clip.Once(trigger, seconds: 1.2f, animate)) with { HoldSeconds = Forever, BlendSeconds = 0 };

    static void DropSeed(Pose pose, float t)
    {
        SetStageSizes(pose, seed: InterpolateKeys(t, (0, 0), (.15f, 1)));
        pose.Move(Seed, y: 4 * (1 - Easing.Bounce.Out(MathF.Min(t / 1.1f, 1))));
    }

    static void GrowSprout(Pose pose, float t) =>
        SetStageSizes(pose, seed: InterpolateKeys(t, (0, 1), (.1f, 1.2f), (.25f, 0)), sprout: GetSpringingSize(t - .1f));

    static void GrowBush(Pose pose, float t) => SetStageSizes(pose, sprout: 1, bush: GetSpringingSize(t));

    static void HidePlant(Pose pose, float t) => SetStageSizes(pose);

    static float GetSpringingSize(float t) => InterpolateKeys(t, (0, 0), (.25f, 1.2f), (.45f, .93f), (.65f, 1.03f), (.85f, 1));

    static void SetStageSizes(Pose pose, float seed = 0, float sprout = 0, float bush = 0)
    {
        pose.Scale(Seed, seed, seed, seed);
        pose.Scale(Sprout, sprout, sprout, sprout);
        pose.Scale(Bush, bush, bush, bush);
    }
}
