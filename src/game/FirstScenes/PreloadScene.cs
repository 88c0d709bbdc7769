using Mobbi.UI;

namespace Toybox.Game;

/// <summary>First scene of the program. Opens the launch screen.</summary>
sealed class PreloadScene : Scene
{
    protected override void Build()
    {
        Add<Camera>().Background = LaunchScene.Sky;
        Add<PreloadScreen>().vantaroSplashName = StartUpScenes.Launch;
    }
}
