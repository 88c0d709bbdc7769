namespace Mobbi;

/// <summary>Play time of an activity, for the report to parents.</summary>
public struct Activity
{
    public string title;

    /// <summary>Whether the activity is omitted in the <see cref="BuildUtils.IsBrindle"/> edition.</summary>
    public bool hideOnLowEndDevices;

    public ActivitySection[] sectionData;

    /// <summary>Total play time in minutes.</summary>
    public float totalTime;

    /// <summary>Play time of the section with the longest play time, in minutes. Determines the scale of the bars.</summary>
    public float normalizedTime;
}
