namespace Mobbi.SpaceShuttle;

/// <summary>A rocket that never stays in one piece for long, and never on one planet.</summary>
public sealed class SceneController_RCKT : AbstractSceneController<SceneController_RCKT>
{
    public RocketLauncher_RCKT launcher = null!;
    public RocketPanelController_RCKT panel = null!;
    public ReferencePanel_RCKT picture = null!;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        launcher.HandleRocketTransitionIn();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        launcher.HandleRocketTransitionAway();
        panel.Close(atOnce: true);
        picture.MinimizeReferencePanel();
    }

    /// <summary>Somebody waves at a child who only watches, and the picture says what could be built.</summary>
    public override void HandleTimeOut()
    {
        ResetTimeout();
        if (!launcher.IsBuilding || panel.IsOpen) return;
        picture.ShakeForAttention();
        Chance.Pick(launcher.Astronauts).WaveAt(null);
    }

    protected override void Prepare() => launcher.planetTransitionController.HideFlight();

    protected override void OnStarted()
    {
        base.OnStarted();
        panel.OnBlastOff += launcher.LaunchRocket;
    }
}
