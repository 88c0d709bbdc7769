using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Vehicles;

/// <summary>
/// What machines do when they are asked to, besides all that <see cref="ThingMoves"/> lets things do: work once at "Work" or as long as
/// "IsWorking" is on, and open in their own way.
/// </summary>
static class WorkMoves
{
    /// <param name="always">What it does between, such as an engine that runs.</param>
    /// <param name="work">Begins and ends at rest.</param>
    public static AnimatorController Working(Clip always, Clip work)
    {
        var animatorController = ThingMoves.Looping(always);
        var rows = animatorController.Layers[0].States;
        return animatorController with
        {
            Name = work.Name, Bools = [.. animatorController.Bools, "IsWorking"], Triggers = [.. animatorController.Triggers, "Work"],
            Layers =
            [
                animatorController.Layers[0] with
                {
                    States = [On("Work", work with { Loops = false }, called: "Work"), .. rows.SkipLast(1),
                        While("IsWorking", work, called: "Working"), rows[^1]],
                },
            ],
        };
    }

    /// <summary>Answers to "Open", "Close" and "IsOpen" with a movement of its own.</summary>
    /// <param name="gape">Bends a pose from shut (0) to open (1), and a little beyond.</param>
    public static AnimatorController Opening(Clip always, float seconds, Action<Pose, float> gape)
    {
        var open = Clip.Once("Open", seconds, (pose, t) => gape(pose, Keys(t / seconds, 0, 0, .1f, -.03f, .75f, 1.05f, .9f, .98f, 1, 1)));
        var close = Clip.Once("Close", seconds, (pose, t) => gape(pose, Keys(t / seconds, 0, 1, .1f, 1.03f, .78f, 0, .86f, .04f, .94f, 0)));
        var opened = Clip.Loop("Opened", 1, (pose, _) => gape(pose, 1));
        var animatorController = ThingMoves.Looping(always);
        return animatorController with
        {
            Layers =
            [
                animatorController.Layers[0] with
                {
                    States = [.. animatorController.Layers[0].States.Select(row => row.Name switch
                    {
                        "Open" => row with { Clip = open },
                        "Close" => row with { Clip = close },
                        "Opened" => row with { Clip = opened },
                        _ => row,
                    })],
                },
            ],
        };
    }
}
