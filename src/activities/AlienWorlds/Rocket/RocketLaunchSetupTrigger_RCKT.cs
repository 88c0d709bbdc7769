namespace Mobbi.SpaceShuttle;

/// <summary>Opens the launch panel as long as somebody sits in what has been built.</summary>
public sealed class RocketLaunchSetupTrigger_RCKT : Component
{
    public RocketPanelController_RCKT rocketLauncherPanelController = null!;
    public RocketLauncher_RCKT launcher = null!;

    public bool IsRocketReady =>
        launcher.IsBuilding && Array.Exists(launcher.Astronauts, static tottle => tottle.Guest.Seat is not null && !tottle.IsDragging);

    protected override void OnUpdate()
    {
        if (IsRocketReady == rocketLauncherPanelController.IsOpen) return;
        if (IsRocketReady) rocketLauncherPanelController.Open();
        else rocketLauncherPanelController.Close();
    }
}
