namespace Mobbi.CreativeBuilding;

/// <summary>Navigation between the brick models of a puzzle book. A level is the 0-based index of a model.</summary>
sealed class ModelNavigation(ReferencePanel panel)
{
    /// <summary>Index of the model in view.</summary>
    public int LevelInView
    {
        get => Pages.CurrentNavigatedLevel;
        private set => Pages.CurrentNavigatedLevel = value;
    }

    /// <summary>Index of the most recently started model, or -1 if none has been started.</summary>
    public int NewestLevel => Controller.NewestLevel;

    /// <summary>Index of the next model for the player to build.</summary>
    public int UpcomingLevel => Controller.CurrentLevel;

    public bool IsFirstLevelInView => LevelInView <= 0;

    public bool IsUpcomingLevelInView => LevelInView == UpcomingLevel;

    public bool CanGoForward => LevelInView < LastReachableLevel;

    /// <summary>Index of the last unlocked model. Finishing the newest model unlocks the next one.</summary>
    int LastReachableLevel => Controller is { BuildComplete: true, HasNextBlueprint: true } ? UpcomingLevel : NewestLevel;

    FreeBuildController Controller => panel.freeBuildController;

    FreeBuildLevelTransition Pages => panel.freeBuildLevelTransition;

    /// <summary>Selects the next model for the player to build, without moving the camera.</summary>
    public void ResetToUpcomingLevel() => LevelInView = UpcomingLevel;

    /// <summary>Moves the camera to the page of a model.</summary>
    public void GoTo(int level)
    {
        Pages.LevelTransition(level - LevelInView);
        LevelInView = level;
    }
}
