using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>What the program does before its first scene.</summary>
static class WholeApp
{
    public static void Install()
    {
        SceneRegistration.Register();
        MobbiGameLoader.Install();
    }
}
