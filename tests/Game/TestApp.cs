using Mobbi;
using Mobbi.Analytics;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

/// <summary>
/// Test fixture that runs the whole app, from the start-up scenes to the main menu and the activities. Records analytics events.
/// </summary>
sealed class TestApp
{
    public TestApp() => AppSetup.Initialise();

    /// <summary>Names of all loaded scenes, separated by spaces.</summary>
    public static string LoadedScenes => string.Join(' ', Scenes.Loaded.Select(static scene => scene.Name));

    /// <summary>Order of the activities in the main menu.</summary>
    public static MobbiIAPProductID[] MenuOrder => Scenes.FindFirst<ScrollViewMainMenu>()!.Order;

    public FakeAnalytics Analytics { get; } = new();

    public PlaySession Play { get; private set; } = null!;

    public void Open(string scene)
    {
        Play = PlaySession.Open(scene);
        ServiceContainer.AddService<AnalyticsService>(Analytics);
    }

    public void OpenMenu()
    {
        Open(FrontEnd.MenuScene);
        WaitForMenu();
    }

    public void WaitFor(string scene) => Play.WaitUntil(() => LoadedScenes == scene);

    /// <summary>Waits until the main menu is open and has faded in.</summary>
    public void WaitForMenu()
    {
        const float FadeInSeconds = 1.5f;
        WaitFor(FrontEnd.MenuScene);
        Play.Wait(FadeInSeconds);
    }

    public void WaitForLearningGoals() => Play.WaitUntil(() => Scenes.FindFirst<LearningGoalViewV2>() is not null).Wait(1);

    /// <summary>Waits for the learning goals that appear on the first visit to an activity, and closes them.</summary>
    public void CloseLearningGoals()
    {
        WaitForLearningGoals();
        Play.PressKey(Key.Back);
    }

    /// <summary>Scrolls to an activity in the list, and presses it.</summary>
    public PlaySession PressInList(MobbiIAPProductID activity, float seconds = .1f)
    {
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(Array.IndexOf(MenuOrder, activity));
        return Play.Wait(1).Hold($"{activity}", seconds);
    }

    /// <summary>Answers the open age gate with a year of birth that matches the given age.</summary>
    public void EnterAge(int age)
    {
        Play.Wait(.2f);
        foreach (char digit in $"{DateTime.Now.Year - age:0000}") Play.Tap($"{digit}");
        Play.Wait(.5f);
    }
}
