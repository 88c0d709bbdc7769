namespace Mobbi.SummerAdventure;

/// <summary>Schedules the photographer's visits: he enters and leaves the sub-scene at random intervals.</summary>
sealed class SA_SnapHappy : Component
{
    /// <summary>Delay between the player's arrival and the photographer's first visit, in seconds.</summary>
    const float FirstVisitDelay = 10;

    /// <summary>Minimum interval between two visits, in seconds.</summary>
    const float MinVisitInterval = 10;

    /// <summary>Maximum interval between two visits, in seconds.</summary>
    const float MaxVisitInterval = 20;

    /// <summary>Distance of the <see cref="exitPoint"/> from the edge of the screen, in units.</summary>
    const float OffscreenMargin = 3;

    public SA_SnapHappyFig snapHappyFig = null!;

    /// <summary>Spot where the photographer takes photos.</summary>
    public Transform entrancePoint = null!;

    /// <summary>Off-screen spot where the photographer waits between visits.</summary>
    public Transform exitPoint = null!;

    /// <summary>Tells whether the player is currently in the photographer's sub-scene.</summary>
    public IActiveSceneCheck sceneCheck = null!;

    /// <summary>Side of the screen where the photographer enters and leaves.</summary>
    public Position entranceAndExitPosition = Position.Right;

    Coroutine? visit;

    public enum Position { Left, Right }

    /// <summary>Removes the photographer instantly, for example while the sub-scene is off-screen.</summary>
    public void HidePhotographer() => snapHappyFig.ResetCameo();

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
        // The photographer's pending actions are cancelled, because they would otherwise continue when the player returns.
        snapHappyFig.StopTimeout();
        if (snapHappyFig.Object.IsActive) snapHappyFig.ResetToIdle();
        snapHappyFig.photoEffect.ClearPhotos();
    }

    public void BringInPhotographer()
    {
        if (sceneCheck.IsActiveScene) snapHappyFig.EnterScene(entrancePoint, doRun: false);
    }

    /// <summary>Makes the photographer stop whatever he is doing and run off-screen.</summary>
    public void DismissPhotographer()
    {
        snapHappyFig.ExitScene(exitPoint, doRun: true, immediate: true);
        WaitForEntrance();
    }

    protected override void OnCreated() => snapHappyFig.photoEffect.OnPhotosCleared += HandlePhotosCleared;

    protected override void OnStarted()
    {
        HidePhotographer();
        // Without a transition system, the sub-scene was opened on its own, and no transition will complete.
        if (!TransitionSystem.Instance.IsAlive()) HandleTransitionInComplete();
    }

    // Plays the sound for cleared photos. The event is raised for each photo, but the sound should play only once for all of them.
    void HandlePhotosCleared()
    {
        if (sceneCheck.IsActiveScene) Sound.PlayIfIdle("sfx_default_photo_swish");
    }

    void HandleTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(exitPoint, doRun: false, immediate: false);
        WaitForEntrance();
    }

    void WaitForEntrance() => After(ref visit, GameRandom.Range(MinVisitInterval, MaxVisitInterval), BringInPhotographer);
}
