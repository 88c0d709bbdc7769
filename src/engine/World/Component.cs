using System.Collections.Concurrent;
using System.Reflection;

namespace Toybox;

/// <summary>
/// What a scene object can do. The hooks run in this order: created, enabled, started, then physics steps, updates and late updates for as
/// long as it is enabled, and at the end disabled and destroyed. A hook that throws is logged and ends only itself.
/// </summary>
public abstract class Component : IDestroyable
{
    static readonly ConcurrentDictionary<Type, Hooks> hooks = [];

    SceneObject? home;
    bool isEnabled = true;

    internal Age Reached { get; set; }

    /// <summary>How far it has come in its life.</summary>
    internal enum Age : byte { New, Created, Enabled, Disabled, Destroyed }

    internal bool IsStarted { get; set; }

    /// <summary>Its place in the line of those that get updates.</summary>
    internal int Slot { get; set; }

    internal List<Coroutine>? OwnCoroutines { get; set; }

    /// <summary>Never missing once the component has been added, also while it is being destroyed.</summary>
    public SceneObject Object => home!;

    public Transform Transform => home!.Transform;

    public string Name => home!.Name;

    public bool IsAlive => Reached != Age.Destroyed && home is not null;

    /// <summary>Switched off, it gets no updates; its routines run on.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (home is { IsActiveInHierarchy: true } && Reached != Age.New) Switch(value);
        }
    }

    /// <summary>It has begun its life, and not ended it. Copies begin anew.</summary>
    public bool IsCreated => Reached is not (Age.New or Age.Destroyed);

    /// <summary>Enabled, and so are all objects above it.</summary>
    public bool IsActiveAndEnabled => Reached == Age.Enabled;

    /// <summary>Where its class stands in line: lower ones are created, started and updated first.</summary>
    protected virtual int Order => 0;

    internal int Line => Order;

    /// <summary>Engine components that do without updates are left out of the frame.</summary>
    internal virtual bool Ticks => true;

    /// <summary>Those that its class has something to do in. Most have none, and a full scene has thousands of them.</summary>
    internal Hooks Hooks => hooks.GetOrAdd(GetType(), static type => Own(type, nameof(OnPhysicsStep), Hooks.PhysicsStep)
        | Own(type, nameof(OnUpdate), Hooks.Update) | Own(type, nameof(OnLateUpdate), Hooks.LateUpdate));

    /// <summary>
    /// Runs once, as soon as it is active for the first time. All components of a scene are created before any is started.
    /// </summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Runs once, before the first update and before the first physics step.</summary>
    protected virtual void OnStarted() { }

    /// <summary>Every .02 seconds of play.</summary>
    protected virtual void OnPhysicsStep() { }

    /// <summary>Sixty times a second.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>After routines, tweens and animators: what follows others moves here.</summary>
    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>The app has come to the front, or has left it.</summary>
    protected virtual void OnFocus(bool hasFocus) { }

    protected virtual void OnPause(bool isPaused) { }

    protected virtual void OnQuit() { }

    /// <summary>Takes the component off its object at the end of the frame; the object lives on.</summary>
    public void Remove() => World.DestroyLater(this);

    /// <summary>
    /// Starts a routine that ends with this component, or when its object is switched off. Its first step runs in this call.
    /// </summary>
    public Coroutine Run(IEnumerator<Wait> steps) => Coroutines.Start(this, steps);

    /// <summary>The same in the place of what the handle holds.</summary>
    public Coroutine Restart(ref Coroutine? handle, IEnumerator<Wait> steps)
    {
        var last = handle;
        last?.Stop();
        var next = Run(steps);
        // Steps that end at once may have put their successor there.
        if (next.IsRunning || handle == last) handle = next;
        return next;
    }

    /// <summary>
    /// Takes some time: a step at once with 0, one in every frame with the share of the time that has passed, and a last one with 1. It
    /// runs by itself; a routine may also wait for it, and then it ends with that routine.
    /// </summary>
    /// <param name="done">Follows in the same step as the 1.</param>
    /// <param name="asLongAs">Asked before each step. Once it holds no more that was it, without the 1, and who waits goes on.</param>
    public Coroutine Over(float seconds, Action<float> step, Action? done = null, Func<bool>? asLongAs = null) =>
        Run(CoroutineSteps.Over(seconds, step, done, asLongAs));

    /// <summary>The same in the place of what the handle holds.</summary>
    public Coroutine Over(ref Coroutine? handle, float seconds, Action<float> step, Action? done = null, Func<bool>? asLongAs = null) =>
        Restart(ref handle, CoroutineSteps.Over(seconds, step, done, asLongAs));

    /// <summary>Acts when all others have had their turn.</summary>
    public Coroutine NextFrame(Action act) => Run(CoroutineSteps.NextFrame(act));

    /// <summary>Acts later, unless the object has been switched off by then.</summary>
    public Coroutine After(float seconds, Action act) => Run(CoroutineSteps.After(seconds, act));

    /// <summary>The same in the place of what the handle holds.</summary>
    public Coroutine After(ref Coroutine? handle, float seconds, Action act) => Restart(ref handle, CoroutineSteps.After(seconds, act));

    public void StopCoroutines() => Coroutines.StopAll(this);

    /// <summary>Calls back after some play time, also while the object is switched off.</summary>
    public DelayedCall CallAfter(float seconds, Action act) => DelayedCalls.Add(this, act, seconds, repeat: null);

    /// <summary>Calls back again and again, also while the object is switched off.</summary>
    public DelayedCall CallEvery(float seconds, Action act, float? first = null) => DelayedCalls.Add(this, act, first ?? seconds, seconds);

    /// <summary>Calls all listeners of an event, each in its own scene. If one of them fails, the others are called all the same.</summary>
    protected void Raise(Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = Scenes.WithinThatOf(listener.Target);
            try { listener(); }
            catch (Exception error) { Log.Exception(error, this); }
        }
    }

    /// <inheritdoc cref="Raise(Action)"/>
    protected void Raise<T>(Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            using var scope = Scenes.WithinThatOf(listener.Target);
            try { listener(value); }
            catch (Exception error) { Log.Exception(error, this); }
        }
    }

    public override string ToString() => home is null ? GetType().Name : $"{home.Name} ({GetType().Name})";

    internal void Join(SceneObject home) => this.home = home;

    /// <summary>A copy begins its life anew.</summary>
    internal void Reborn(SceneObject home) => (this.home, Reached, IsStarted, OwnCoroutines) = (home, Age.New, false, null);

    internal void Create()
    {
        if (Reached != Age.New) return;
        Reached = Age.Created;
        using var scope = Scenes.Within(Object.Scene);
        try { OnCreated(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    /// <summary>Enables or disables, if it is not so already.</summary>
    internal void Switch(bool on)
    {
        if (on == (Reached == Age.Enabled) || !on && Reached != Age.Enabled || Reached is Age.New or Age.Destroyed) return;
        Reached = on ? Age.Enabled : Age.Disabled;
        if (on) World.Join(this);
        else World.Leave(this);
        using var scope = Scenes.Within(Object.Scene);
        try
        {
            if (on) OnEnabled();
            else OnDisabled();
        }
        catch (Exception error) { Log.Exception(error, this); }
    }

    internal void Start()
    {
        if (IsStarted || Reached != Age.Enabled) return;
        IsStarted = true;
        using var scope = Scenes.Within(Object.Scene);
        try { OnStarted(); }
        catch (Exception error) { Log.Exception(error, this); }
    }

    internal void End()
    {
        if (Reached == Age.Destroyed) return;
        Switch(false);
        bool wasCreated = Reached != Age.New;
        using var scope = Scenes.Within(Object.Scene);
        try
        {
            if (wasCreated) OnDestroyed();
        }
        catch (Exception error) { Log.Exception(error, this); }
        Reached = Age.Destroyed;
        StopCoroutines();
    }

    internal void StepPhysics() => OnPhysicsStep();

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void Focus(bool hasFocus) => OnFocus(hasFocus);

    internal void Pause(bool isPaused) => OnPause(isPaused);

    internal void Quit() => OnQuit();

    static Hooks Own(Type type, string name, Hooks hook) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType == typeof(Component) ? Hooks.None : hook;
}
