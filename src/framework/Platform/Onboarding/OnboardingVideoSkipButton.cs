namespace Mobbi.OnboardingVideo;

/// <summary>Takes the corner of the skip button away from those who see the film for the first time.</summary>
public class OnboardingVideoSkipButton : Component
{
    protected override void OnCreated()
    {
        if (!OnboardingVideoManager.VideoViewed()) Transform.Parent?.Object.IsActive = false;
    }
}
