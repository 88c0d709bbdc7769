using R3;

namespace Mobbi;

/// <summary>
/// Base class for sub-scene controllers. Notifies listeners when the player enters or leaves the sub-scene, and prompts the player after a
/// period without touches.
/// </summary>
/// <typeparam name="T">The derived class itself, so that each controller class has its own <see cref="Instance"/> and state.</typeparam>
public abstract class AbstractSceneController<T> : Component, ISceneController, IActiveSceneCheck, ITimeOutController, ITimeOutHandler
    where T : AbstractSceneController<T>
{
    static readonly ReactiveProperty<SceneChangeState> state = new(SceneChangeState.None);

    /// <summary>Idle time before the player is prompted, in seconds.</summary>
    public float timeOutPeriod = TimeOutManager.DefaultPeriod;

    /// <summary>
    /// Sound bank for <c>PlayAudio</c>. If null, <see cref="PlayAudio(string)"/> raises a sound event instead, and the other methods must
    /// not be called.
    /// </summary>
    public AudioSourceAsset audioAsset = null!;

    /// <summary>Sound bank with the voice clips for <see cref="PlayVO(string)"/>.</summary>
    public AudioSourceAsset voAudioAsset = null!;

    TimeOutManager? timeOutManager;
    bool isPrepared;

    static AbstractSceneController() => World.Ended += static () => state.Value = SceneChangeState.None;

    /// <summary>The current instance of this controller, or null if its sub-scene is not loaded.</summary>
    public static T Instance { get; private set; } = null!;

    /// <summary>State of the transition to or from the sub-scene. New subscribers immediately receive the current value.</summary>
    public static ReadOnlyReactiveProperty<SceneChangeState> SceneChangeObservable => state;

    public TransitionData? transitionData { get; set; }

    /// <inheritdoc/>
    public virtual bool IsActiveScene => transitionData.AliveOrNull()?.IsActiveScene ?? true;

    /// <summary>Coroutines that are stopped when the player leaves the sub-scene.</summary>
    protected List<Coroutine> Routines { get; } = [];

    /// <summary>Tweens that are stopped when the player leaves the sub-scene. The animated objects stay where they are.</summary>
    protected List<Tweener> Sequences { get; } = [];

    TimeOutManager TimeOuts => timeOutManager ??= new(timeOutPeriod);

    protected override void OnCreated()
    {
        (Object.Scene as AbstractSubScene)?.Session.Touched += TimeOuts.Postpone;
        Instance = (T)this;
    }

    protected override void OnStarted()
    {
        if (TransitionSystem.Instance.IsAlive())
        {
            // In the next frame, all components of the sub-scene have been started.
            NextFrame(PrepareOnce);
            return;
        }
        // The sub-scene was opened on its own, so there is no transition that would call this method.
        HandleTransitionIn();
        HandleTransitionInComplete();
    }

    /// <summary>Prepares the sub-scene for the player. Called when the view begins to move to it.</summary>
    public virtual void HandleTransitionIn()
    {
        PrepareOnce();
        state.Value = SceneChangeState.In;
    }

    /// <summary>Resets the sub-scene for the next visit. Called once it is off-screen.</summary>
    public void HandleOutOfSight() => PrepareOnce();

    void PrepareOnce()
    {
        if (isPrepared) return;
        isPrepared = true;
        Prepare();
    }

    /// <summary>
    /// Resets all objects to their initial state. Called while the sub-scene is off-screen: once after it has been built, and again each
    /// time the player has left it.
    /// </summary>
    protected virtual void Prepare() { }

    /// <summary>Starts the game of the sub-scene. Called when the view has arrived at the sub-scene.</summary>
    public virtual void HandleTransitionInComplete()
    {
        TimeOuts.ResetTimer();
        TimeOuts.Register(this);
        state.Value = SceneChangeState.InComplete;
    }

    /// <summary>
    /// Stops all prompts, the coroutines in <see cref="Routines"/> and the tweens in <see cref="Sequences"/>. Called when the view begins
    /// to leave the sub-scene. Objects stay where they are until the sub-scene is off-screen, when <see cref="Prepare"/> resets them.
    /// </summary>
    public virtual void HandleTransitionAway()
    {
        isPrepared = false;
        TimeOuts.Unregister(this);
        TimeOuts.Stop();
        StopAnimations();
        state.Value = SceneChangeState.Out;
    }

    void StopAnimations()
    {
        foreach (var routine in Routines) routine.Stop();
        Routines.Clear();
        foreach (var sequence in Sequences) sequence.Kill();
        Sequences.Clear();
    }

    /// <inheritdoc/>
    public abstract void HandleTimeOut();

    /// <summary>
    /// Restarts the idle timer, which prompts the player after a period without touches. Has no effect while the player is in another
    /// sub-scene.
    /// </summary>
    public virtual void ResetTimeout()
    {
        if (IsActiveScene) TimeOuts.ResetTimer();
    }

    /// <inheritdoc/>
    public virtual void CancelTimeout() => TimeOuts.Stop();

    /// <summary>
    /// Adds a handler that can prompt the player. Each time the idle timer runs out, one of the handlers is chosen at random.
    /// </summary>
    public void RegisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Unregister(handler);

    /// <summary>
    /// Plays a sound from <see cref="audioAsset"/> or, if that is null, raises a sound event with the given ID. Has no effect while the
    /// player is in another sub-scene.
    /// </summary>
    /// <returns>Duration of the sound in seconds, or 0 if it is unknown.</returns>
    public virtual float PlayAudio(string id)
    {
        if (audioAsset is not null) return audioAsset.Play(id);
        if (IsActiveScene && id != "") Sound.RaiseEvent(id, Transform);
        return 0;
    }

    /// <summary>
    /// Plays the sound from <see cref="audioAsset"/> that is named like an enum member, and returns its duration in seconds. Requires a
    /// sound bank.
    /// </summary>
    public float PlayAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Play(id, fade);

    public void StopAudio(string id, float fade = 0) => audioAsset.Stop(id, fade);

    public void StopAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Stop(id, fade);

    /// <summary>Resets a sequential sound in the sound bank, so that it plays its first clip next.</summary>
    public void ResetAudio(string id) => audioAsset.ResetAudio(id);

    /// <inheritdoc cref="ResetAudio(string)"/>
    public void ResetAudio<TId>(TId id) where TId : struct, Enum => ResetAudio(Enum.GetName(id) ?? "");

    /// <summary>Plays a voice clip from <see cref="voAudioAsset"/>, and returns its duration in seconds.</summary>
    public float PlayVO(string id) => voAudioAsset.Play(id);

    /// <inheritdoc cref="PlayVO(string)"/>
    public float PlayVO<TId>(TId id) where TId : struct, Enum => voAudioAsset.Play(id);

    /// <summary>Plays a spoken number from 1 to 10, and returns the duration of the clip in seconds.</summary>
    public float PlayVO(int number) => voAudioAsset.Play(number);

    public void StopVO(string id) => voAudioAsset.Stop(id);

    protected override void OnDestroyed()
    {
        TimeOuts.Clear();
        if (Instance != this) return;
        Instance = null!;
        // Leaving the activity does not cause a transition, so the state must be reset here for the next visit.
        if (state.Value is SceneChangeState.In or SceneChangeState.InComplete) state.Value = SceneChangeState.None;
    }
}
