namespace Vantaro.Games;

/// <summary>Entry point to the online services of the platform on which the app runs.</summary>
public interface IVantaroGamesSdk
{
    /// <summary>
    /// Shows and hides the access button, which opens the platform's own pages, such as the player profile. Null if the platform has no
    /// such button.
    /// </summary>
    IAccessApi? AccessApi { get; }

    IProfilesApi ProfilesApi { get; }

    ITelemetryApi TelemetryApi { get; }
}
