namespace Mobbi.FestiveFun;

/// <summary>
/// Controller of the choir. The first singer starts the carol as a loop, and the last singer stops it. Santa conducts the carol once from
/// start to end, with all singers.
/// </summary>
public sealed class SceneController_SING : AbstractSceneController<SceneController_SING>
{
    const float FarewellSeconds = 2;

    /// <summary>Name of the sound event that starts the looping carol.</summary>
    public string loopStartEvent = "";

    /// <summary>Name of the sound event that stops the looping carol.</summary>
    public string loopStopEvent = "";

    /// <summary>Name of the sound event that starts the conducted carol with its intro.</summary>
    public string santaStartEvent = "";

    /// <summary>Name of the sound event that stops the conducted carol.</summary>
    public string santaStopEvent = "";

    public Santa_SING santa = null!;
    public List<Tottle_SING> figs = [];

    bool isLoopActive;

    // Coroutine that stops the music shortly after the player has left, or null.
    Coroutine? farewell;

    /// <summary>Whether Santa is conducting the intro, before the singers start.</summary>
    public bool IsOneShotQueued { get; private set; }

    /// <summary>Whether the choir is singing the conducted carol.</summary>
    public bool IsOneShotActive { get; private set; }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // If the player returns quickly, the music is stopped now instead of in the middle of the visit.
        if (farewell is { IsRunning: true }) StopMusic();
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
        After(ref farewell, FarewellSeconds, StopMusic);
    }

    public override void HandleTimeOut() => RandomIdleSingerWaves();

    public void StartLoop()
    {
        isLoopActive = true;
        Sound.RaiseEvent(loopStartEvent, Transform);
    }

    public void StopLoop()
    {
        isLoopActive = false;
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
        IsOneShotQueued = true;
        Sound.RaiseEvent(santaStartEvent, santa.Transform);
    }

    public void StopOneShot()
    {
        IsOneShotQueued = false;
        IsOneShotActive = false;
        Sound.RaiseEvent(santaStopEvent, santa.Transform);
    }

    /// <summary>Makes all singers sing. Called at the end of the intro.</summary>
    public void HandleOneShotStart()
    {
        if (!IsOneShotQueued) return;
        IsOneShotQueued = false;
        IsOneShotActive = true;
        StartAllSingers();
    }

    /// <summary>Stops all singers and Santa. Called at the end of the conducted carol.</summary>
    public void HandleOneShotStop()
    {
        if (!IsOneShotActive) return;
        StopAllSingers();
        santa.StopAnimation();
        IsOneShotActive = false;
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
        if (IsOneShotActive)
        {
            santa.StopAnimation();
            StopOneShot();
            StopAllSingers();
            return;
        }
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

    void StopMusic()
    {
        farewell?.Stop();
        StopAllSingers();
        StopOneShot();
        StopLoop();
    }
}
