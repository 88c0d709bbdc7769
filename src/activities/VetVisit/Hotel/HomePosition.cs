namespace Mobbi.AtTheVet;

/// <summary>
/// Home position of a figure in front of the pet hotel. The figure returns to it after it has run away or has been dragged away.
/// </summary>
sealed class HomePosition(PracticeFigure figure, Transform home)
{
    /// <summary>Registers the event handlers that make the figure return.</summary>
    public void RegisterHandlers()
    {
        figure.Require<FigureCollisionHandler>().OnFleeComplete += _ => ReturnIfOffscreen();
        figure.OnDragEnd += (_, _) => figure.WhenIdle(() =>
        {
            if (figure.IsTouchable && !figure.IsBusy) figure.StartTask(WalkBack);
        });
    }

    /// <summary>Makes the figure walk back to its home position if it is off the screen.</summary>
    public void ReturnIfOffscreen()
    {
        if (!figure.IsTouchable) return;
        bool isVisible = Camera.GetCameraOf(figure).IsInView(figure.Transform.Position, margin: 1);
        if (!isVisible) figure.StartTask(WalkBack);
    }

    IEnumerator<Wait> WalkBack(FigureTask task)
    {
        yield return task.Seek(home, stoppingDistance: .2f);
        yield return task.TurnTo(PracticeFigure.Viewer);
    }
}
