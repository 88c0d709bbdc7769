using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>Starts the disco dance of a figure in the school yard.</summary>
sealed class YardDance(Tottle_BELL figure)
{
    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Coroutine of a task in which the figure starts to dance. It first gets off the whale or the see-saw. On other seats, it dances while
    /// sitting.
    /// </summary>
    public IEnumerator<Wait> Begin(FigureTask task)
    {
        var area = figure.CurrentPlaygroundArea;
        bool mustHopOff = figure.IsAttached && area is PlaygroundArea.Whale or PlaygroundArea.SeeSaw;
        if (mustHopOff)
        {
            yield return figure.equipmentVisit.HopOff(task);
            if (area == PlaygroundArea.Whale) yield return task.Seek(figure.sceneStandingPoint, HomeDistance, doRun: true);
        }
        if (!figure.IsAttached) yield return task.TurnTo(PracticeFigure.Viewer);
        yield return task.WaitUntilReady();
        if (Yard.IsDiscoDancing) figure.TrySetState(CreateDance());
    }

    ITottleState CreateDance() =>
        figure.IsSitting ? new DiscoDanceSittingLoopState() : new DiscoDanceLoopState(answersTaps: figure.IsKid);
}
