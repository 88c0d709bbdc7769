namespace Mobbi.SpaceShuttle;

/// <summary>A quiet night with two friends, a telescope, and pictures among the stars.</summary>
public sealed class SceneController_CNST : AbstractSceneController<SceneController_CNST>
{
    const float SecondHopDelay = 2;

    public StarGazingController starGazingController = null!;
    public StarGazingInput sky = null!;
    public StarGazingTappableBrick starBrick = null!;

    bool isSceneInitialized;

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
        sky.Rest();
    }

    /// <summary>Look here: there are more stars in this brick.</summary>
    public void SignalStar()
    {
        ResetTimeout();
        starBrick.StartPulsing();
        starBrick.Hop();
    }

    public override void HandleTimeOut()
    {
        SignalStar();
        if (sky.MissingLines.Count == 0) return;
        starGazingController.InviteToPlay();
        starGazingController.CurrentLevel?.Preview();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        starGazingController.OnStargazingInput += ResetTimeout;
    }
}
