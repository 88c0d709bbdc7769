namespace Mobbi.AmusementPark;

/// <summary>Schedules the photographer's visits to the teacup ride. A visit ends after a while, or when the ride celebrates.</summary>
sealed class PhotographerVisits(AP_Photographer photographer, Transform entryPoint, Transform exitPoint)
{
    Coroutine? entrance;

    static SpinningTeacupsSceneController Game => SpinningTeacupsSceneController.Instance;

    /// <summary>Resets the photographer, and subscribes to their events. Called before the player sees the scene.</summary>
    public void Prepare()
    {
        photographer.ResetCameo();
        photographer.OnTimeout += HandleCameoTimeout;
        photographer.OnPhoto += HandlePhoto;
    }

    /// <summary>Sets the photographer's entry and exit points. Must be called once.</summary>
    public void SetUp()
    {
        photographer.EntrancePoint = entryPoint;
        photographer.ExitPoint = exitPoint;
        photographer.photoEffect.OnPhotosCleared += HandlePhotosCleared;
    }

    /// <summary>Places the photographer off-screen, and schedules the first visit. Called when the player has arrived.</summary>
    public void Begin()
    {
        OffscreenMarker.PlaceRight(exitPoint, distanceBeyond: 3, entryPoint.Position);
        photographer.Transform.Position = exitPoint.Position;
        TimePhotographerEntrance();
    }

    void TimePhotographerEntrance()
    {
        float delay = GameRandom.Range(10, 20f);
        Game.After(ref entrance, delay, () =>
        {
            if (Game.IsCelebrating) TimePhotographerEntrance();
            else photographer.EnterScene(entryPoint, doRun: false);
        });
    }

    /// <summary>Cancels the next visit, and clears the photos. Called when the player leaves the scene.</summary>
    public void End()
    {
        entrance?.Stop();
        photographer.OnTimeout -= HandleCameoTimeout;
        photographer.OnPhoto -= HandlePhoto;
        photographer.photoEffect.ClearPhotos();
    }

    /// <summary>
    /// Makes the photographer leave, and schedules the next visit. Has no effect if the photographer is not in the scene.
    /// </summary>
    public void EndVisit()
    {
        if (photographer.Object.IsActiveInHierarchy) HandleCameoTimeout(photographer);
    }

    void HandleCameoTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(exitPoint, doRun: false, immediate: false);
        TimePhotographerEntrance();
    }

    static void HandlePhoto()
    {
        Game.ResetTimeout();
        Game.PlayAudio(SpinningTeacupsSceneController.AudioId.CameraClick);
    }

    static void HandlePhotosCleared()
    {
        if (Game.IsActiveScene) Sound.Play("sfx_default_photo_swish");
    }
}
