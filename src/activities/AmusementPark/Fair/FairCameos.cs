namespace Mobbi.AmusementPark;

/// <summary>Cameos at the fair: characters such as the balloon seller, who visit it one after another.</summary>
/// <param name="cameos">All cameos, in the order in which they come.</param>
sealed class FairCameos(GreetingCameoTottle[] cameos, Transform entryPoint, Transform exitPoint)
{
    int nextIndex;
    Coroutine? nextEntrance;

    static FunAtTheFair Fair => FunAtTheFair.Instance;

    /// <summary>Sets the cameos' way through the fair. Called once.</summary>
    public void SetUp()
    {
        entryPoint.Position = cameos[0].Transform.Position;
        foreach (var cameo in cameos)
        {
            cameo.EntrancePoint = entryPoint;
            cameo.ExitPoint = exitPoint;
        }
    }

    /// <summary>Gets the cameos ready. Called before the player sees the fair.</summary>
    public void Prepare()
    {
        foreach (var cameo in cameos) cameo.ResetCameo();
        foreach (var cameo in cameos)
        {
            cameo.OnTimeout += HandleTimeout;
            cameo.OnTap += HandleCameoTap;
        }
    }

    /// <summary>Places the cameos outside the view, and times the first visit. Called when the player has arrived.</summary>
    public void Begin()
    {
        OffscreenMarker.PlaceLeft(exitPoint, distanceBeyond: 3.5f, entryPoint.Position);
        foreach (var cameo in cameos) cameo.Transform.Position = exitPoint.Position;
        TimeEntrance();
    }

    /// <summary>Ends all visits. Called when the player leaves the fair.</summary>
    public void End()
    {
        nextEntrance?.Stop();
        foreach (var cameo in cameos)
        {
            cameo.OnTimeout -= HandleTimeout;
            cameo.OnTap -= HandleCameoTap;
        }
    }

    // Makes the next cameo enter after a random delay.
    void TimeEntrance()
    {
        var next = cameos[nextIndex];
        nextIndex = (nextIndex + 1) % cameos.Length;
        Fair.After(ref nextEntrance, GameRandom.Range(5, 10f), () =>
        {
            Fair.ClearCameoEntrance();
            next.EnterScene(entryPoint, doRun: false);
        });
    }

    void HandleTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(exitPoint, doRun: false, immediate: false);
        TimeEntrance();
    }

    static void HandleCameoTap(ITouchable cameo)
    {
        Fair.ResetTimeout();
        if (cameo is AP_Photographer) Fair.PlayAudio(FunAtTheFair.AudioId.CameraClick);
    }
}
