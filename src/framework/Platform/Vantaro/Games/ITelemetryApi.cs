using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>Sends telemetry events to the platform.</summary>
public interface ITelemetryApi
{
    void LogEvent(InGameEvent gameEvent);
}
