using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>Disco dance of a figure in the schoolyard.</summary>
sealed class YardDance(Tottle_BELL figure)
{
    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>
    /// Task coroutine: the figure starts to dance. It gets off the whale or the see-saw first, but dances sitting on other seats.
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
