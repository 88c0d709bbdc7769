namespace Mobbi.SchoolDays;

/// <summary>Walks of a figure at the start and end of the school break: out to its spot in the yard, and back inside.</summary>
sealed class BreakWalk(Tottle_BELL figure)
{
    static readonly ReturnStyle onTime = new(HumanExpression.Shy, ExpressionSeconds: 5, ShouldRun: false);
    static readonly ReturnStyle late = new(HumanExpression.EmbarrassedRed, ExpressionSeconds: 2, ShouldRun: true);

    /// <summary>Facial expression and pace of a figure returning to the school.</summary>
    readonly record struct ReturnStyle(Vector3 Expression, float ExpressionSeconds, bool ShouldRun);

    /// <summary>Task coroutine: the figure cheers, goes to its spot in the schoolyard and waves.</summary>
    public IEnumerator<Wait> GoOut(FigureTask task)
    {
        figure.SetInYard(false);
        figure.BeginUninterruptible(Tottle_BELL.UninterruptibleTask.Coming);
        try
        {
            figure.PlayCelebrationSound();
            yield return task.Seek(figure.sceneStandingPoint, Tottle_BELL.HomeDistance, doRun: figure.IsKid);
            yield return task.TurnTo(PracticeFigure.Viewer);
            figure.SetInYard(true);
            figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
        }
        finally { figure.EndUninterruptible(); }
        figure.WaveAtCamera();
    }

    /// <summary>Task coroutine: the figure walks back into the school.</summary>
    public IEnumerator<Wait> GoInside(FigureTask task) => ReturnToSchool(task, onTime);

    /// <summary>Task coroutine: the figure runs back into the school because it is late.</summary>
    public IEnumerator<Wait> HurryInside(FigureTask task) => ReturnToSchool(task, late);

    IEnumerator<Wait> ReturnToSchool(FigureTask task, ReturnStyle style)
    {
        figure.BeginUninterruptible(Tottle_BELL.UninterruptibleTask.Leaving);
        try
        {
            // The figure may still be jumping onto equipment.
            yield return task.WaitUntilReady();
            if (figure.IsAttached) yield return figure.equipmentVisit.HopOff(task);
            figure.PushExpression(style.Expression, style.ExpressionSeconds, overwritePreviousExpressions: true);
            var exit = figure.offSceneStandingPoint;
            // The figure leaves in a straight line, so the marker moves to the figure's depth until the figure has arrived.
            exit.Position = exit.Position with { Z = figure.Transform.Position.Z };
            yield return task.TurnTo(exit);
            yield return task.Seek(exit, doRun: style.ShouldRun);
            figure.SetInYard(false);
            figure.Transform.Position = figure.initialRespawnPosition;
        }
        finally
        {
            figure.offSceneStandingPoint.Position = figure.initialRespawnPosition;
            figure.EndUninterruptible();
        }
    }
}
