using Vantaro.Games;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test double for the games platform's SDK. Provides the player's language, and records whether the access button is shown.
/// </summary>
sealed class FakeGamesSdk : IVantaroGamesSdk, IProfilesApi, IAccessApi
{
    public string Language = "de";
    public bool IsButtonShown;
    public IAccessApi? AccessApi => this;
    public IProfilesApi ProfilesApi => this;
    public ITelemetryApi TelemetryApi => throw new NotSupportedException();
    public ProfileResult GetCurrentProfile() => Language == "" ? new(CurrentProfile: null, new("nobody")) : new(new(Language));
    public void ShowVantaroAccessButton() => IsButtonShown = true;
    public void HideVantaroAccessButton() => IsButtonShown = false;
}
