namespace Mobbi.AtTheVet;

/// <summary>
/// Home position of a figure in front of the pet hotel. The figure walks back there after it has run off-screen or the player has dragged
/// it away.
/// </summary>
sealed class HomePosition(PracticeFigure figure, Transform home)
{
    /// <summary>Registers the event handlers that send the figure back to its home position.</summary>
    public void RegisterHandlers()
    {
        figure.Require<FigureCollisionHandler>().OnFleeComplete += _ => ReturnIfOffscreen();
        figure.OnDragEnd += (_, _) => figure.WhenIdle(() =>
        {
            if (figure.IsTouchable && !figure.IsBusy) figure.StartTask(WalkBack);
        });
    }

    /// <summary>Sends the figure back to its home position if it is off-screen.</summary>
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
