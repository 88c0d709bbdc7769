namespace Mobbi;

/// <summary>Play time in a sub-scene of an activity, as an entry of the parents' play time report.</summary>
public struct ActivitySection
{
    /// <summary>Translation key of the sub-scene's name. Also the key under which the play time is stored.</summary>
    public string title;

    public string learningGoal;

    /// <summary>Play time in the sub-scene, in minutes, rounded up.</summary>
    public float time;
}
