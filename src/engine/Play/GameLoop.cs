using System.Diagnostics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Main loop: runs the game in a window, with 60 simulation steps per second regardless of the display's frame rate.</summary>
public static class GameLoop
{
    /// <summary>
    /// Opens the window and runs the game until the player closes the window or <see cref="World.Quit"/> is called. Then ends the world.
    /// </summary>
    /// <param name="startWorld">Called on another thread while the window opens. Must start the world and load its first scene.</param>
    /// <param name="quality">Graphics quality, or null to select it for the device.</param>
    /// <param name="startsInWindow">Whether to start windowed. Otherwise, the game starts in full screen, unless the player last used a
    /// window.</param>
    /// <param name="instance">Detects when the program is started again, which brings the window to the front. Null if this is not
    /// needed.</param>
    /// <exception cref="InvalidOperationException">There is no display, or it does not support the required graphics.</exception>
    public static void Run(string title, Action startWorld, Quality? quality = null, bool startsInWindow = false,
        SingleInstance? instance = null)
    {
        // Starting the world and opening the window take about a quarter of a second each, so they run in parallel.
        var worldStart = Task.Run(() =>
        {
            startWorld();
            SceneLoadQueue.RunUntilLoaded();
        });
        bool startsFullScreen = !startsInWindow && Preferences.GetInt(KeyEvents.FullScreenPreference, defaultValue: 1) != 0;
        using var window = new Window(title, Screen.Width, Screen.Height, fillsScreen: startsFullScreen, fitsDisplay: !startsInWindow);
        worldStart.GetAwaiter().GetResult();
        window.UpdateScreen();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        try { RunFrames(window, quality, instance); }
        finally { World.End(); }

        static void Leave(PosixSignalContext signal)
        {
            signal.Cancel = true;
            World.Quit();
        }
    }

    static void RunFrames(Window window, Quality? quality, SingleInstance? instance)
    {
        const int PausedDelayMilliseconds = 50;
        var events = new WindowEvents(window);
        using var renderer = new WindowRenderer(window, quality);
        renderer.Render();
        // The audio device is opened after the first frame, so that it does not delay the frame.
        Sound.OpenDevice();
        var timestep = new FixedTimestep();
        long lastUpdate = Stopwatch.GetTimestamp();
        var frameTime = Stopwatch.StartNew();
        while (!World.IsQuitting)
        {
            events.HandleAll();
            if (instance?.PollLaunches() == true) window.BringToFront();
            int steps = TakeSteps(timestep, ref lastUpdate);
            if (World.IsPaused)
            {
                frameTime.Restart();
                SDL_Delay(PausedDelayMilliseconds);
                continue;
            }
            UpdateWorld(window, steps);
            if (steps == 0) SDL_Delay(1);
            else PresentFrame(renderer, frameTime);
        }
    }

    // Returns the number of steps that are due since the last update.
    static int TakeSteps(FixedTimestep timestep, ref long lastUpdate)
    {
        long now = Stopwatch.GetTimestamp();
        double elapsedSeconds = Stopwatch.GetElapsedTime(lastUpdate, now).TotalSeconds;
        lastUpdate = now;
        return timestep.TakeSteps(elapsedSeconds);
    }

    static void PresentFrame(WindowRenderer renderer, Stopwatch frameTime)
    {
        renderer.Render();
        Screen.RaiseFramePresented(frameTime.Elapsed.TotalSeconds);
        frameTime.Restart();
    }

    static void UpdateWorld(Window window, int steps)
    {
        for (int i = 0; i < steps && !World.IsQuitting; i++) World.Step();
        window.SetTextInput(UiTextField.Focused.IsAlive());
    }
}
