namespace Toybox;

/// <summary>
/// Runs everything, one even frame after the other, with a window or without. This is the order of a frame: scenes that have been loaded
/// enter, physics, pointers, updates, routines, tweens, animators, late updates, user interfaces, sight and sound, and at the end what was
/// destroyed goes.
/// </summary>
public static class World
{
    static readonly List<(Component? Component, Hooks Hooks)> ticking = [];
    static readonly List<Component> starting = [];
    static readonly List<IDestroyable> doomed = [];
    static readonly Stack<List<Component>> spare = new();
    static double physicsDebt;
    static int tidyUpTo;

    /// <summary>Without a window: no pictures, no sound device, and a clock that the caller moves.</summary>
    public static bool IsHeadless { get; private set; } = true;

    /// <summary>Frames must not wait, so what play will need is made ahead: with a window, and where that is being measured.</summary>
    public static bool KeepsPace => !IsHeadless || Sound.IsHurried;

    public static bool HasFocus { get; private set; } = true;

    public static bool IsPaused { get; private set; }

    /// <summary>Somebody wants the program to end.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Raised when a new world is ready, before its first scene.</summary>
    public static event Action? Started;

    /// <summary>Raised when a world has ended. What is kept in static fields forgets it here, so that the next one starts afresh.</summary>
    public static event Action? Ended;

    /// <summary>Raised when also that shall go which serves every world, such as registered scenes. See <see cref="Forget"/>.</summary>
    public static event Action? Forgotten;

    /// <summary>Begins a new world: nothing of an earlier one is left. The same seed gives the same run.</summary>
    public static void Start(int seed = 1, bool headless = true)
    {
        End();
        IsHeadless = headless;
        (HasFocus, IsPaused, IsQuitting, physicsDebt) = (true, false, false, 0);
        Time.Reset();
        Chance.Seed(seed);
        ReactiveStreams.Start();
        Scenes.Reset();
        Started?.Invoke();
    }

    /// <summary>Every component is switched off while all objects still exist, then all go.</summary>
    public static void End()
    {
        Each(static component => component.Quit());
        Scenes.Reset();
        Coroutines.Reset();
        DelayedCalls.Reset();
        ReactiveStreams.Reset();
        Tweens.Reset();
        Animators.Reset();
        Pointers.Reset();
        Ui.Reset();
        Physics.Reset();
        FrustumCulling.Reset();
        Sound.Reset();
        ticking.Clear();
        tidyUpTo = 0;
        starting.Clear();
        doomed.Clear();
        Ended?.Invoke();
    }

    /// <summary>
    /// Ends the world and forgets all that was registered, as if the program had only now been started. Each test begins so.
    /// </summary>
    public static void Forget()
    {
        End();
        Log.Forget();
        Scenes.Forget();
        Bundles.Forget();
        Assets.Forget();
        Sound.Library = new EmptySoundLibrary();
        Screen.Forget();
        Quality.Forget();
        Time.Reset();
        Chance.Seed(1);
        (IsHeadless, HasFocus, IsPaused, IsQuitting, Started) = (true, true, false, false, null);
        Forgotten?.Invoke();
    }

    public static void Quit() => IsQuitting = true;

