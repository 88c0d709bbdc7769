namespace Mobbi;

/// <summary>Play time of an activity (mini-game), for the report to parents.</summary>
public struct Activity
{
    public string title;

    /// <summary>Whether the activity is omitted in the <see cref="BuildUtils.IsBrindle"/> edition.</summary>
    public bool hideOnLowEndDevices;

    public ActivitySection[] sectionData;

    /// <summary>Total play time of the activity, in minutes.</summary>
    public float totalTime;

    /// <summary>Longest play time of a section of the activity, in minutes. Determines the scale of the bars in the report.</summary>
    public float normalizedTime;
}
