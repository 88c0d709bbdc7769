using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.OnTheRoad;

/// <summary>Animator controllers for the vehicles, people and animals on the road trip.</summary>
static class RoadAnimators
{
    /// <summary>Animation clip of a vehicle swaying while the player drags it.</summary>
    static readonly Clip swerving = Clip.Loop("Swerving", seconds: 1, static (pose, t) =>
    {
        pose.Rotate(Joint.Body, z: 2.6f * SineWave(t, 2));
        pose.Move(Joint.Body, y: .06f * MathF.Abs(SineWave(t, 2)));
    });

    // Animation clip of a vehicle that spins on the spot once.
    static readonly Clip spinning = Clip.Once("Spinning out", seconds: 1.5f, static (pose, t) =>
    {
        pose.Rotate(Joint.Root, y: 360 * InterpolateKeys(t, (0, 0), (.12f, -.03f), (1.05f, 1.06f), (1.3f, 1)));
        pose.Rotate(Joint.Body, z: 6 * Arc(t, 0, 1.2f));
        pose.Squash(Joint.Body, .06f * DampedOscillation(t - 1.1f, frequency: 2));
    });

    /// <summary>Animator controller for a car, which sways while dragged and can spin out.</summary>
    public static readonly AnimatorController Car = ObjectControllers.GetLoopController(RideClips.Chugging)
        .With("Open car", WhenTriggered("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>Animator controller for a canoe, which sways while dragged and can spin on the spot.</summary>
    public static readonly AnimatorController Canoe = ObjectControllers.GetLoopController(RideClips.Sailing).With("Canoe on a pond",
        WhenTriggered("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>Animator controller for a traveller, who hops on the spot when desperate for the toilet.</summary>
    public static readonly AnimatorController Traveller = FigureControllers.Figure.With("Traveller",
        WhenTriggered("NeedsLoo", OutingClips.NeedingToPee.Once(), name: "Hopping about"));

    /// <summary>Animator controller for a roadside animal, which reacts to taps and makes its call.</summary>
    public static readonly AnimatorController RoadsideAnimal =
        AnimalControllers.Animal.WithAliases("TapReact = Tap", "Collision = Tap", "Signal = Call");

    /// <summary>Animator controller for a banana skin, which bounces on a collision.</summary>
    public static readonly AnimatorController BananaSkin = ObjectControllers.Default.WithAliases("Collision = Bounce");
}
