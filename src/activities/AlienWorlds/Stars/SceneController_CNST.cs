namespace Mobbi.SpaceShuttle;

/// <summary>Controller of the constellation sub-scene, in which the player connects stars.</summary>
public sealed class SceneController_CNST : AbstractSceneController<SceneController_CNST>
{
    /// <summary>Delay before the star brick's second hop on the first visit, in seconds.</summary>
    const float SecondHopDelay = 2;

    public StarGazingController starGazingController = null!;
    public StarGazingInput sky = null!;
    public StarGazingTappableBrick starBrick = null!;

    /// <summary>Whether the player has already visited the constellation sub-scene.</summary>
    bool isSceneInitialized;

    protected override void OnStarted()
    {
        base.OnStarted();
        starGazingController.OnStargazingInput += ResetTimeout;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        SignalStar();
        starGazingController.CurrentLevel?.Preview();
        if (isSceneInitialized) return;
        isSceneInitialized = true;
        Routines.Add(After(SecondHopDelay, starBrick.Hop));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        sky.CancelDrawing();
    }

    /// <summary>Makes the star brick glow and hop, to prompt the player to tap it for a new constellation.</summary>
    public void SignalStar()
    {
        ResetTimeout();
        starBrick.StartPulsing();
        starBrick.Hop();
    }

    public override void HandleTimeOut()
    {
        SignalStar();
        if (sky.MissingConnections.Count == 0) return;
        starGazingController.InviteToPlay();
        starGazingController.CurrentLevel?.Preview();
    }
}
