using R3;

namespace Mobbi;

/// <summary>
/// The base of what runs the play of a sub-scene. It tells all pieces how the sub-scene stands to the child, and invites a child who has
/// touched nothing for a while.
/// </summary>
/// <typeparam name="T">The controller's own class, so that each has an instance and a state for itself.</typeparam>
public abstract class AbstractSceneController<T> : Component, ISceneController, IActiveSceneCheck, ITimeOutController, ITimeOutHandler
    where T : AbstractSceneController<T>
{
    static readonly ReactiveProperty<SceneChangeState> state = new(SceneChangeState.None);

    /// <summary>Seconds without a touch after which the child is invited.</summary>
    public float timeOutPeriod = 8;

    /// <summary>What <see cref="PlayAudio(string)"/> and <see cref="PlayVO(string)"/> play by id, if the scene has such banks.⧉2</summary>
    public AudioSourceAsset audioAsset = null!;
    public AudioSourceAsset voAudioAsset = null!;

    TimeOutManager? timeOutManager;
    bool isPrepared;

    static AbstractSceneController() => World.Ended += static () => state.Value = SceneChangeState.None;

    /// <summary>How pieces reach their own game. It is there for as long as the sub-scene is.</summary>
    public static T Instance { get; private set; } = null!;

    /// <summary>Tells whoever subscribes how it is now, and then each change.</summary>
    public static ReadOnlyReactiveProperty<SceneChangeState> SceneChangeObservable => state;

    public TransitionData? transitionData { get; set; }

    /// <inheritdoc/>
    public virtual bool IsActiveScene => transitionData.OrNull()?.IsActiveScene ?? true;

    /// <summary>Stopped when the sub-scene is left.</summary>
    protected List<Coroutine> Routines { get; } = [];

    /// <summary>Ended where they are when the sub-scene is left.</summary>
    protected List<Tweener> Sequences { get; } = [];

    TimeOutManager TimeOuts => timeOutManager ??= new(timeOutPeriod);

    /// <summary>Invites the child later. What goes on in a place that has been left does not wake its invitations.</summary>
    public virtual void ResetTimeout()
    {
        if (IsActiveScene) TimeOuts.ResetTimer();
    }

    /// <inheritdoc/>
    public virtual void CancelTimeout() => TimeOuts.Stop();

    /// <inheritdoc/>
    public abstract void HandleTimeOut();

    /// <summary>
    /// Plays a sound of its bank, or fires the event of that name if it has none. While the place is away, nothing is heard.
    /// </summary>
    /// <returns>The seconds that it lasts, as far as its bank knows.</returns>
    public virtual float PlayAudio(string id)
    {
        if (audioAsset is not null) return audioAsset.Play(id);
        if (IsActiveScene && id != "") Sound.Fire(id, Transform);
        return 0;
    }

    /// <inheritdoc cref="PlayAudio(string)"/>
    public float PlayAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Play(id, fade);

    public void StopAudio(string id, float fade = 0) => audioAsset.Stop(id, fade);

    public void StopAudio<TId>(TId id, float fade = 0) where TId : struct, Enum => audioAsset.Stop(id, fade);

    /// <summary>Of sounds that come in turn, the next one is the first again.</summary>
    public void ResetAudio(string id) => audioAsset.ResetAudio(id);

    /// <inheritdoc cref="ResetAudio(string)"/>
    public void ResetAudio<TId>(TId id) where TId : struct, Enum => ResetAudio(Enum.GetName(id) ?? "");

    /// <summary>The same as <see cref="PlayAudio(string)"/> with the bank of voices.</summary>
    public float PlayVO(string id) => voAudioAsset.Play(id);

    /// <inheritdoc cref="PlayVO(string)"/>
    public float PlayVO<TId>(TId id) where TId : struct, Enum => voAudioAsset.Play(id);

    /// <summary>Reads a number aloud.</summary>
    public float PlayVO(int number) => voAudioAsset.Play(number);

    public void StopVO(string id) => voAudioAsset.Stop(id);

    /// <summary>Lets somebody else invite the child too: each time one of all is picked.</summary>
    public void RegisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Register(handler);

    public void UnregisterTimeOutHandler(ITimeOutHandler handler) => TimeOuts.Unregister(handler);

    /// <summary>The view sets out for the sub-scene.</summary>
    public virtual void HandleTransitionIn()
    {
        PrepareOnce();
        state.Value = SceneChangeState.In;
    }

    /// <summary>The view has arrived: play begins.</summary>
    public virtual void HandleTransitionInComplete()
    {
        TimeOuts.ResetTimer();
        TimeOuts.Register(this);
        state.Value = SceneChangeState.InComplete;
    }

    /// <summary>
    /// The view leaves: sounds, prompts and panels end. Whatever stands there stays as it is until nobody sees it, and then
    /// <see cref="Prepare"/> clears up.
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

    /// <summary>The view has arrived elsewhere: the place gets ready for the next visit.</summary>
    public void HandleOutOfSight() => PrepareOnce();

    /// <summary>
    /// Puts everything in its place before anybody sees it: when the place has been built, and again when the child has left it.
    /// </summary>
    protected virtual void Prepare() { }

    protected override void OnCreated()
    {
        (Object.Scene as AbstractSubScene)?.Session.Touched += TimeOuts.Postpone;
        Instance = (T)this;
    }

    /// <summary>Opened by itself, the sub-scene is where the child is.</summary>
    protected override void OnStarted()
    {
        if (TransitionSystem.Instance.IsAlive())
        {
            // Not before all pieces have begun.
            NextFrame(PrepareOnce);
            return;
        }
        HandleTransitionIn();
        HandleTransitionInComplete();
    }

    protected override void OnDestroyed()
    {
        TimeOuts.Clear();
        if (Instance != this) return;
        Instance = null!;
        // The child has gone home, which is no transition. The next visit must not begin as if the child were there already.
        if (state.Value is SceneChangeState.In or SceneChangeState.InComplete) state.Value = SceneChangeState.None;
    }

    void PrepareOnce()
    {
        if (isPrepared) return;
        isPrepared = true;
        Prepare();
    }
}
