using Toybox.Toys.Films;

namespace Toybox.Game;

/// <summary>The scenes that lead from the start of the program to the landing page.</summary>
static class FirstScenes
{
    public const string Launch = "SCN_SplashVantaro", Onboarding = "SCN_OnboardingVideo";

    public static void Register()
    {
        Reels.Register();
        Scenes.Register(Launch, static () => new LaunchScene());
        Scenes.Register(Onboarding, static () => new OnboardingScene());
    }
}
