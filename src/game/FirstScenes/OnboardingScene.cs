using Mobbi.OnboardingVideo;

namespace Toybox.Game;

/// <summary>Scene that plays a welcome video for new users. Continues immediately if there is no video.</summary>
sealed class OnboardingScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        Add<OnboardingVideoManager>().nextSceneName = "SCN_01_LandingPage";
    }
}
