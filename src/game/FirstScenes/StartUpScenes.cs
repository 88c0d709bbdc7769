using Mobbi.UI;
using Toybox.Toys.Films;

namespace Toybox.Game;

/// <summary>Registers the screens between program start and the title screen, in the order in which they appear.</summary>
static class StartUpScenes
{
    public const string Launch = "SCN_SplashVantaro";
    public const string Onboarding = "SCN_OnboardingVideo";
    public const string UpdateNotice = "SCN_00_UpdateNotice";

    public static void Register()
    {
        FilmCatalogue.Register();
        Scenes.Register(PreloadScreen.SceneName, static () => new PreloadScene());
        Scenes.Register(Launch, static () => new LaunchScene());
        Scenes.Register(SplashScreen.SceneName1, static () => new BrandSplashScene());
        Scenes.Register(SplashScreen.SceneName2, static () => new MakerSplashScene());
        Scenes.Register(UpdateNotice, static () => new UpdateNoticeScene());
        Scenes.Register(Onboarding, static () => new OnboardingScene());
    }
}
