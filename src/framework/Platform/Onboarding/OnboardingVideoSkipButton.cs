namespace Mobbi.OnboardingVideo;

/// <summary>Skip button for the onboarding video. Hides its parent object if the video has never been played before.</summary>
public class OnboardingVideoSkipButton : Component
{
    protected override void OnCreated()
    {
        if (!OnboardingVideoManager.VideoViewed()) Transform.Parent?.Object.IsActive = false;
    }
}
