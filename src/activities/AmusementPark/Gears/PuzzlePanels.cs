namespace Mobbi.AmusementPark;

/// <summary>
/// Animated panels of the gear puzzle: the board swings into view when the player arrives, and the tray follows after the train.
/// </summary>
sealed class PuzzlePanels(GearsPuzzleController game)
{
    readonly SwingingPanel board = new(game.gearBoardGroup,
        hiddenOffset: GearsPuzzleController.ToBoardPosition(0, 1800), overshoot: GearsPuzzleController.ToBoardPosition(0, 340));

    // The tray starts beyond the edge of even the widest phones.
    readonly SwingingPanel tray = new(game.selectionPanelGroup,
        hiddenOffset: GearsPuzzleController.ToBoardPosition(840, 0), overshoot: GearsPuzzleController.ToBoardPosition(150, 0));

    Coroutine? boardReveal;
    Coroutine? trayReveal;

    /// <summary>Whether the board is fully in view and has stopped moving.</summary>
    public bool IsBoardActive => board.IsAtRest;

    /// <summary>Hides the board and the tray immediately, without an animation.</summary>
    public void Hide()
    {
        boardReveal?.Stop();
        board.MoveOutOfView();
        HideTray();
    }

    public void HideTray()
    {
        trayReveal?.Stop();
        game.selectionPanelGroup.Object.IsActive = false;
    }

    /// <summary>Makes the board swing into view, followed by the train and the tray.</summary>
    public void RevealBoard()
    {
        HideTray();
        game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        game.Restart(ref boardReveal, ShowBoardAndTrain());
    }

    IEnumerator<Wait> ShowBoardAndTrain()
    {
        const float TrainDelay = .5f;
        yield return Wait.For(board.SwingIntoView());
        yield return Wait.Seconds(TrainDelay);
        game.train.DriveOn(RevealSelectionPanel);
    }

    /// <summary>Makes the tray swing into view. Has no effect in a level without a tray.</summary>
    public void RevealSelectionPanel()
    {
        if (!game.IsActiveScene || !game.HasTray) return;
        game.selectionPanelGroup.Object.IsActive = true;
        game.PlayAudio(GearsPuzzleController.AudioID.Item_Transition);
        game.Restart(ref trayReveal, tray.SwingIntoView());
    }

    /// <summary>Stops the animations of the board and the tray. Called when the player leaves the scene.</summary>
    public void Stop()
    {
        boardReveal?.Stop();
        trayReveal?.Stop();
    }
}
