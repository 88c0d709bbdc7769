using Mobbi.OnboardingVideo;

namespace Toybox.Game;

/// <summary>
/// Start-up scene for the welcome video. Goes straight to the title screen unless <see cref="OnboardingVideoManager.forceVideoPlayback"/>
/// is set.
/// </summary>
sealed class OnboardingScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        Add<OnboardingVideoManager>().nextSceneName = "SCN_01_LandingPage";
    }
}
