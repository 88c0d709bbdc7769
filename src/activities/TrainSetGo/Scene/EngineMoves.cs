using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Animations of the engine's face: it breathes while the train stands, bobs during the ride, and takes a deep breath before it whistles.
/// </summary>
static class EngineMoves
{
    static readonly Clip waiting = Clip.Loop("Waiting", 2.5f, (pose, t) => pose.Squash(Joint.Head, .02f * Swing(t, .4f)));

    static readonly Clip running = Clip.Loop("Running", 1, (pose, t) =>
    {
        pose.Squash(Joint.Head, .04f * Swing(t, 4));
        pose.Turn(Joint.Head, z: 4 * Swing(t, 2));
    });

    static readonly Clip tooting = Clip.Once("Tooting", 1.1f, (pose, t) =>
    {
        float toot = Arc(t, .08f, .4f) + Arc(t, .45f, .95f);
        pose.Squash(Joint.Head, .2f * Arc(t, 0, .14f) - .14f * toot);
        pose.Turn(Joint.Head, x: -16 * toot, z: 7 * Settle(t - .1f, 2, 3) * Arc(t, 0, 1.1f));
    });

    public static readonly AnimatorController Face = new("Engine",
        new("Whole face", On("Toot", tooting) with { BlendSeconds = .04f }, While("IsRunning", running), Else(waiting)),
        AnimalMoves.Eyelids)
    {
        Bools = ["IsRunning", "EyesOpen = 1"],
        Triggers = ["Toot", "EyeBlink"],
    };
}
