namespace Vantaro.Games;

/// <summary>Entry point to the services of the platform on which the app runs.</summary>
public interface IVantaroGamesSdk
{
    /// <summary>Interface that controls the access button, or null if the platform has no such button.</summary>
    IAccessApi? AccessApi { get; }

    IProfilesApi ProfilesApi { get; }

    ITelemetryApi TelemetryApi { get; }
}
