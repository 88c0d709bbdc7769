namespace Mobbi;

/// <summary>Play time report of a sub-scene for the parents.</summary>
public struct ActivitySection
{
    /// <summary>Text term of the section's name. Play time is stored under it.</summary>
    public string title;

    public string learningGoal;

    /// <summary>Play time in minutes, rounded up.</summary>
    public float time;
}
