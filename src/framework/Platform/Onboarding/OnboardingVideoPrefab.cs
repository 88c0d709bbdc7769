using Quillmark.VideoPlayer;

namespace Mobbi.OnboardingVideo;

/// <summary>Prefab of the video player for the onboarding video. The skip button is hidden at the first playback.</summary>
public sealed class OnboardingVideoPrefab : VideoPlaybackPrefab
{
    public override void Build(SceneObject sceneObject)
    {
        base.Build(sceneObject);
        sceneObject.Require<VideoPlaybackView>().skipButton.Add<OnboardingVideoSkipButton>();
    }
}
