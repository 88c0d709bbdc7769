namespace Mobbi.FestiveFun;

/// <summary>
/// The choir: the first singer starts the loop of the carol, and the last one ends it. Santa conducts it once through, with everybody.
/// </summary>
public sealed class SceneController_SING : AbstractSceneController<SceneController_SING>
{
    const float FarewellSeconds = 2;

    /// <summary>What is fired for the music to begin and end.⧉4</summary>
    public string loopStartEvent = "";
    public string loopStopEvent = "";
    public string santaStartEvent = "";
    public string santaStopEvent = "";

    public Santa_SING santa = null!;
    public List<Tottle_SING> figs = [];

    bool isLoopActive;
    Coroutine? farewell;

    /// <summary>Santa has raised his baton, and nobody sings yet.</summary>
    public bool IsOneShotQueued { get; private set; }

    public bool IsOneShotActive { get; private set; }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // Who comes back at once meets no choir that stops a moment later.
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
        Sound.Fire(loopStartEvent, Transform);
    }

    public void StopLoop()
    {
        isLoopActive = false;
        Sound.Fire(loopStopEvent, Transform);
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
        Sound.Fire(santaStartEvent, santa.Transform);
    }

    public void StopOneShot()
    {
        IsOneShotQueued = false;
        IsOneShotActive = false;
        Sound.Fire(santaStopEvent, santa.Transform);
    }

    /// <summary>The intro is over.</summary>
    public void HandleOneShotStart()
    {
        if (!IsOneShotQueued) return;
        IsOneShotQueued = false;
        IsOneShotActive = true;
        StartAllSingers();
    }

    /// <summary>The last chord has rung.</summary>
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

    public void RandomIdleSingerWaves() =>
        figs.FindAll(static singer => !singer.IsPlaying).RandomElement()?.WaveConnectedFigsAt(Camera.For(this).Transform);

    void StopMusic()
    {
        farewell?.Stop();
        StopAllSingers();
        StopOneShot();
        StopLoop();
    }
}
