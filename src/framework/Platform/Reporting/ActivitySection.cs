namespace Mobbi;

/// <summary>Play time in a sub-scene, as an entry of the parents' play time report.</summary>
public struct ActivitySection
{
    /// <summary>Translation key of the sub-scene's name. Also used to store the play time.</summary>
    public string title;

    public string learningGoal;

    /// <summary>Play time in the sub-scene, in minutes, rounded up.</summary>
    public float time;
}
