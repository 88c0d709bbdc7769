using Mobbi.OnboardingVideo;

namespace Toybox.Game;

/// <summary>Shows new users a welcome video. Without a video, it continues immediately.</summary>
sealed class OnboardingScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        Add<OnboardingVideoManager>().nextSceneName = "SCN_01_LandingPage";
    }
}
