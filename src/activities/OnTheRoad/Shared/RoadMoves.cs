using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.OnTheRoad;

/// <summary>Animator controllers of the vehicles, people and animals on the road trip.</summary>
static class RoadMoves
{
    /// <summary>Animation of a vehicle while it is dragged.</summary>
    static readonly Clip swerving = Clip.Loop("Swerving", 1, static (pose, t) =>
    {
        pose.Turn(Joint.Body, z: 2.6f * Swing(t, 2));
        pose.Move(Joint.Body, y: .06f * MathF.Abs(Swing(t, 2)));
    });

    // Animation of a vehicle that spins on the spot once.
    static readonly Clip spinning = Clip.Once("Spinning out", 1.5f, static (pose, t) =>
    {
        pose.Turn(Joint.Root, y: 360 * Keys(t, 0, 0, .12f, -.03f, 1.05f, 1.06f, 1.3f, 1));
        pose.Turn(Joint.Body, z: 6 * Arc(t, 0, 1.2f));
        pose.Squash(Joint.Body, .06f * Settle(t - 1.1f, 2));
    });

    /// <summary>Controller of a car, which sways while dragged and can spin on the spot.</summary>
    public static readonly AnimatorController Car = ThingMoves.Looping(RideClips.Chugging).With("Open car",
        On("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>Controller of a canoe, which sways while dragged and can spin on the spot.</summary>
    public static readonly AnimatorController Canoe = ThingMoves.Looping(RideClips.Sailing).With("Canoe on a pond",
        On("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>Controller of a person on the trip, who hops on the spot when in need of a toilet.</summary>
    public static readonly AnimatorController Traveller = FigureMoves.Figure.With("Traveller",
        On("NeedsLoo", OutingClips.NeedingToPee.Once(), called: "Hopping about"));

    /// <summary>Controller of an animal at the roadside, which reacts to taps and calls.</summary>
    public static readonly AnimatorController Grazer = AnimalMoves.Animal.WithAliases("TapReact = Tap", "Collision = Tap", "Signal = Call");

    /// <summary>Controller of a banana skin, which bounces on a collision.</summary>
    public static readonly AnimatorController Skin = ThingMoves.Default.WithAliases("Collision = Bounce");
}
