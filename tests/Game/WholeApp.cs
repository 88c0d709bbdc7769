using Mobbi;

namespace Toybox.Game.Tests;

/// <summary>What the program does before its first scene, once for all tests.</summary>
static class WholeApp
{
    static bool isInstalled;

    public static void Install()
    {
        if (isInstalled) return;
        isInstalled = true;
        AllScenes.Register();
        MobbiGameLoader.Install();
    }
}
