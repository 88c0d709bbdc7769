using Quillmark.Localisation;
using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>No platform at all: the player speaks the computer's language, and events stay in a file here.</summary>
sealed class OfflinePlatform : IVantaroGamesSdk, IProfilesApi, ITelemetryApi
{
    readonly TelemetryFile telemetry = new();

    public IAccessApi? AccessApi => null;

    public IProfilesApi ProfilesApi => this;

    public ITelemetryApi TelemetryApi => this;

    public ProfileResult GetCurrentProfile()
    {
        var (language, country) = SystemLocale.Default;
        // Where a country counts: Spanish is spoken in two ways.
        return new(new(language == "es" && country is not ("" or "ES") ? "es-419" : language));
    }

    public void LogEvent(InGameEvent gameEvent) => telemetry.Add(gameEvent);
}
