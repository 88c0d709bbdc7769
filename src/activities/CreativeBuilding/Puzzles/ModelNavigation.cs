namespace Mobbi.CreativeBuilding;

/// <summary>Navigation between the brick models of a puzzle book. All levels are 0-based indices of models.</summary>
sealed class ModelNavigation(ReferencePanel panel)
{
    /// <summary>Model in view.</summary>
    public int LevelInView
    {
        get => Pages.CurrentNavigatedLevel;
        private set => Pages.CurrentNavigatedLevel = value;
    }

    /// <summary>Model that the player has started last, or -1.</summary>
    public int NewestLevel => Controller.NewestLevel;

    /// <summary>Model that the player starts next.</summary>
    public int UpcomingLevel => Controller.CurrentLevel;

    public bool IsFirstLevelInView => LevelInView <= 0;

    public bool IsUpcomingLevelInView => LevelInView == UpcomingLevel;

    public bool CanGoForward => LevelInView < LastReachableLevel;

    /// <summary>Last model to which the player can go. The next model is available as soon as the newest one is finished.</summary>
    int LastReachableLevel => Controller is { BuildComplete: true, HasNextBlueprint: true } ? UpcomingLevel : NewestLevel;

    FreeBuildController Controller => panel.freeBuildController;

    FreeBuildLevelTransition Pages => panel.freeBuildLevelTransition;

    /// <summary>Starts at the next model, without moving the camera.</summary>
    public void ResetToUpcomingLevel() => LevelInView = UpcomingLevel;

    /// <summary>Moves the camera to the page of a model.</summary>
    public void GoTo(int level)
    {
        Pages.LevelTransition(level - LevelInView);
        LevelInView = level;
    }
}
