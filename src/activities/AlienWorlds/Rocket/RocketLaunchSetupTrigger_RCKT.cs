namespace Mobbi.SpaceShuttle;

/// <summary>Opens the launch panel while an astronaut is sitting in the rocket.</summary>
public sealed class RocketLaunchSetupTrigger_RCKT : Component
{
    public RocketPanelController_RCKT rocketLauncherPanelController = null!;
    public RocketLauncher_RCKT launcher = null!;

    /// <summary>Whether the rocket is ready for launch: the player can build, and an astronaut is sitting in the rocket.</summary>
    public bool IsRocketReady => launcher.IsBuilding && Array.Exists(launcher.Astronauts, IsSeated);

    protected override void OnUpdate()
    {
        if (IsRocketReady == rocketLauncherPanelController.IsOpen) return;
        if (IsRocketReady) rocketLauncherPanelController.Open();
        else rocketLauncherPanelController.Close();
    }

    static bool IsSeated(AstronautTottle astronaut) => astronaut.TottleBrick.Seat is not null && !astronaut.IsDragging;
}
