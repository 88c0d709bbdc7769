namespace Mobbi.SchoolDays;

/// <summary>Uninterruptible rides of a figure in the schoolyard: down the whale's slide, and out of the toy rocket.</summary>
sealed class YardRide(Tottle_BELL figure)
{
    /// <summary>Distance that the figure bounces along the ground after the slide, in units.</summary>
    const float BounceLength = 3;

    /// <summary>Duration of the figure's jump to the top of the slide, in seconds.</summary>
    const float SlideJumpSeconds = .25f;

    /// <summary>Task coroutine: the figure slides down the whale, bounces along on its bottom, and is cheered.</summary>
    public IEnumerator<Wait> SlideDown(FigureTask task, WhaleController_BELL slide)
    {
        figure.BeginUninterruptible(Tottle_BELL.UninterruptibleTask.Riding);
        try
        {
            yield return figure.HopTo(task, () => slide.StartPoint, SlideJumpSeconds, height: 1);
            figure.IsTouchable = true;
            yield return task.Step(onComplete => slide.SlideDown(figure, onComplete));
            var position = figure.Transform.Position;
            var landingPosition = (position + BounceLength * figure.Transform.Forward) with { Y = figure.groundLevel, Z = position.Z };
            yield return task.Step(onComplete => figure.TrySetState(
                new BounceOnButtState(landingPosition, onComplete, figure.bounceOnButtMult)));
        }
        finally { figure.EndUninterruptible(); }
        SceneController_BELL.Instance.Celebrate();
        figure.ContinueAfterRide();
    }

    /// <summary>Task coroutine: the figure jumps out of the landed rocket.</summary>
    public IEnumerator<Wait> LeaveRocket(FigureTask task, Transform target)
    {
        try
        {
            yield return figure.HopTo(task, () => target.Position, seconds: 1, height: 1);
            yield return task.TurnTo(PracticeFigure.Viewer);
        }
        finally
        {
            figure.CurrentPlaygroundArea = Tottle_BELL.PlaygroundArea.None;
            figure.IsTouchable = true;
        }
        figure.ContinueAfterRide();
    }
}
