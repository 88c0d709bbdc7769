namespace Mobbi.FestiveFun;

/// <summary>
/// Controller of the scene with the choir. The first singer whom the player taps starts the carol as a loop, and the last singer stops it.
/// When tapped, Santa conducts the carol once from start to end, with all singers.
/// </summary>
public sealed class SceneController_SING : AbstractSceneController<SceneController_SING>
{
    const float MusicStopDelay = 2;

    /// <summary>Name of the sound event that starts the looping carol of the singers.</summary>
    public string loopStartEvent = "";

    /// <summary>Name of the sound event that stops the looping carol of the singers.</summary>
    public string loopStopEvent = "";

    /// <summary>Name of the sound event that starts the carol that Santa conducts, beginning with its intro.</summary>
    public string santaStartEvent = "";

    /// <summary>Name of the sound event that stops the carol that Santa conducts.</summary>
    public string santaStopEvent = "";

    public Santa_SING santa = null!;
    public List<Tottle_SING> figs = [];

    Performance performance;

    // Coroutine that stops the choir's music shortly after the player has left, or null.
    Coroutine? delayedMusicStop;

    enum Performance
    {
        None,

        /// <summary>The singers whom the player has tapped repeat the carol.</summary>
        Loop,

        /// <summary>Santa conducts the intro of the carol.</summary>
        Intro,

        /// <summary>All singers sing the carol once, conducted by Santa.</summary>
        Conducted,
    }

    /// <summary>Whether Santa is conducting the carol's intro, before the singers start.</summary>
    public bool IsOneShotQueued => performance == Performance.Intro;

    /// <summary>Whether the choir is singing the carol that Santa conducts.</summary>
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

    /// <summary>Makes all singers sing. Called at the end of the intro that Santa conducts.</summary>
    public void HandleOneShotStart()
    {
        if (!IsOneShotQueued) return;
        performance = Performance.Conducted;
        StartAllSingers();
    }

    /// <summary>Stops all singers and Santa. Called at the end of the carol that Santa conducts.</summary>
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
