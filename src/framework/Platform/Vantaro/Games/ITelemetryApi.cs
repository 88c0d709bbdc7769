using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

public interface ITelemetryApi
{
    void LogEvent(InGameEvent gameEvent);
}
