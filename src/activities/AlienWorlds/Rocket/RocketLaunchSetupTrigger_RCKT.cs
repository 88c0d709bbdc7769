namespace Mobbi.SpaceShuttle;

/// <summary>Component that opens the rocket's launch panel while an astronaut sits in the rocket.</summary>
public sealed class RocketLaunchSetupTrigger_RCKT : Component
{
    public RocketPanelController_RCKT rocketLauncherPanelController = null!;
    public RocketLauncher_RCKT launcher = null!;

    /// <summary>Whether the rocket can be launched: the player can build, and an astronaut sits in the rocket.</summary>
    public bool IsRocketReady => launcher.IsBuilding && Array.Exists(launcher.Astronauts, IsSeated);

    protected override void OnUpdate()
    {
        if (IsRocketReady == rocketLauncherPanelController.IsOpen) return;
        if (IsRocketReady) rocketLauncherPanelController.Open();
        else rocketLauncherPanelController.Close();
    }

    static bool IsSeated(AstronautTottle astronaut) => astronaut.TottleBrick.Seat is not null && !astronaut.IsDragging;
}
