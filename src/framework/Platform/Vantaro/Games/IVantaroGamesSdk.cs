namespace Vantaro.Games;

/// <summary>What the platform that the app is played on offers.</summary>
public interface IVantaroGamesSdk
{
    /// <summary>None where the platform has no button of its own.</summary>
    IAccessApi? AccessApi { get; }

    IProfilesApi ProfilesApi { get; }

    ITelemetryApi TelemetryApi { get; }
}
