using Mobbi.UI;

namespace Mobbi.OnboardingVideo;

/// <summary>Shows the parental gate before the action of a button.</summary>
public class OnboardingVideoAgeGateCheck : Component
{
    public event Action? onAgeGateSuccess, onAgeGateError;

    public void ShowAgeGateThen() => NavigationUtils.ShowAgeGateThen(() => onAgeGateSuccess?.Invoke(), () => onAgeGateError?.Invoke());
}
