namespace Toybox;

/// <summary>
/// Game loop, which runs frames of fixed duration with or without a window. Each frame processes, in this order: new scenes, physics,
/// pointers, updates, coroutines, tweens, animators, late updates, user interface, sound, destruction of objects. The window draws
/// afterwards.
/// </summary>
public static class World
{
    const int DefaultSeed = 1;

    /// <summary>
    /// Whether the game runs headless, that is, without a window. Nothing is then drawn, there is no sound device, and time advances only
    /// with <see cref="Step"/>.
    /// </summary>
    public static bool IsHeadless { get; private set; } = true;

    /// <summary>
    /// Whether frames have a deadline, so that resources must be prepared in advance. True with a window, and in headless performance
    /// tests.
    /// </summary>
    public static bool IsRealTime => !IsHeadless || Sound.RunsInRealTime;

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Whether the app is in the background, where no frames are run.</summary>
    public static bool IsPaused { get; private set; }

    /// <summary>Whether the app has been asked to quit.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>Raised when a new world has started, before its first scene is loaded.</summary>
    public static event Action? Started;

    /// <summary>Raised when the world has ended. Use it to reset static state for the next world.</summary>
    public static event Action? Ended;

    /// <summary>Raised by <see cref="Reset"/>. Use it to clear static state that is kept between worlds, such as registrations.</summary>
    public static event Action? Resetting;

    /// <summary>Ends the current world and starts a new one. Runs with the same seed are identical.</summary>
    public static void Start(int seed = DefaultSeed, bool headless = true)
    {
        End();
        ResetState(headless);
        PhysicsClock.Reset();
        Time.Reset();
        GameRandom.Seed(seed);
        ReactiveStreams.Start();
        // Handlers of Ended may have created objects.
        Scenes.Reset();
        Started?.Invoke();
    }

    /// <summary>Ends the world. Disables all components while all objects still exist, and then destroys everything.</summary>
    public static void End()
    {
        Updates.ForEach(static component => component.NotifyQuit());
        Scenes.Reset();
        ResetScheduledWork();
        Pointers.Reset();
        Ui.Reset();
        Physics.Reset();
        ResetDrawing();
        Sound.Reset();
        Updates.Reset();
        DestroyQueue.Clear();
        Ended?.Invoke();
    }

    /// <summary>Ends the world and clears all registrations, as if the program had just started. Called before each test.</summary>
    public static void Reset()
    {
        End();
        Log.Reset();
        SceneRegistry.Clear();
        Bundles.Reset();
        Assets.Reset();
        Sound.Library = new EmptySoundLibrary();
        Screen.Reset();
        SelectedQuality.Reset();
        Time.Reset();
        GameRandom.Seed(DefaultSeed);
        ResetState(headless: true);
        Started = null;
        Resetting?.Invoke();
    }

    public static void Quit() => IsQuitting = true;

    /// <summary>Simulates the given number of seconds, as fast as possible.</summary>
    public static void Simulate(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / Time.FrameSeconds); frames > 0 && !IsQuitting; frames--) Step();
    }

    /// <summary>Runs a single frame, which lasts 1/60 second.</summary>
    public static void Step()
    {
        BeginFrame();
        PhysicsClock.Step();
        Pointers.Step();
        UpdateComponents();
        RunScheduledWork();
        LateUpdateComponents();
        Ui.Step();
        FrustumCulling.Update();
        Sound.Step();
        EndFrame();
    }

    /// <summary>Notifies all components that the window has gained or lost the focus.</summary>
    public static void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus) return;
        HasFocus = hasFocus;
        Updates.ForEach(component => component.NotifyFocus(hasFocus));
        if (!hasFocus) Pointers.LoseFocus();
    }

    public static void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused) return;
        IsPaused = isPaused;
        Sound.SetPaused(isPaused);
        Updates.ForEach(component => component.NotifyPause(isPaused));
        if (isPaused) Pointers.LoseFocus();
    }

    static void BeginFrame()
    {
        Time.Advance(Time.FrameSeconds);
        VisualTweens.RevertAll();
        SceneLoadQueue.AddBuiltScenes();
        Updates.RemoveGapsAndSort();
        Updates.StartNewComponents();
    }

    // Before their first update, components are started that pointer events have added.
    static void UpdateComponents()
    {
        Updates.StartNewComponents();
        Updates.ForEach(static component => component.Update(), Hooks.Update);
    }

    static void RunScheduledWork()
    {
        Coroutines.Step();
        DelayedCalls.Step();
        ReactiveStreams.Step();
        Tweens.Step();
        Animators.Step();
    }

    static void LateUpdateComponents()
    {
        Updates.StartNewComponents();
        Updates.ForEach(static component => component.LateUpdate(), Hooks.LateUpdate);
        VisualTweens.TryApplyAll();
    }

    static void EndFrame()
    {
        Coroutines.StepFrameEnd();
        DestroyQueue.DestroyAll();
        DestroyTokens.CancelDestroyed();
    }

    static void ResetScheduledWork()
    {
        Coroutines.Reset();
        DelayedCalls.Reset();
        DestroyTokens.Reset();
        ReactiveStreams.Reset();
        Tweens.Reset();
        Animators.Reset();
    }

    static void ResetDrawing()
    {
        FrustumCulling.Reset();
        Renderer.Reset();
        ShaderMaterial.Global.Clear();
        ParticleSystem.Reset();
    }

    static void ResetState(bool headless)
    {
        IsHeadless = headless;
        HasFocus = true;
        IsPaused = false;
        IsQuitting = false;
    }
}
