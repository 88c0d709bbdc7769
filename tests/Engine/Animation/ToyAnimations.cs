using static Toybox.AnimatorState;

namespace Toybox.Engine.Tests;

/// <summary>Animation clips and animator controller of the <see cref="AnimatedToy"/>.</summary>
static class ToyAnimations
{
    public static readonly Clip rest = Clip.Loop("Resting", seconds: 1, (pose, _) => pose.Move(Joint.Body, y: 1));
    public static readonly Clip walk =
        Clip.Loop("Walking", seconds: 1, (pose, t) => pose.Move(Joint.Body, x: t)) with { Events = [(.25f, "Left"), (.75f, "Right", 2)] };
    public static readonly Clip wave = Clip.Once("Waving", seconds: .5f, (pose, _) => pose.Rotate(Joint.ArmRight, z: 90));
    public static readonly Clip fall = Clip.Loop("Falling", seconds: .4f, (pose, _) => pose.Move(Joint.Body, y: 5));
    static readonly Clip sittingWave = wave with { Name = "Sitting-Waving" };
    static readonly Clip lift = Clip.Once("Lifting", seconds: 1, (pose, t) =>
    {
        pose.Rotate(Joint.ArmLeft, z: 100 * t);
        pose.Move(Joint.Body, z: 9);
    });
    static readonly Clip blink = Clip.Once("Blinking", seconds: .2f, (pose, _) => pose.Scale(Joint.EyeRight, 1, .5f, 1));

    /// <summary>Animator controller with a body layer, an arm layer with an adjustable weight, and an additive eye layer.</summary>
    public static readonly AnimatorController controller = new("Toy",
        new("Body",
            WhenTriggered("Fall", fall),
            WhenTriggered("Wave", sittingWave, condition: "IsSitting"),
            WhenTriggered("Wave", wave),
            While("Speed > .1", walk) with { SpeedParameter = "Speed" },
            Else(rest))
        {
            DefaultExitCondition = "IsIdle",
            Transitions = [new("Setting off", "Resting", "Walking") { BlendSeconds = .5f }],
        },
        new("Arm", Else(lift) with { TimeParameter = "Lift" }) { Joints = [Joint.ArmLeft], Weight = 0 },
        new("Eyes", WhenTriggered("Blink", blink) with { BlendSeconds = 0 }) { IsAdditive = true })
    {
        Bools = ["IsSitting", "IsIdle"],
        Ints = ["Count = 3"],
        Floats = ["Speed", "Lift"],
        Triggers = ["Wave", "Fall", "Blink"],
        FallbackClips = [Clip.Once("Dancing", seconds: 1, (_, _) => { })],
    };
}
