namespace Toybox;

/// <summary>The selected quality setting, and the <see cref="Quality"/> level that results from it.</summary>
public static class SelectedQuality
{
    const int DefaultIndex = 2;

    static int index = DefaultIndex;

    /// <summary>
    /// Names of the quality settings, indexed by <see cref="Index"/>. All settings from index 2 on use <see cref="Quality.High"/>.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = ["Simplest", "Simple", "Good", "Better", "Fine", "Finest", "Best"];

    /// <summary>Raised when <see cref="Index"/> has changed. The next frame is drawn with the new quality.</summary>
    public static event Action? Changed;

    /// <summary>Index of the selected quality setting in <see cref="Names"/>.</summary>
    public static int Index
    {
        get => index;
        set
        {
            int newIndex = Math.Clamp(value, 0, Names.Count - 1);
            if (newIndex == index) return;
            index = newIndex;
            Changed?.Invoke();
        }
    }

    /// <summary>Current quality level: that of the selected setting, but no higher than <see cref="Limit"/>.</summary>
    public static Quality Level => Quality.All[Math.Min(index, (Limit ?? Quality.High).Rank)];

    /// <summary>Highest quality level that the device can render smoothly, or null if this has not been measured yet.</summary>
    public static Quality? Limit { get; set; }

    internal static void Reset()
    {
        Index = DefaultIndex;
        Limit = null;
    }
}
