namespace Mobbi.FestiveFun;

/// <summary>
/// Controller of the choir scene. The first singer that the player taps starts a looping carol, and the last one to stop ends it. Tapping
/// Santa makes him conduct the whole choir once through the carol.
/// </summary>
public sealed class SceneController_SING : AbstractSceneController<SceneController_SING>
{
    const float MusicStopDelay = 2;

    /// <summary>Name of the sound event that starts the singers' looping carol.</summary>
    public string loopStartEvent = "";

    /// <summary>Name of the sound event that stops the singers' looping carol.</summary>
    public string loopStopEvent = "";

    /// <summary>Name of the sound event that starts the carol conducted by Santa, including its intro.</summary>
    public string santaStartEvent = "";

    /// <summary>Name of the sound event that stops the carol conducted by Santa.</summary>
    public string santaStopEvent = "";

    public Santa_SING santa = null!;
    public List<Tottle_SING> figs = [];

    Performance performance;

    // Coroutine that stops the choir's music shortly after the player has left, or null.
    Coroutine? delayedMusicStop;

    enum Performance
    {
        None,

        /// <summary>The singers tapped by the player repeat the carol in a loop.</summary>
        Loop,

        /// <summary>Santa is conducting the intro. The singers have not started yet.</summary>
        Intro,

        /// <summary>All singers perform the carol once, conducted by Santa.</summary>
        Conducted,
    }

    /// <summary>Whether Santa is conducting the intro and the singers have not started yet.</summary>
    public bool IsOneShotQueued => performance == Performance.Intro;

    /// <summary>Whether the choir is singing the carol conducted by Santa.</summary>
    public bool IsOneShotActive => performance == Performance.Conducted;

    bool isLoopActive => performance == Performance.Loop;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // If the player returns quickly, the music is stopped now instead of in the middle of the visit.
        if (delayedMusicStop is { IsRunning: true }) StopMusic();
    }

    void StopMusic()
    {
        delayedMusicStop?.Stop();
        StopAllSingers();
        StopOneShot();
        StopLoop();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        RandomIdleSingerWaves();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        santa.StopAnimation();
        After(ref delayedMusicStop, MusicStopDelay, StopMusic);
    }

    public override void HandleTimeOut() => RandomIdleSingerWaves();

    public void StartLoop()
    {
        performance = Performance.Loop;
        Sound.RaiseEvent(loopStartEvent, Transform);
    }

    public void StopLoop()
    {
        // The last singer may also have stopped in the middle of the carol that Santa conducts, which then goes on.
        if (isLoopActive) performance = Performance.None;
        Sound.RaiseEvent(loopStopEvent, Transform);
    }

    public void StartAllSingers()
    {
        foreach (var singer in figs) singer.StartFig();
    }

    public void StopAllSingers()
    {
        foreach (var singer in figs) singer.StopFig();
    }

    public void QueueOneShot()
    {
        performance = Performance.Intro;
        Sound.RaiseEvent(santaStartEvent, santa.Transform);
    }

    public void StopOneShot()
    {
        performance = Performance.None;
        Sound.RaiseEvent(santaStopEvent, santa.Transform);
    }

    /// <summary>Makes all singers start. Called at the end of the intro conducted by Santa.</summary>
    public void HandleOneShotStart()
    {
        if (!IsOneShotQueued) return;
        performance = Performance.Conducted;
        StartAllSingers();
    }

    /// <summary>Stops all singers and Santa. Called at the end of the carol conducted by Santa.</summary>
    public void HandleOneShotStop()
    {
        if (!IsOneShotActive) return;
        StopAllSingers();
        santa.StopAnimation();
        performance = Performance.None;
    }

    public void HandleSantaTap()
    {
        ResetTimeout();
        if (IsOneShotQueued) return;
        if (isLoopActive)
        {
            StopLoop();
            StopAllSingers();
        }
        if (IsOneShotActive) InterruptConducting();
        else StartConducting();
    }

    void InterruptConducting()
    {
        santa.StopAnimation();
        StopOneShot();
        StopAllSingers();
    }

    void StartConducting()
    {
        santa.StartAnimation();
        QueueOneShot();
    }

    public void SingerStarting()
    {
        if (!isLoopActive && !IsOneShotActive) StartLoop();
    }

    public void SingerStopped()
    {
        if (!figs.Exists(static singer => singer.IsPlaying)) StopLoop();
    }

    public void RandomIdleSingerWaves()
    {
        var idleSingers = figs.FindAll(static singer => !singer.IsPlaying);
        idleSingers.RandomElement()?.WaveConnectedFigsAt(Camera.GetCameraOf(this).Transform);
    }
}
