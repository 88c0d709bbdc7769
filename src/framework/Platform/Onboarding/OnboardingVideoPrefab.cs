using Quillmark.VideoPlayer;

namespace Mobbi.OnboardingVideo;

/// <summary>The usual view, whose skip button is for those who know the film.</summary>
public sealed class OnboardingVideoPrefab : VideoPlaybackPrefab
{
    public override void Build(SceneObject sceneObject)
    {
        base.Build(sceneObject);
        sceneObject.Require<VideoPlaybackView>().skipButton.Add<OnboardingVideoSkipButton>();
    }
}
