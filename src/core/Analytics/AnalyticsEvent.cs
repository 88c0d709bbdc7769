namespace Quillmark.Analytics;

/// <summary>Named analytics event with a table of values.</summary>
public sealed class AnalyticsEvent(string name)
{
    public string Name => name;

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>Adds a value to the analytics event, or replaces the value that has the same key.</summary>
    public void Add(string key, string value) => Values[key] = value;
}
