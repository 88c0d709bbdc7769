using R3;

namespace Mobbi;

/// <summary>
/// Base class for the component that controls the play in a sub-scene. It publishes whether the player enters or leaves the sub-scene, and
/// prompts a player who has touched nothing for a while.
/// </summary>
/// <typeparam name="T">The derived class itself, so that each controller class has its own <see cref="Instance"/> and state.</typeparam>
public abstract class AbstractSceneController<T> : Component, ISceneController, IActiveSceneCheck, ITimeOutController, ITimeOutHandler
    where T : AbstractSceneController<T>
{
    static readonly ReactiveProperty<SceneChangeState> state = new(SceneChangeState.None);

    /// <summary>Time without a touch before the player is prompted, in seconds.</summary>
    public float timeOutPeriod = 8;

    /// <summary>Sound bank of <see cref="PlayAudio(string)"/>. If null, that method fires a sound event instead.</summary>
    public AudioSourceAsset audioAsset = null!;

    /// <summary>Sound bank of <see cref="PlayVO(string)"/>, for voices.</summary>
    public AudioSourceAsset voAudioAsset = null!;

    TimeOutManager? timeOutManager;
    bool isPrepared;

    static AbstractSceneController() => World.Ended += static () => state.Value = SceneChangeState.None;

    /// <summary>The controller of the sub-scene. Null if the sub-scene is not loaded.</summary>
    public static T Instance { get; private set; } = null!;

    /// <summary>Whether the player enters, plays in or leaves the sub-scene. Subscribers receive the current value at once.</summary>
    public static ReadOnlyReactiveProperty<SceneChangeState> SceneChangeObservable => state;

    public TransitionData? transitionData { get; set; }

    /// <inheritdoc/>
    public virtual bool IsActiveScene => transitionData.AliveOrNull()?.IsActiveScene ?? true;

    /// <summary>Coroutines to stop when the player leaves the sub-scene.</summary>
    protected List<Coroutine> Routines { get; } = [];

    /// <summary>Tweens to stop when the player leaves the sub-scene. The objects stay where they are.</summary>
    protected List<Tweener> Sequences { get; } = [];

    TimeOutManager TimeOuts => timeOutManager ??= new(timeOutPeriod);

    /// <summary>
    /// Restarts the idle timer, after which the player is prompted. Has no effect while the player is in another sub-scene.
    /// </summary>
    public virtual void ResetTimeout()
    {
        if (IsActiveScene) TimeOuts.ResetTimer();
    }

    /// <inheritdoc/>
    public virtual void CancelTimeout() => TimeOuts.Stop();

    /// <inheritdoc/>
    public abstract void HandleTimeOut();

    /// <summary>
    /// Plays a sound of <see cref="audioAsset"/>, or fires the sound event of that name if there is no bank. Silent while the player is in
    /// another sub-scene.
    /// </summary>
    /// <returns>Duration in seconds, or 0 if it is not known.</returns>
    public virtual float PlayAudio(string id)
    {
        if (audioAsset is not null) return audioAsset.Play(id);
        if (IsActiveScene && id != "") Sound.RaiseEvent(id, Transform);
        return 0;
    }

    /// <inheritdoc cref="PlayAudio(string)"/>
    public float PlayAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Play(id, fade);

    public void StopAudio(string id, float fade = 0) => audioAsset.Stop(id, fade);

    public void StopAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Stop(id, fade);

    /// <summary>Makes a sequential sound start over with its first clip.</summary>
    public void ResetAudio(string id) => audioAsset.ResetAudio(id);

    /// <inheritdoc cref="ResetAudio(string)"/>
    public void ResetAudio<TId>(TId id) where TId : struct, Enum => ResetAudio(Enum.GetName(id) ?? "");

    /// <summary>Plays a voice of <see cref="voAudioAsset"/>, and returns its duration in seconds.</summary>
    public float PlayVO(string id) => voAudioAsset.Play(id);

    /// <inheritdoc cref="PlayVO(string)"/>
    public float PlayVO<TId>(TId id) where TId : struct, Enum => voAudioAsset.Play(id);

    /// <summary>Speaks a number from 1 to 10, and returns the duration in seconds.</summary>
    public float PlayVO(int number) => voAudioAsset.Play(number);

    public void StopVO(string id) => voAudioAsset.Stop(id);

    /// <summary>Adds another handler for prompts. After each period without touches, a random handler is called.</summary>
    public void RegisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Unregister(handler);

    /// <summary>Called when the view begins to move to the sub-scene.</summary>
    public virtual void HandleTransitionIn()
    {
        PrepareOnce();
        state.Value = SceneChangeState.In;
    }

    /// <summary>Called when the view has arrived at the sub-scene. Play begins.</summary>
    public virtual void HandleTransitionInComplete()
    {
        TimeOuts.ResetTimer();
        TimeOuts.Register(this);
        state.Value = SceneChangeState.InComplete;
    }

    /// <summary>
    /// Called when the view begins to leave the sub-scene. Stops sounds, coroutines, tweens and prompts. Objects stay as they are until the
    /// sub-scene is off the screen, when <see cref="Prepare"/> resets them.
    /// </summary>
    public virtual void HandleTransitionAway()
    {
        isPrepared = false;
        TimeOuts.Unregister(this);
        TimeOuts.Stop();
        foreach (var routine in Routines) routine.Stop();
        Routines.Clear();
        foreach (var sequence in Sequences) sequence.Kill();
        Sequences.Clear();
        state.Value = SceneChangeState.Out;
    }

    /// <summary>Called when the view has arrived at another sub-scene. Prepares this one for the next visit.</summary>
    public void HandleOutOfSight() => PrepareOnce();

    /// <summary>
    /// Puts all objects into their initial state. Called off the screen: once after the sub-scene has been built, and each time the player
    /// has left it.
    /// </summary>
    protected virtual void Prepare() { }

    protected override void OnCreated()
    {
        (Object.Scene as AbstractSubScene)?.Session.Touched += TimeOuts.Postpone;
        Instance = (T)this;
    }

    protected override void OnStarted()
    {
        if (TransitionSystem.Instance.IsAlive())
        {
            // By the next frame, all components of the sub-scene have started.
            NextFrame(PrepareOnce);
            return;
        }
        // The sub-scene was opened on its own, so no transition leads to it.
        HandleTransitionIn();
        HandleTransitionInComplete();
    }

    protected override void OnDestroyed()
    {
        TimeOuts.Clear();
        if (Instance != this) return;
        Instance = null!;
        // Going home is no transition, so the state has to be reset here for the next visit.
        if (state.Value is SceneChangeState.In or SceneChangeState.InComplete) state.Value = SceneChangeState.None;
    }

    void PrepareOnce()
    {
        if (isPrepared) return;
        isPrepared = true;
        Prepare();
    }
}
