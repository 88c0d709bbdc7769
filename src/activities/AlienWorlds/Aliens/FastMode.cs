namespace Mobbi.SpaceShuttle;

/// <summary>Fast mode of the whack-a-mole game: for a few seconds, only red aliens pop up, and more of them at once.</summary>
sealed class FastMode(MoleManager game)
{
    /// <summary>Initial limit on the number of visible aliens. Each tap on a red alien lowers it by one.</summary>
    const int InitialMaxMolesUp = 7;

    /// <summary>Duration of the fast mode, in seconds.</summary>
    const float Duration = 8;

    /// <summary>Music pitch multiplier during fast mode.</summary>
    const float MusicPitch = 1.5f;

    Coroutine? timer;

    public bool IsActive => timer is { IsRunning: true };

    static SceneController_WHAC Controller => SceneController_WHAC.Instance;

    /// <summary>Starts fast mode: all aliens disappear, and red ones pop up. Called when the player taps a red alien.</summary>
    public void Start(Mole redAlien)
    {
        Controller.currentPitch = MusicPitch;
        game.maxMolesUp = InitialMaxMolesUp;
        game.HideAll();
        foreach (var mole in game.moles) mole.ChangeToRedTemporarily();
        game.After(redAlien.Delay, game.PopUpMoleRoutine);
        game.After(ref timer, Duration, End);
    }

    /// <summary>Ends fast mode: hides all aliens, restores their normal colours, and resumes the normal game.</summary>
    public void End()
    {
        timer?.Stop();
        Controller.currentPitch = 1;
        game.HideAll();
        foreach (var mole in game.moles) mole.ChangeColor();
        game.After(MoleManager.PauseSeconds, game.PopUpMoleRoutine);
    }
}