    /// <summary>Lets so much play time pass at once.</summary>
    public static void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / Time.Step); frames > 0 && !IsQuitting; frames--) Step();
    }

    /// <summary>One frame of a sixtieth of a second.</summary>
    public static void Step()
    {
        Time.Advance(Time.Step);
        VisualTweener.HideAll();
        Scenes.Advance();
        Tidy();
        StartNewcomers();
        StepPhysics();
        Pointers.Step();
        StartNewcomers();
        Each(static component => component.Update(), Hooks.Update);
        Coroutines.Step();
        DelayedCalls.Step();
        ReactiveStreams.Step();
        Tweens.Step();
        Animators.Step();
        StartNewcomers();
        Each(static component => component.LateUpdate(), Hooks.LateUpdate);
        VisualTweener.ShowAll();
        Ui.Step();
        FrustumCulling.Step();
        Sound.Step();
        Coroutines.StepFrameEnd();
        Bury();
        ReactiveStreams.StepEndings();
    }

    /// <summary>The window has come to the front or left it.</summary>
    public static void Focus(bool hasFocus)
    {
        if (HasFocus == hasFocus) return;
        HasFocus = hasFocus;
        Each(hasFocus ? static component => component.Focus(true) : static component => component.Focus(false));
        if (!hasFocus) Pointers.LoseFocus();
    }

    public static void Pause(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        Sound.Pause(isPaused);
        Each(isPaused ? static component => component.Pause(true) : static component => component.Pause(false));
        if (isPaused) Pointers.LoseFocus();
    }

    internal static void Join(Component component)
    {
        if (!component.Ticks) return;
        component.Slot = ticking.Count;
        ticking.Add((component, component.Hooks));
        if (!component.IsStarted) starting.Add(component);
    }

    internal static void Leave(Component component)
    {
        if (!component.Ticks) return;
        // A gap, closed before the next frame: somebody may be walking along the list right now.
        ticking[component.Slot] = default;
        tidyUpTo = Math.Min(tidyUpTo, component.Slot);
    }

    /// <summary>It, or what it hangs on, is destroyed at the end of this frame.</summary>
    internal static bool IsDoomed(SceneObject thing) =>
        doomed.Contains(thing) || thing.Transform.Parent is { } above && IsDoomed(above.Object);

    internal static void DestroyLater(IDestroyable thing)
    {
        if (thing.IsAlive) doomed.Add(thing);
    }

    /// <summary>A list for the length of a call. Bring it back with <see cref="Return"/>.</summary>
    internal static List<Component> Borrow() => spare.TryPop(out var list) ? list : [];

    internal static void Return(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }

    /// <summary>Lower orders first; those alike stay as they are.</summary>
    internal static void SortByOrder(List<Component> components)
    {
        for (int i = 1; i < components.Count; i++)
        {
            if (components[i - 1].Line <= components[i].Line) continue;
            var sorted = components.OrderBy(static component => component.Line).ToArray();
            components.Clear();
            components.AddRange(sorted);
            return;
        }
    }

    // Those that join meanwhile have their turn in the next frame.
    static void Each(Action<Component> act, Hooks needed = Hooks.None)
    {
        int count = ticking.Count;
        for (int i = 0; i < count; i++)
        {
            if (ticking[i] is not ({ } component, var hooks) || (hooks & needed) != needed) continue;
            using var scope = Scenes.Within(component.Object.Scene);
            try { act(component); }
            catch (Exception error) { Log.Exception(error, component); }
        }
    }

    // Closes the gaps, and lets those who have joined at the end move up to their place in line.
    static void Tidy()
    {
        int kept = tidyUpTo;
        for (int i = kept; i < ticking.Count; i++)
        {
            if (ticking[i] is not ({ } component, var hooks)) continue;
            int slot = kept++, line = component.Line;
            for (; slot > 0 && ticking[slot - 1].Component!.Line > line; slot--) (ticking[slot] = ticking[slot - 1]).Component!.Slot = slot;
            (ticking[slot], component.Slot) = ((component, hooks), slot);
        }
        ticking.RemoveRange(kept, ticking.Count - kept);
        tidyUpTo = kept;
    }

    static void StartNewcomers()
    {
        while (starting.Count > 0)
        {
            var newcomers = Borrow();
            newcomers.AddRange(starting);
            starting.Clear();
            SortByOrder(newcomers);
            foreach (var component in newcomers) component.Start();
            Return(newcomers);
        }
    }

    static void StepPhysics()
    {
        for (physicsDebt += Time.Delta; physicsDebt >= Time.PhysicsStep - Time.Tolerance; physicsDebt -= Time.PhysicsStep)
        {
            Each(static component => component.StepPhysics(), Hooks.PhysicsStep);
            Physics.Step();
        }
        Physics.Show((float)(physicsDebt / Time.PhysicsStep));
    }

    // Whoever goes may take others along.
    static void Bury()
    {
        for (int i = 0; i < doomed.Count; i++)
            if (doomed[i] is SceneObject thing) thing.DestroyNow();
            else if (doomed[i] is Component component) component.Object.Drop(component);
        doomed.Clear();
    }
}
