using Mobbi.UI;

namespace Mobbi.OnboardingVideo;

/// <summary>Shows the age gate before a button's action is performed.</summary>
public class OnboardingVideoAgeGateCheck : Component
{
    public event Action? onAgeGateSuccess, onAgeGateError;

    public void ShowAgeGateThen() => NavigationUtils.ShowAgeGateThen(() => onAgeGateSuccess?.Invoke(), () => onAgeGateError?.Invoke());
}
