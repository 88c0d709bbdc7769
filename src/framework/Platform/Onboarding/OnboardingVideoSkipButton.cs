namespace Mobbi.OnboardingVideo;

/// <summary>Hides the parent of the skip button if the onboarding video has not been played before.</summary>
public class OnboardingVideoSkipButton : Component
{
    protected override void OnCreated()
    {
        if (!OnboardingVideoManager.VideoViewed()) Transform.Parent?.Object.IsActive = false;
    }
}
