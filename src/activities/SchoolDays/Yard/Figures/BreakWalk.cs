namespace Mobbi.SchoolDays;

/// <summary>Walks of a figure at the beginning and at the end of a school break: out to its place in the yard, and back inside.</summary>
sealed class BreakWalk(Tottle_BELL figure)
{
    /// <summary>Coroutine of a task in which the figure cheers, goes to its place in the school yard, and waves.</summary>
    public IEnumerator<Wait> GoOut(FigureTask task)
    {
        figure.SetInYard(false);
        figure.BeginMission(Tottle_BELL.Mission.Coming);
        try
        {
            figure.PlayCelebrationSound();
            yield return task.Seek(figure.sceneStandingPoint, Tottle_BELL.HomeDistance, doRun: figure.IsKid);
            yield return task.TurnTo(PracticeFigure.Viewer);
            figure.SetInYard(true);
            figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        }
        finally { figure.EndMission(); }
        figure.WaveAtCamera();
    }

    /// <summary>Coroutine of a task in which the figure goes back into the school. If it is late, it runs.</summary>
    public IEnumerator<Wait> GoInside(FigureTask task, bool isLate)
    {
        figure.BeginMission(Tottle_BELL.Mission.Leaving);
        try
        {
            // The figure may still be jumping onto equipment.
            yield return task.WaitUntilReady();
            if (figure.IsAttached) yield return figure.equipmentVisit.HopOff(task);
            var (expression, duration) = isLate ? (HumanExpression.EmbarrassedRed, 2) : (HumanExpression.Shy, 5);
            figure.PushExpression(expression, duration, overwritePreviousExpressions: true);
            // The figure leaves in a straight line, so the marker moves to the figure's depth until the figure has arrived.
            var exit = figure.offSceneStandingPoint;
            exit.Position = exit.Position with { Z = figure.Transform.Position.Z };
            yield return task.TurnTo(exit);
            yield return task.Seek(exit, doRun: isLate);
            figure.SetInYard(false);
            figure.Transform.Position = figure.initialRespawnPosition;
        }
        finally
        {
            figure.offSceneStandingPoint.Position = figure.initialRespawnPosition;
            figure.EndMission();
        }
    }
}
