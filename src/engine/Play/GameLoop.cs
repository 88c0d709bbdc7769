using System.Diagnostics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Toybox;

/// <summary>Plays in a window: 60 steps a second, whatever the display does, and a picture for each time that it can show one.</summary>
public static class GameLoop
{
    /// <summary>
    /// Returns when the player closes the window or somebody calls <see cref="World.Quit"/>; by then the world has ended.
    /// </summary>
    /// <param name="begin">Starts the world and asks for its first scene, on another core while the window opens.</param>
    /// <param name="quality">What the machine can afford, if nothing is given.</param>
    /// <param name="inWindow">Otherwise it fills the screen, unless the player has wanted a window the last time.</param>
    /// <param name="copy">Polled for further starts of the program, which bring the window to the front.</param>
    /// <exception cref="InvalidOperationException">There is no display, or it cannot draw.</exception>
    public static void Run(string title, Action begin, Quality? quality = null, bool inWindow = false, SingleInstance? copy = null)
    {
        // Each takes a quarter of a second, and neither needs the other.
        var beginning = Task.Run(() =>
        {
            begin();
            Scenes.RunUntilLoaded();
        });
        using var window = new Window(title, Screen.Width, Screen.Height,
            fillsScreen: !inWindow && Preferences.GetInt(WindowEvents.FullScreenKey, 1) != 0);
        beginning.GetAwaiter().GetResult();
        window.UpdateScreen();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        try { Run(window, quality, copy); }
        finally { World.End(); }

        static void Leave(PosixSignalContext signal)
        {
            signal.Cancel = true;
            World.Quit();
        }
    }

    static void Run(Window window, Quality? quality, SingleInstance? copy)
    {
        var events = new WindowEvents(window);
        using var painter = new WindowRenderer(window, quality);
        painter.Render();
        // The first picture does not wait for the speakers.
        Sound.Open();
        var beat = new FixedTimestep();
        long last = Stopwatch.GetTimestamp();
        long painted = last;
        while (!World.IsQuitting)
        {
            events.Take();
            if (copy?.PollLaunches() == true) window.BringToFront();
            long now = Stopwatch.GetTimestamp();
            int steps = beat.TakeSteps(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (World.IsPaused)
            {
                SDL_Delay(50);
                painted = last;
                continue;
            }
            for (int i = 0; i < steps && !World.IsQuitting; i++) World.Step();
            window.SetTextInput(UiTextField.Focused.IsAlive());
            if (steps == 0)
            {
                SDL_Delay(1);
                continue;
            }
            painter.Render();
            Screen.RaiseFramePresented(Stopwatch.GetElapsedTime(painted).TotalSeconds);
            painted = Stopwatch.GetTimestamp();
        }
    }
}
