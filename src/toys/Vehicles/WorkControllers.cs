using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Toybox.Toys.Vehicles;

/// <summary>Creates animator controllers for machines that run or open. They extend <see cref="ObjectControllers.Default"/>.</summary>
static class WorkControllers
{
    // Keyframes of the opening animation, from 0 for closed to 1 for open, with anticipation at the start and overshoot at the end.
    static readonly (float Progress, float Opening)[] openingKeys = [(0, 0), (.1f, -.03f), (.75f, 1.05f), (.9f, .98f), (1, 1)];
    static readonly (float Progress, float Opening)[] closingKeys = [(0, 1), (.1f, 1.03f), (.78f, 0), (.86f, .04f), (.94f, 0)];

    /// <summary>
    /// Creates an animator controller for a machine. The trigger "Work" plays the working animation once. While the parameter "IsWorking"
    /// is set, it loops.
    /// </summary>
    /// <param name="work">Working animation, which starts and ends in the rest pose.</param>
    /// <param name="idle">Idle animation, such as a running engine. Null for none.</param>
    public static AnimatorController CreateWorking(Clip work, Clip? idle = null)
    {
        var baseController = ObjectControllers.GetLoopController(idle ?? RideClips.Still);
        var baseLayer = baseController.Layers[0];
        var conditionalStates = baseLayer.States.SkipLast(1);
        var idleState = baseLayer.States[^1];
        var workOnce = WhenTriggered("Work", work with { Loops = false }, name: "Work");
        var keepWorking = While("IsWorking", work, name: "Working");
        return baseController with
        {
            Name = work.Name,
            Bools = [.. baseController.Bools, "IsWorking"],
            Triggers = [.. baseController.Triggers, "Work"],
            Layers = [baseLayer with { States = [workOnce, .. conditionalStates, keepWorking, idleState] }],
        };
    }

    /// <summary>
    /// Creates an animator controller for an object that opens and closes, such as a cupboard. It has the triggers "Open" and "Close", and
    /// the parameter "IsOpen".
    /// </summary>
    /// <param name="poseOpening">Poses the object for a given opening, from 0 (closed) to 1 (open). During a movement, the values go
    /// slightly beyond this range.</param>
    /// <param name="idle">Animation of the closed object. Null for none.</param>
    public static AnimatorController CreateOpenable(float seconds, Action<Pose, float> poseOpening, Clip? idle = null) =>
        ObjectControllers.GetLoopController(idle ?? RideClips.Still).WithOpening(seconds, poseOpening);

    /// <summary>Returns a copy of the animator controller that can also open and close the object.</summary>
    public static AnimatorController WithOpening(this AnimatorController controller, float seconds, Action<Pose, float> poseOpening)
    {
        var open = Clip.Once("Open", seconds, (pose, t) => poseOpening(pose, InterpolateKeys(t / seconds, openingKeys)));
        var close = Clip.Once("Close", seconds, (pose, t) => poseOpening(pose, InterpolateKeys(t / seconds, closingKeys)));
        var opened = Clip.Loop("Opened", seconds: 1, (pose, _) => poseOpening(pose, 1));
        var layer = controller.Layers[0];
        return controller with { Layers = [layer with { States = [.. layer.States.Select(ReplaceClip)] }] };

        AnimatorState ReplaceClip(AnimatorState state) => state.Name switch
        {
            "Open" => state with { Clip = open },
            "Close" => state with { Clip = close },
            "Opened" => state with { Clip = opened },
            _ => state,
        };
    }
}
