using Quillmark.Localisation;
using Vantaro.Games.Performance.Telemetry;

namespace Vantaro.Games;

/// <summary>
/// Default games SDK without online services. The player profile has the system language, and telemetry is written to a local file.
/// </summary>
sealed class OfflineGamesSdk : IVantaroGamesSdk, IProfilesApi, ITelemetryApi
{
    readonly TelemetryFile telemetry = new();

    public IAccessApi? AccessApi => null;

    public IProfilesApi ProfilesApi => this;

    public ITelemetryApi TelemetryApi => this;

    public ProfileResult GetCurrentProfile()
    {
        var (language, country) = SystemLocale.Default;
        // There are separate translations for Spain and Latin America.
        return new(new(language == "es" && country is not ("" or "ES") ? "es-419" : language));
    }

    public void LogEvent(InGameEvent gameEvent) => telemetry.Add(gameEvent);
}
