using System.Collections.Concurrent;
using System.Reflection;

namespace Toybox;

/// <summary>
/// Base class for the behaviours of scene objects. The hooks are called in this order: created, enabled, started, then physics steps,
/// updates and late updates while the component is enabled, finally disabled and destroyed. An exception in a hook is logged and ends only
/// that hook.
/// </summary>
public abstract class Component : IDestroyable
{
    static readonly ConcurrentDictionary<Type, Hooks> hooks = [];

    SceneObject? owner;
    bool isEnabled = true;

    internal LifecycleStage LifeStage { get; set; }

    /// <summary>Lifecycle stages of a component.</summary>
    internal enum LifecycleStage : byte { New, Created, Enabled, Disabled, Destroyed }

    internal bool IsStarted { get; set; }

    /// <summary>Index in the world's list of components that receive updates.</summary>
    internal int UpdateIndex { get; set; }

    internal List<Coroutine>? OwnCoroutines { get; set; }

    /// <summary>The object to which the component belongs. Available in all hooks, including <see cref="OnDestroyed"/>.</summary>
    public SceneObject Object => owner!;

    public Transform Transform => owner!.Transform;

    public string Name => owner!.Name;

    public bool IsAlive => LifeStage != LifecycleStage.Destroyed && owner is not null;

