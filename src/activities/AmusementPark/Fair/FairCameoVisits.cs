namespace Mobbi.AmusementPark;

/// <summary>Schedules the cameos at the fair: short visits by characters such as the balloon seller.</summary>
/// <param name="cameos">Cameo characters, in the order of their visits.</param>
sealed class FairCameoVisits(GreetingCameoTottle[] cameos, Transform entryPoint, Transform exitPoint)
{
    int cameoIndex;
    Coroutine? nextEntrance;

    static FunAtTheFair Fair => FunAtTheFair.Instance;

    /// <summary>Resets the cameo characters, and subscribes to their events. Called before the player sees the fair.</summary>
    public void Prepare()
    {
        foreach (var cameo in cameos) cameo.ResetCameo();
        foreach (var cameo in cameos)
        {
            cameo.OnTimeout += HandleCameoTimeout;
            cameo.OnTap += HandleCameoTap;
        }
    }

    /// <summary>Sets the points where the cameo characters enter and leave the fair. Called once.</summary>
    public void SetRoute()
    {
        entryPoint.Position = cameos[0].Transform.Position;
        foreach (var cameo in cameos)
        {
            cameo.EntrancePoint = entryPoint;
            cameo.ExitPoint = exitPoint;
        }
    }

    /// <summary>Places the cameo characters off-screen, and schedules the first visit. Called when the player has arrived.</summary>
    public void SetupCameos()
    {
        OffscreenMarker.PlaceLeft(exitPoint, distanceBeyond: 3.5f, entryPoint.Position);
        foreach (var cameo in cameos) cameo.Transform.Position = exitPoint.Position;
        TimeCameoEntrance();
    }

    // Makes the next cameo enter after a random delay.
    void TimeCameoEntrance()
    {
        var next = cameos[cameoIndex];
        cameoIndex = (cameoIndex + 1) % cameos.Length;
        Fair.After(ref nextEntrance, GameRandom.Range(5, 10f), () =>
        {
            Fair.Visitors.ClearCameoEntrance();
            next.EnterScene(entryPoint, doRun: false);
        });
    }

    /// <summary>
    /// Cancels the next visit, and unsubscribes from the cameo characters' events. Called when the player leaves the fair.
    /// </summary>
    public void End()
    {
        nextEntrance?.Stop();
        foreach (var cameo in cameos)
        {
            cameo.OnTimeout -= HandleCameoTimeout;
            cameo.OnTap -= HandleCameoTap;
        }
    }

    void HandleCameoTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(exitPoint, doRun: false, immediate: false);
        TimeCameoEntrance();
    }

    static void HandleCameoTap(ITouchable cameo)
    {
        Fair.ResetTimeout();
        if (cameo is AP_Photographer) Fair.PlayAudio(FunAtTheFair.AudioId.CameraClick);
    }
}
