using Mobbi;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Visits every activity of the menu again and again, and tells how much memory the program holds after each round.</summary>
static class SoakTest
{
    /// <summary>What <c>--bench</c> knows it by.</summary>
    public const string Name = "tour";

    const int TourCount = 5;
    const int StepsPerFrame = 10;
    const float SecondsPerVisit = 4;
    const float LoadTimeout = 60;

    public static void Run(Quality quality, int seed)
    {
        // Parents' reports should not count these visits.
        Files.UseTemporaryFolder();
        using var window = new Window("Toybox", 64, 64, offscreen: true);
        using var easel = new FrameRenderer(window.GL);
        Quality.Limit = quality;
        easel.Prepare(quality);
        World.Start(seed);
        Sound.SkipsWaiting = true;
        Scenes.Load(FrontEnd.Menu);
        Watch(1);
        for (int tour = 1; tour <= TourCount; tour++)
        {
            foreach (var activity in Catalogue.All.Where(static entry => !entry.IsComingSoon)) Visit(activity);
            Console.WriteLine($"tour {tour}: {Environment.WorkingSet >> 20} MB");
        }
        World.End();

        void Visit(IAPProductData activity)
        {
            NavigationUtils.LoadScene(activity.sceneName, true, activity.isRemoteContent, FrontEnd.Menu, activity);
            WatchUntil(() => !IsLoading, activity.sceneName);
            Watch(SecondsPerVisit);
            // Something may lie over it: each step back closes one thing.
            WatchUntil(() =>
            {
                ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
                return IsLoading;
            }, $"The way home from {activity.sceneName}");
            WatchUntil(() => !IsLoading, FrontEnd.Menu);
            Watch(1);
        }

        void WatchUntil(Func<bool> isDone, string what)
        {
            for (double end = Time.UnscaledNow + LoadTimeout; !isDone(); Watch(.5f))
                if (Time.UnscaledNow > end) throw new TimeoutException($"{what} does not open.");
        }

        void Watch(float seconds)
        {
            for (float seen = 0; seen < seconds; seen += StepsPerFrame * Time.Step)
            {
                World.Run(StepsPerFrame * Time.Step);
                if (Time.Scale == 0) Scenes.FindFirst<LearningGoalViewBase>()?.CloseDialog();
                easel.Render(quality);
                window.GL.Finish();
                MemoryCleanup.Finishing.Wait();
            }
        }
    }

    static bool IsLoading => ServiceContainer.GetService<ISceneLoadingService>()!.IsLoading;
}
