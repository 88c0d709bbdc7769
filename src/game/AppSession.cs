using Quillmark.Device;

namespace Toybox.Game;

/// <summary>Runs the app in a window until the player closes it.</summary>
static class AppSession
{
    /// <summary>Opens the app window and runs a scene until the window is closed. Returns the process exit code.</summary>
    public static int Run(string scene, CommandLine options)
    {
        // Only the app itself is limited to one instance. Single scenes, opened with --scene, can run side by side.
        bool isApp = scene == Mobbi.UI.PreloadScreen.SceneName;
        using var instanceLock = isApp ? SingleInstance.TryAcquire(options.Link ?? "") : null;
        if (isApp && instanceLock is null)
        {
            Console.WriteLine("Toybox is already running.");
            return 0;
        }

        instanceLock?.LaunchedAgain += static link =>
        {
            if (link != "") DeepLinks.Deliver(link);
        };
        try { GameLoop.Run("Toybox", Begin, options.Quality, options.Size is not null, instanceLock); }
        catch (InvalidOperationException error)
        {
            Console.Error.WriteLine(error.Message);
            Window.ShowError("Toybox", error.Message);
            return 1;
        }
        return 0;

        void Begin()
        {
            // Without a fixed seed, random numbers differ from session to session.
            World.Start(options.Seed ?? Random.Shared.Next(), headless: false);
            FrontEnd.OpenWithMenuBehind(scene);
        }
    }
}
