namespace Quillmark.Analytics;

/// <summary>Something that has happened, with what is worth knowing about it.</summary>
public sealed class AnalyticsEvent(string name)
{
    public string Name => name;

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>A later value of the same key replaces the earlier one.</summary>
    public void Add(string key, string value) => Values[key] = value;
}
