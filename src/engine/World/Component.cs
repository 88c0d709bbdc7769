using System.Collections.Concurrent;
using System.Reflection;

namespace Toybox;

/// <summary>
/// Base class for components, which define the behaviour of scene objects. The lifecycle hooks are called in this order: created, enabled,
/// started, then physics steps, updates and late updates while the component is enabled, finally disabled and destroyed. An exception in a
/// hook is logged and ends only that hook.
/// </summary>
public abstract class Component : CoroutineRunner
{
    static readonly ConcurrentDictionary<Type, Hooks> hooksByType = [];

    SceneObject? owner;
    bool isEnabled = true;

    internal LifecycleStage LifeStage { get; set; }

    /// <summary>Lifecycle stages of a component.</summary>
    internal enum LifecycleStage : byte { New, Created, Enabled, Disabled, Destroyed }

    internal bool IsStarted { get; set; }

    /// <summary>Index in the world's update list.</summary>
    internal int UpdateIndex { get; set; }

    public sealed override SceneObject Object => owner!;

    public Transform Transform => owner!.Transform;

    public string Name => owner!.Name;

    public sealed override bool IsAlive => LifeStage != LifecycleStage.Destroyed && owner is not null;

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

    /// <summary>Whether the component has been created and not yet destroyed. False for a new copy until its hooks run.</summary>
    public bool IsCreated => LifeStage is not (LifecycleStage.New or LifecycleStage.Destroyed);

    /// <summary>Whether the component is enabled and its object is active in the hierarchy.</summary>
    public bool IsActiveAndEnabled => LifeStage == LifecycleStage.Enabled;

    /// <summary>Execution order: components with lower values are created, started and updated first.</summary>
    protected virtual int Order => 0;

    internal int ExecutionOrder => Order;

    /// <summary>Whether the component receives updates. Engine components that need none return false to save time.</summary>
    internal virtual bool ReceivesUpdates => true;

    /// <summary>Per-frame hooks that the class overrides. Most components override none.</summary>
    internal Hooks Hooks => hooksByType.GetOrAdd(GetType(), FindOverriddenHooks);

    /// <summary>Removes the component from its object at the end of the frame. The object itself remains.</summary>
    public void Remove() => DestroyQueue.Add(this);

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

    /// <summary>
    /// Called once per frame, after coroutines, tweens and animators. Use it for objects that follow others, such as a camera.
    /// </summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>Called when the app gains or loses the focus.</summary>
    protected virtual void OnFocus(bool hasFocus) { }

    /// <summary>Called when the app enters or leaves the background.</summary>
    protected virtual void OnPause(bool isPaused) { }

    protected virtual void OnQuit() { }

    /// <summary>
    /// Raises an event. Calls each listener in the context of its own scene. Logs exceptions, so that they do not affect the other
    /// listeners.
    /// </summary>
    protected void Raise(Action? listeners) => SceneEvents.Raise(listeners, source: this);

    /// <inheritdoc cref="Raise(Action)"/>
    protected void Raise<T>(Action<T>? listeners, T value) => SceneEvents.Raise(listeners, value, source: this);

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
    /// Enables or disables the component. Has no effect if the state is unchanged, or before creation and after destruction.
    /// </summary>
    internal void ApplyEnabled(bool enable)
    {
        if (LifeStage is LifecycleStage.New or LifecycleStage.Destroyed) return;
        bool wasEnabled = LifeStage == LifecycleStage.Enabled;
        if (enable == wasEnabled) return;
        LifeStage = enable ? LifecycleStage.Enabled : LifecycleStage.Disabled;
        if (enable) Updates.Add(this);
        else Updates.Remove(this);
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

    static Hooks FindOverriddenHooks(Type type)
    {
        return IfOverridden(nameof(OnPhysicsStep), Hooks.PhysicsStep) | IfOverridden(nameof(OnUpdate), Hooks.Update)
            | IfOverridden(nameof(OnLateUpdate), Hooks.LateUpdate);

        Hooks IfOverridden(string name, Hooks hook)
        {
            var method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, []);
            return method?.DeclaringType == typeof(Component) ? Hooks.None : hook;
        }
    }
}
