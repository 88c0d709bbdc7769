using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.OnTheRoad;

/// <summary>What the vehicles of the journey do.</summary>
static class RoadMoves
{
    static readonly Clip swerving = Clip.Loop("Swerving", 1, static (pose, t) =>
    {
        pose.Turn(Joint.Body, z: 2.6f * Swing(t, 2));
        pose.Move(Joint.Body, y: .06f * MathF.Abs(Swing(t, 2)));
    });

    // Once round on the spot, with the back coming round first.
    static readonly Clip spinning = Clip.Once("Spinning out", 1.5f, static (pose, t) =>
    {
        pose.Turn(Joint.Root, y: 360 * Keys(t, 0, 0, .12f, -.03f, 1.05f, 1.06f, 1.3f, 1));
        pose.Turn(Joint.Body, z: 6 * Arc(t, 0, 1.2f));
        pose.Squash(Joint.Body, .06f * Settle(t - 1.1f, 2));
    });

    /// <summary>Chugs along; sways while a finger leads it, and spins round on what is slippery.</summary>
    public static readonly AnimatorController Car = ThingMoves.Looping(RideClips.Chugging).With("Open car",
        On("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>The same on water.</summary>
    public static readonly AnimatorController Canoe = ThingMoves.Looping(RideClips.Sailing).With("Canoe on a pond",
        On("spinOut", spinning), While("isDragged", swerving)) with { Floats = ["dragDirection"] };

    /// <summary>A figure that has drunk too much lemonade shows it for two seconds.</summary>
    public static readonly AnimatorController Traveller = FigureMoves.Figure.With("Traveller",
        On("NeedsLoo", OutingClips.NeedingToPee.Once(), called: "Hopping about"));

    /// <summary>The ones at the roadside feel a finger, and call.</summary>
    public static readonly AnimatorController Grazer = AnimalMoves.Animal.WithAliases("TapReact = Tap", "Collision = Tap", "Signal = Call");

    /// <summary>Lies on the road until something touches it.</summary>
    public static readonly AnimatorController Skin = ThingMoves.Default.WithAliases("Collision = Bounce");
}
