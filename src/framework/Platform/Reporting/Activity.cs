namespace Mobbi;

/// <summary>An activity, as parents read about it.</summary>
public struct Activity
{
    public string title;

    /// <summary>Left out in <see cref="BuildUtils.IsBrindle"/>.</summary>
    public bool hideOnLowEndDevices;

    public ActivitySection[] sectionData;

    /// <summary>In minutes.</summary>
    public float totalTime;

    /// <summary>The minutes of the longest section, to draw the others beside it.</summary>
    public float normalizedTime;
}
