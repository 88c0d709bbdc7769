using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Vehicles;

/// <summary>Creates animator controllers for machines. They extend those of <see cref="ThingMoves"/> by work and by opening.</summary>
static class WorkMoves
{
    /// <summary>Returns a controller that plays an animation once with the trigger "Work", or as long as "IsWorking" is set.</summary>
    /// <param name="work">Animation that begins and ends in the rest pose.</param>
    /// <param name="idle">Animation while the machine does not work, such as a running engine.</param>
    public static AnimatorController Working(Clip idle, Clip work)
    {
        var baseController = ThingMoves.Looping(idle);
        var baseLayer = baseController.Layers[0];
        return baseController with
        {
            Name = work.Name, Bools = [.. baseController.Bools, "IsWorking"], Triggers = [.. baseController.Triggers, "Work"],
            Layers =
            [
                baseLayer with
                {
                    States = [On("Work", work with { Loops = false }, called: "Work"), .. baseLayer.States.SkipLast(1),
                        While("IsWorking", work, called: "Working"), baseLayer.States[^1]],
                },
            ],
        };
    }

    /// <summary>Returns a controller that opens and closes with the triggers "Open" and "Close", or with "IsOpen".</summary>
    /// <param name="idle">Animation while the machine is closed.</param>
    /// <param name="poseOpening">Poses the machine for a value from 0 for closed to 1 for open. The value slightly overshoots both.</param>
    public static AnimatorController Opening(Clip idle, float seconds, Action<Pose, float> poseOpening)
    {
        var open = Clip.Once("Open", seconds, (pose, t) =>
            poseOpening(pose, Keys(t / seconds, 0, 0, .1f, -.03f, .75f, 1.05f, .9f, .98f, 1, 1)));
        var close = Clip.Once("Close", seconds, (pose, t) =>
            poseOpening(pose, Keys(t / seconds, 0, 1, .1f, 1.03f, .78f, 0, .86f, .04f, .94f, 0)));
        var opened = Clip.Loop("Opened", 1, (pose, _) => poseOpening(pose, 1));
        var baseController = ThingMoves.Looping(idle);
        return baseController with
        {
            Layers =
            [
                baseController.Layers[0] with
                {
                    States = [.. baseController.Layers[0].States.Select(state => state.Name switch
                    {
                        "Open" => state with { Clip = open },
                        "Close" => state with { Clip = close },
                        "Opened" => state with { Clip = opened },
                        _ => state,
                    })],
                },
            ],
        };
    }
}
