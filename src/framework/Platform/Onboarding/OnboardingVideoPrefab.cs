using Quillmark.VideoPlayer;

namespace Mobbi.OnboardingVideo;

/// <summary>Prefab of the player for the onboarding video. There is no skip button the first time that the video is played.</summary>
public sealed class OnboardingVideoPrefab : VideoPlaybackPrefab
{
    public override void Build(SceneObject sceneObject)
    {
        base.Build(sceneObject);
        sceneObject.Require<VideoPlaybackView>().skipButton.Add<OnboardingVideoSkipButton>();
    }
}
