using Mobbi.OnboardingVideo;

namespace Toybox.Game;

/// <summary>Where a film welcomes newcomers. By itself it goes straight on.</summary>
sealed class OnboardingScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        Add<OnboardingVideoManager>().nextSceneName = "SCN_01_LandingPage";
    }
}
