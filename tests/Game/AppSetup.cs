using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>What the program does before its first scene.</summary>
static class AppSetup
{
    public static void Initialise()
    {
        SceneRegistration.Register();
        MobbiGameLoader.RegisterServices();
    }
}
