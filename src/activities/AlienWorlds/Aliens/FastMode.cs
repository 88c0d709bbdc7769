namespace Mobbi.SpaceShuttle;

/// <summary>Fast mode of the game with the aliens, in which many red aliens appear for some seconds.</summary>
sealed class FastMode(MoleManager game)
{
    /// <summary>Maximum number of aliens that are visible at once at the beginning.</summary>
    const int InitialMaxMolesUp = 7;

    /// <summary>Duration of the fast mode, in seconds.</summary>
    const float Duration = 8;

    /// <summary>Playback pitch of the music. 1 is the normal pitch.</summary>
    const float MusicPitch = 1.5f;

    Coroutine? timer;

    public bool IsActive => timer is { IsRunning: true };

    static SceneController_WHAC Controller => SceneController_WHAC.Instance;

    /// <summary>Replaces all visible aliens with red ones. Called when the player has tapped a red alien.</summary>
    public void Start(Mole redAlien)
    {
        Controller.currentPitch = MusicPitch;
        game.maxMolesUp = InitialMaxMolesUp;
        game.HideAll();
        foreach (var mole in game.moles) mole.ChangeToRedTemporarily();
        game.After(redAlien.Delay, game.PopUpMoleRoutine);
        game.After(ref timer, Duration, End);
    }

    /// <summary>Hides all aliens and restores their normal colours. After a moment, the normal game continues.</summary>
    public void End()
    {
        timer?.Stop();
        Controller.currentPitch = 1;
        game.HideAll();
        foreach (var mole in game.moles) mole.ChangeColor();
        game.After(MoleManager.PauseSeconds, game.PopUpMoleRoutine);
    }
}
