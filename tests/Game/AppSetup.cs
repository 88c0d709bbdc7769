using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Test helper that registers the scenes and services of the app, as at its start.</summary>
static class AppSetup
{
    public static void Initialise()
    {
        SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
    }
}
