using Mobbi.AttachPoints;
using Mobbi.Tottle;

namespace Mobbi.TrainSetGo;

/// <summary>Task for a figure that plugs the charger into the train.</summary>
sealed class PluggingIn(SceneController_TWSH wash, TSG_Tottle figure)
{
    static AttachPoint Socket => SceneController_TWSH.chargerAttachPoint;

    /// <summary>Coroutine that makes the figure walk to the train, plug in the charger and step aside.</summary>
    public IEnumerator<Wait> SeekTrainWithCharger(FigureTask task)
    {
        yield return task.Seek(Socket.Transform, stoppingDistance: 1, cancelCondition: () => !figure.IsHoldingCharger);
        if (!figure.IsHoldingCharger) yield break;
        wash.charger.Detach();
        wash.charger.AttachToPoint(Socket);
        // The figure steps aside, so that the player can reach the charger.
        yield return Wait.For(WaitByCharger(task));
    }

    /// <summary>Coroutine that makes the figure go to its spot beside the charger and turn to the player.</summary>
    /// <param name="doRun">Whether the figure runs instead of walking.</param>
    public IEnumerator<Wait> WaitByCharger(FigureTask task, bool doRun = false)
    {
        yield return task.Seek(wash.chargerRunPosition, stoppingDistance: .5f, doRun);
        yield return task.TurnTo(Camera.Main!.Transform);
    }
}
