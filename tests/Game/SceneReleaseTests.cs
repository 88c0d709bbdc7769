using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

public sealed class SceneReleaseTests
{
    public SceneReleaseTests() => AppSetup.Initialise();

    [Fact]
    public void Every_activity_returns_to_the_menu_and_releases_its_scenes()
    {
        var leakedScenes = new List<string>();
        foreach (var activity in Catalogue.All.Where(entry => !entry.IsComingSoon))
        {
            var visitedScenes = VisitAndLeave(activity.sceneName);
            WaitForRelease(visitedScenes);
            leakedScenes.AddRange(visitedScenes.Where(static scene => scene.IsAlive).Select(static scene => $"{scene.Target}"));
        }
        Assert.Empty(leakedScenes);
    }

    /// <summary>Waits until the scenes are garbage-collected, for at most 30 seconds.</summary>
    static void WaitForRelease(List<WeakReference> scenes) => SpinWait.SpinUntil(() =>
    {
        // Models that are still being created in the background keep their scenes alive for some time.
        Thread.Sleep(200);
        GC.Collect();
        return !scenes.Any(static scene => scene.IsAlive);
    }, TimeSpan.FromSeconds(30));

    static List<WeakReference> VisitAndLeave(string scene)
    {
        World.Start();
        FrontEnd.OpenWithMenuBehind(scene);
        World.Simulate(4);
        // Hit tests must not keep objects alive either.
        TouchMiddleOfScreen();
        List<WeakReference> visitedScenes = [.. Scenes.Loaded.Select(static loaded => new WeakReference(loaded))];
        // The first presses of the back key may only close the learning goals.
        for (int presses = 0; presses < 3 && Scenes.Find(scene) is not null; presses++)
        {
            ServiceContainer.GetService<INavigationService>()!.PopNavigationCommand();
            World.Simulate(.2f);
        }
        World.Simulate(3);
        Assert.Equal(FrontEnd.MenuScene, TestApp.LoadedScenes);

        return visitedScenes;
    }

    static void TouchMiddleOfScreen()
    {
        Pointers.Press(0, Screen.Size / 2);
        World.Simulate(.1f);
        Pointers.Release(0);
        World.Simulate(.1f);
    }
}
