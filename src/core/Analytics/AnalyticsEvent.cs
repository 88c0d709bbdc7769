namespace Quillmark.Analytics;

/// <summary>Analytics event with a name and key-value parameters.</summary>
public sealed class AnalyticsEvent(string name)
{
    public string Name => name;

    public Dictionary<string, string> Values { get; } = [];

    /// <summary>Adds a parameter to the analytics event, or overwrites the existing value of the key.</summary>
    public void Add(string key, string value) => Values[key] = value;
}
