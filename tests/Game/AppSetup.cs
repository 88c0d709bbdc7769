using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Test helper that initialises the app as it does before it opens its first scene.</summary>
static class AppSetup
{
    public static void Initialise()
    {
        SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
    }
}
