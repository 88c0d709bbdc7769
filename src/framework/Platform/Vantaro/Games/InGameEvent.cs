namespace Vantaro.Games.Performance.Telemetry;

/// <summary>Something that has happened in a game.</summary>
public class InGameEvent(string name)
{
    public string name = name;

    /// <summary>What is worth knowing about it, as a JSON object.</summary>
    public virtual string ToJson() => "{}";
}
