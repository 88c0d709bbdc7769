namespace Mobbi;

/// <summary>Play time of an activity (mini-game), as an entry of the parents' play time report.</summary>
public struct Activity
{
    public string title;

    /// <summary>
    /// Whether the activity is left out of the report in the Brindle edition of the app (<see cref="BuildUtils.IsBrindle"/>).
    /// </summary>
    public bool hideOnLowEndDevices;

    public ActivitySection[] sectionData;

    /// <summary>Total play time of the activity, in minutes.</summary>
    public float totalTime;

    /// <summary>Longest play time of any section of the activity, in minutes. The bars in the report are scaled relative to it.</summary>
    public float normalizedTime;
}
