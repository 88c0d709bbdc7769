using Mobbi.UI;

namespace Mobbi.OnboardingVideo;

/// <summary>Shows the age gate when a button is clicked, before the button's action is performed.</summary>
public class OnboardingVideoAgeGateCheck : Component
{
    public event Action? onAgeGateSuccess, onAgeGateError;

    public void ShowAgeGateThen() => NavigationUtils.ShowAgeGateThen(() => onAgeGateSuccess?.Invoke(), () => onAgeGateError?.Invoke());
}
