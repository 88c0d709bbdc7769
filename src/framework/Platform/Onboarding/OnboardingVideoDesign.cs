using Quillmark.VideoPlayer;

namespace Mobbi.OnboardingVideo;

/// <summary>The usual view, whose skip button is for those who know the film.</summary>
public sealed class OnboardingVideoDesign : VideoPlaybackDesign
{
    public override void Furnish(SceneObject thing)
    {
        base.Furnish(thing);
        thing.The<VideoPlaybackView>().skipButton.With<OnboardingVideoSkipButton>();
    }
}
