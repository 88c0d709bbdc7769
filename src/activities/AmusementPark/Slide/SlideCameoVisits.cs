namespace Mobbi.AmusementPark;

/// <summary>Schedules visits to the slides by the photographer and the balloon seller, one at a time and in random order.</summary>
sealed class SlideCameoVisits(BYOSlideSceneController game)
{
    Coroutine? nextCameo;

    AP_Photographer Photographer => game.photographer;

    AP_BalloonSeller Seller => game.seller;

    GreetingCameoTottle[] Cameos => [Photographer, Seller];

    /// <summary>Sets the entry and exit points of the cameo characters. Must be called once.</summary>
    public void SetUp()
    {
        Photographer.EntrancePoint = game.photographerEntryPoint;
        Photographer.ExitPoint = game.photographerExitPoint;
        Seller.EntrancePoint = game.sellerEntryPoint;
        Seller.ExitPoint = game.sellerExitPoint;
        Photographer.photoEffect.OnPhotosCleared += HandlePhotosCleared;
    }

    /// <summary>Resets the cameo characters, and subscribes to their events. Called when the camera begins to move to the scene.</summary>
    public void Prepare()
    {
        foreach (var cameo in Cameos)
        {
            cameo.ResetCameo();
            cameo.OnTimeout += RandomCameo;
        }
        Photographer.OnPhoto += HandlePhoto;
        Seller.OnTap += HandleSellerTap;
        Seller.OnBalloonSpawn += HandleSellerBalloonSpawn;
    }

    /// <summary>Places the cameo characters off-screen, and schedules the first visit.</summary>
    public void Begin()
    {
        OffscreenMarker.PlaceRight(game.photographerExitPoint, distanceBeyond: 3, game.photographerEntryPoint.Position);
        OffscreenMarker.PlaceLeft(game.sellerExitPoint, distanceBeyond: 3, game.sellerEntryPoint.Position);
        Photographer.Transform.Position = game.photographerExitPoint.Position;
        Seller.Transform.Position = game.sellerExitPoint.Position;
        ScheduleNextVisit();
    }

    // Makes a cameo character leave at the end of the visit, and schedules the next visit.
    void RandomCameo(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(((GreetingCameoTottle)cameo).ExitPoint, doRun: false, immediate: false);
        ScheduleNextVisit();
    }

    void ScheduleNextVisit()
    {
        GreetingCameoTottle next = GameRandom.Happens(.5f) ? Photographer : Seller;
        float delay = GameRandom.Range(30, 45f);
        game.After(ref nextCameo, delay, () => next.EnterScene(next.EntrancePoint, doRun: false));
    }

    /// <summary>
    /// Cancels the next visit, and unsubscribes from the cameo characters' events. Called when the player leaves the scene.
    /// </summary>
    public void End()
    {
        nextCameo?.Stop();
        foreach (var cameo in Cameos) cameo.OnTimeout -= RandomCameo;
        Photographer.OnPhoto -= HandlePhoto;
        Photographer.photoEffect.ClearPhotos();
        Seller.OnTap -= HandleSellerTap;
        Seller.OnBalloonSpawn -= HandleSellerBalloonSpawn;
    }

    void HandlePhoto()
    {
        game.ResetTimeout();
        game.PlayAudio(BYOSlideSceneController.AudioId.CameraClick);
    }

    void HandleSellerTap(ITouchable touched) => game.ResetTimeout();

    void HandleSellerBalloonSpawn() => game.PlayAudio(BYOSlideSceneController.AudioId.BalloonInflate);

    void HandlePhotosCleared()
    {
        if (game.IsActiveScene) Sound.Play("sfx_default_photo_swish");
    }
}
