using Mobbi.UI;

namespace Mobbi.OnboardingVideo;

/// <summary>Puts the parents' gate before what a button does.</summary>
public class OnboardingVideoAgeGateCheck : Component
{
    public event Action? onAgeGateSuccess, onAgeGateError;

    public void ShowAgeGateThen() => NavigationUtils.ShowAgeGateThen(() => onAgeGateSuccess?.Invoke(), () => onAgeGateError?.Invoke());
}
