namespace Mobbi.SummerAdventure;

/// <summary>Says when the photographer comes and goes.</summary>
sealed class SA_SnapHappy : Component
{
    /// <summary>Seconds from the child's arrival to his, and then from his leaving to his next visit.⧉3</summary>
    const float FirstVisitDelay = 10;
    const float MinVisitInterval = 10;
    const float MaxVisitInterval = 20;

    // Units beyond the edge of the picture.
    const float OffscreenMargin = 3;

    public SA_SnapHappyFig snapHappyFig = null!;
    public Transform entrancePoint = null!;
    public Transform exitPoint = null!;

    /// <summary>Knows whether the child is here.</summary>
    public IActiveSceneCheck sceneCheck = null!;

    /// <summary>The side that he comes from.</summary>
    public Position entranceAndExitPosition = Position.Right;

    Coroutine? visit;

    public enum Position { Left, Right }

    public void PutAway() => snapHappyFig.ResetCameo();

    public void HandleTransitionInComplete()
    {
        if (entranceAndExitPosition == Position.Left) OffscreenMarker.PlaceLeft(exitPoint, OffscreenMargin, entrancePoint.Position);
        else OffscreenMarker.PlaceRight(exitPoint, OffscreenMargin, entrancePoint.Position);
        snapHappyFig.Transform.Position = exitPoint.Position;
        snapHappyFig.OnTimeout = HandleTimeout;
        After(ref visit, FirstVisitDelay, BringInPhotographer);
    }

    public void HandleTransitionAway()
    {
        snapHappyFig.OnTimeout = null;
        visit?.Stop();
        // Nothing that he was about to do may go on when he comes the next time.
        snapHappyFig.StopTimeout();
        if (snapHappyFig.Object.IsActive) snapHappyFig.Rest();
        snapHappyFig.photoEffect.ClearPhotos();
    }

    public void BringInPhotographer()
    {
        if (sceneCheck.IsActiveScene) snapHappyFig.EnterScene(entrancePoint, doRun: false);
    }

    /// <summary>Whatever he is doing, he hurries out.</summary>
    public void DismissPhotographer()
    {
        snapHappyFig.ExitScene(exitPoint, doRun: true, immediate: true);
        WaitForEntrance();
    }

    protected override void OnCreated() => snapHappyFig.photoEffect.OnPhotosCleared += HandlePhotosCleared;

    // Opened by itself, the place is where the child is.
    protected override void OnStarted()
    {
        PutAway();
        if (!TransitionSystem.Instance.IsAlive()) HandleTransitionInComplete();
    }

    // All of them leave at once, and sound like one.
    void HandlePhotosCleared()
    {
        if (sceneCheck.IsActiveScene) Sound.PlayIfIdle("sfx_default_photo_swish");
    }

    void HandleTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(exitPoint, doRun: false, immediate: false);
        WaitForEntrance();
    }

    void WaitForEntrance() => After(ref visit, Chance.Range(MinVisitInterval, MaxVisitInterval), BringInPhotographer);
}
