using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Animations of the engine's face. It breathes while the train stands still, bobs during the ride, and takes a deep breath before it
/// whistles.
/// </summary>
static class EngineAnimators
{
    static readonly Clip waiting = Clip.Loop("Waiting", seconds: 2.5f, (pose, t) => pose.Squash(Joint.Head, .02f * SineWave(t, .4f)));

    static readonly Clip running = Clip.Loop("Running", seconds: 1, (pose, t) =>
    {
        pose.Squash(Joint.Head, .04f * SineWave(t, 4));
        pose.Rotate(Joint.Head, z: 4 * SineWave(t, 2));
    });

    static readonly Clip tooting = Clip.Once("Tooting", seconds: 1.1f, (pose, t) =>
    {
        float toot = Arc(t, .08f, .4f) + Arc(t, .45f, .95f);
        pose.Squash(Joint.Head, .2f * Arc(t, 0, .14f) - .14f * toot);
        pose.Rotate(Joint.Head, x: -16 * toot, z: 7 * DampedOscillation(t - .1f, frequency: 2, damping: 3) * Arc(t, 0, 1.1f));
    });

    public static readonly AnimatorController Face = new("Engine",
        new("Whole face", WhenTriggered("Toot", tooting) with { BlendSeconds = .04f }, While("IsRunning", running), Else(waiting)),
        AnimalControllers.Eyelids)
    {
        Bools = ["IsRunning", "EyesOpen = 1"],
        Triggers = ["Toot", "EyeBlink"],
    };
}
