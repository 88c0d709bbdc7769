namespace Vantaro.Games.Performance.Telemetry;

/// <summary>Base class for telemetry events with a name and parameters.</summary>
public class InGameEvent(string name)
{
    public string name = name;

    /// <summary>Returns the parameters of the telemetry event as a JSON object.</summary>
    public virtual string ToJson() => "{}";
}
