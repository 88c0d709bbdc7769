using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>Records events in the telemetry of the platform.</summary>
public interface ITelemetryApi
{
    void LogEvent(InGameEvent gameEvent);
}
