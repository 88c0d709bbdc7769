using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Performs the initialisation that the app does before it opens the first scene.</summary>
static class AppSetup
{
    public static void Initialise()
    {
        SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
    }
}
