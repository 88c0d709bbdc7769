using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>
/// Soak test for memory leaks. Opens every activity from the main menu, five times over, and prints the memory usage after each round.
/// </summary>
sealed class SoakTest
{
    /// <summary>Value of the command-line option <c>--bench</c> that runs the soak test.</summary>
    public const string Name = "tour";

    const int TourCount = 5;
    const int StepsPerFrame = 10;
    const float SecondsPerVisit = 4;
    const float LoadTimeout = 60;

    readonly Window window;
    readonly FrameRenderer renderer;
    readonly Quality quality;

    SoakTest(Window window, FrameRenderer renderer, Quality quality)
    {
        this.window = window;
        this.renderer = renderer;
        this.quality = quality;
    }

    static bool IsLoading => ServiceContainer.GetService<ISceneLoadingService>()!.IsLoading;

    public static void Run(Quality quality, int seed)
    {
        // Uses a temporary data folder, so that the play time of the test does not appear in the parents' reports.
        Files.UseTemporaryFolder();
        using var window = new Window("Toybox", width: 64, height: 64, offscreen: true);
        using var renderer = new FrameRenderer(window.GL);
        SelectedQuality.Limit = quality;
        renderer.Prepare(quality);
        World.Start(seed);
        Sound.RunsInRealTime = true;
        new SoakTest(window, renderer, quality).RunTours();
        World.End();
    }

    static void PressBack() => ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();

    void RunTours()
    {
        Scenes.Load(FrontEnd.MenuScene);
        RunFor(1);
        for (int tour = 1; tour <= TourCount; tour++)
        {
            foreach (var activity in Catalogue.All.Where(static entry => !entry.IsComingSoon)) Visit(activity);
            Console.WriteLine($"tour {tour}: {Environment.WorkingSet >> 20} MB");
        }
    }

    void Visit(IAPProductData activity)
    {
        NavigationUtils.LoadActivity(activity, FrontEnd.MenuScene);
        RunUntil(() => !IsLoading, activity.sceneName);
        RunFor(SecondsPerVisit);
        // If a dialog is open, the first press of the back key only closes it.
        RunUntil(() => IsLoading, $"The way home from {activity.sceneName}", onEachAttempt: PressBack);
        RunUntil(() => !IsLoading, FrontEnd.MenuScene);
        RunFor(1);
    }

    /// <summary>Runs the app until a condition is met. Throws a <see cref="TimeoutException"/> after 60 seconds.</summary>
    /// <param name="description">Name of the scene or screen to wait for, for the error message.</param>
    /// <param name="onEachAttempt">Called at the start and then every half second, for example to press the back button again.</param>
    void RunUntil(Func<bool> isDone, string description, Action? onEachAttempt = null)
    {
        double timeout = Time.UnscaledNow + LoadTimeout;
        onEachAttempt?.Invoke();
        while (!isDone())
        {
            if (Time.UnscaledNow > timeout) throw new TimeoutException($"{description} does not open.");
            RunFor(.5f);
            onEachAttempt?.Invoke();
        }
    }

    void RunFor(float seconds)
    {
        for (float time = 0; time < seconds; time += StepsPerFrame * Time.FrameSeconds)
        {
            World.Simulate(StepsPerFrame * Time.FrameSeconds);
            // Learning goals pause the game until they are closed.
            if (Time.Scale == 0) Scenes.FindFirst<LearningGoalViewBase>()?.CloseDialog();
            renderer.Render(quality);
            window.GL.Finish();
            MemoryCleanup.CompletionTask.Wait();
        }
    }
}