    /// <summary>Whether the component is enabled and receives updates. Its coroutines continue while it is disabled.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (owner is { IsActiveInHierarchy: true } && LifeStage != LifecycleStage.New) ApplyEnabled(value);
        }
    }

    /// <summary>Whether the component has been created and not destroyed. False for a new copy until its hooks run.</summary>
    public bool IsCreated => LifeStage is not (LifecycleStage.New or LifecycleStage.Destroyed);

    /// <summary>Whether the component is enabled and its object is active in the hierarchy.</summary>
    public bool IsActiveAndEnabled => LifeStage == LifecycleStage.Enabled;

    /// <summary>Execution order: components with lower values are created, started and updated first.</summary>
    protected virtual int Order => 0;

    internal int ExecutionOrder => Order;

    /// <summary>Whether the component receives updates. Engine components that need none return false, which saves time.</summary>
    internal virtual bool ReceivesUpdates => true;

    /// <summary>The per-frame hooks that the class overrides. Most components override none.</summary>
    internal Hooks Hooks => hooks.GetOrAdd(GetType(), static type =>
        IfOverridden(type, nameof(OnPhysicsStep), Hooks.PhysicsStep)
        | IfOverridden(type, nameof(OnUpdate), Hooks.Update)
        | IfOverridden(type, nameof(OnLateUpdate), Hooks.LateUpdate));

    /// <summary>Removes the component from its object at the end of the frame. The object itself remains.</summary>
    public void Remove() => World.DestroyLater(this);

    /// <summary>
    /// Starts a coroutine, which immediately runs until its first wait. It stops when the component is destroyed or its object is
    /// deactivated.
    /// </summary>
    public Coroutine RunCoroutine(IEnumerator<Wait> steps) => Coroutines.Start(this, steps);

    /// <summary>
    /// Starts a coroutine and stores it in <paramref name="handle"/>. Stops the previous coroutine in the handle, if any.
    /// </summary>
    public Coroutine Restart(ref Coroutine? handle, IEnumerator<Wait> steps)
    {
        var last = handle;
        last?.Stop();
        var next = RunCoroutine(steps);
        // Steps that end immediately may already have stored another coroutine in the handle.
        bool wasHandleReplaced = handle != last;
        if (next.IsRunning || !wasHandleReplaced) handle = next;
        return next;
    }

    /// <summary>
    /// Starts a coroutine that calls <paramref name="step"/> once per frame with the progress, from 0 (immediately) to exactly 1. Another
    /// coroutine can yield the result to wait for the end. If either is stopped, both stop.
    /// </summary>
    /// <param name="onComplete">Called after the step with a progress of 1.</param>
    /// <param name="asLongAs">Checked before each step. As soon as it returns false, the coroutine ends without the final step and without
    /// calling <paramref name="onComplete"/>. A coroutine that waits for it continues.</param>
    public Coroutine Over(float seconds, Action<float> step, Action? onComplete = null, Func<bool>? asLongAs = null) =>
        RunCoroutine(CoroutineSteps.Over(seconds, step, onComplete, asLongAs));

    /// <summary>
    /// Replaces the coroutine in <paramref name="handle"/>. The new coroutine calls <paramref name="step"/> once per frame.
    /// </summary>
    /// <inheritdoc cref="Over(float, Action{float}, Action?, Func{bool}?)"/>
    public Coroutine Over(ref Coroutine? handle, float seconds, Action<float> step, Action? onComplete = null,
        Func<bool>? asLongAs = null) =>
        Restart(ref handle, CoroutineSteps.Over(seconds, step, onComplete, asLongAs));

    /// <summary>Calls an action in the next frame, after all updates.</summary>
    public Coroutine NextFrame(Action action) => RunCoroutine(CoroutineSteps.NextFrame(action));

    /// <summary>Calls an action after a delay, in seconds of game time. The call is cancelled if the object is deactivated.</summary>
    public Coroutine After(float seconds, Action action) => RunCoroutine(CoroutineSteps.After(seconds, action));

    /// <summary>
    /// Calls an action after a delay, in seconds of game time. Replaces the previous coroutine in <paramref name="handle"/>.
    /// </summary>
    public Coroutine After(ref Coroutine? handle, float seconds, Action action) =>
        Restart(ref handle, CoroutineSteps.After(seconds, action));

    public void StopCoroutines() => Coroutines.StopAll(this);

    /// <summary>Calls an action after a delay, in seconds of game time, even if the object is inactive.</summary>
    public DelayedCall CallAfter(float seconds, Action action) => DelayedCalls.Add(this, action, seconds, repeat: null);

    /// <summary>Calls an action at regular intervals, even while the object is inactive.</summary>
    /// <param name="seconds">The interval, in seconds of game time.</param>
    /// <param name="first">Delay before the first call, in seconds of game time. Null means the same as <paramref name="seconds"/>.</param>
    public DelayedCall CallEvery(float seconds, Action action, float? first = null) =>
        DelayedCalls.Add(this, action, first ?? seconds, seconds);

    /// <summary>
    /// Called once, when the component first becomes active. All components of a scene are created before any of them is started.
    /// </summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first update and the first physics step.</summary>
    protected virtual void OnStarted() { }

    /// <summary>Called in each physics step, every 0.02 seconds of game time.</summary>
    protected virtual void OnPhysicsStep() { }

    /// <summary>Called once per frame, 60 times a second.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>Called once per frame, after coroutines, tweens and animators. Use it for objects that follow others.</summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Called when the app gains or loses the focus.</summary>
    protected virtual void OnFocus(bool hasFocus) { }

    /// <summary>Called when the app enters or leaves the background.</summary>
    protected virtual void OnPause(bool isPaused) { }

    protected virtual void OnQuit() { }

    /// <summary>
    /// Raises an event. Each listener is called in the context of its own scene. Exceptions are logged and do not affect the other
    /// listeners.
    /// </summary>
    protected void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = Scenes.WithinSceneOf(listener.Target);
            try { listener(); }
            catch (Exception error) { Log.Exception(error, this); }
        }
    }

    /// <inheritdoc cref="Raise(Action)"/>
    protected void Raise<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = Scenes.WithinSceneOf(listener.Target);
            try { listener(value); }
            catch (Exception error) { Log.Exception(error, this); }
        }
    }

    public override string ToString() => owner is null ? GetType().Name : $"{owner.Name} ({GetType().Name})";

    internal void SetOwner(SceneObject owner) => this.owner = owner;

    /// <summary>Attaches a cloned component to its new object, and resets its state so that all hooks are called again.</summary>
    internal void OnCloned(SceneObject owner)
    {
        this.owner = owner;
        LifeStage = LifecycleStage.New;
        IsStarted = false;
        OwnCoroutines = null;
    }

    internal void Create()
    {
        if (LifeStage != LifecycleStage.New) return;
        LifeStage = LifecycleStage.Created;
        RunHook(static component => component.OnCreated());
    }

    /// <summary>
    /// Enables or disables the component. Has no effect if the state is unchanged, or if the component has not been created or has been
    /// destroyed.
    /// </summary>
    internal void ApplyEnabled(bool enable)
    {
        if (LifeStage is LifecycleStage.New or LifecycleStage.Destroyed) return;
        bool wasEnabled = LifeStage == LifecycleStage.Enabled;
        if (enable == wasEnabled) return;
        LifeStage = enable ? LifecycleStage.Enabled : LifecycleStage.Disabled;
        if (enable) World.AddToUpdates(this);
        else World.RemoveFromUpdates(this);
        RunHook(enable ? static component => component.OnEnabled() : static component => component.OnDisabled());
    }

    internal void Start()
    {
        if (IsStarted || LifeStage != LifecycleStage.Enabled) return;
        IsStarted = true;
        RunHook(static component => component.OnStarted());
    }

    internal void End()
    {
        if (LifeStage == LifecycleStage.Destroyed) return;
        ApplyEnabled(false);
        bool wasCreated = LifeStage != LifecycleStage.New;
        using var scope = Scenes.Within(Object.Scene);
        if (wasCreated) RunHook(static component => component.OnDestroyed());
        LifeStage = LifecycleStage.Destroyed;
        StopCoroutines();
    }

    // Calls a hook in the context of the component's scene, and logs exceptions.
    void RunHook(Action<Component> hook)
    {
        using var scope = Scenes.Within(Object.Scene);
        try { hook(this); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    internal void StepPhysics() => OnPhysicsStep();

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void NotifyFocus(bool hasFocus) => OnFocus(hasFocus);

    internal void NotifyPause(bool isPaused) => OnPause(isPaused);

    internal void NotifyQuit() => OnQuit();

    static Hooks IfOverridden(Type type, string name, Hooks hook) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType == typeof(Component) ? Hooks.None : hook;
}
