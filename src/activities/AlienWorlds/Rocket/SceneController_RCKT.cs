namespace Mobbi.SpaceShuttle;

/// <summary>Controller of the rocket sub-scene, in which the player builds rockets.</summary>
public sealed class SceneController_RCKT : AbstractSceneController<SceneController_RCKT>
{
    public RocketLauncher_RCKT launcher = null!;
    public RocketPanelController_RCKT rocketPanel = null!;
    public ReferencePanel_RCKT referencePanel = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        rocketPanel.OnBlastOff += launcher.LaunchRocket;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        launcher.HandleRocketTransitionIn();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        launcher.HandleRocketTransitionAway();
        rocketPanel.Close(immediately: true);
        referencePanel.MinimizeReferencePanel();
    }

    /// <summary>Plays the idle prompt: the picture of the rocket shakes, and an astronaut waves.</summary>
    public override void HandleTimeOut()
    {
        ResetTimeout();
        if (!launcher.IsBuilding || rocketPanel.IsOpen) return;
        referencePanel.ShakeAsPrompt();
        GameRandom.Pick(launcher.Astronauts).WaveAtCamera();
    }

    protected override void Prepare()
    {
        launcher.planetTransitionController.HideFlight();
        launcher.PrepareVisit();
    }
}
