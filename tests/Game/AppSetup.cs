using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>Initialisation that the program does before it opens the first scene.</summary>
static class AppSetup
{
    public static void Initialise()
    {
        SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
    }
}
