namespace Mobbi.CreativeBuilding;

/// <summary>
/// Button that switches between the brick puzzles and free building. Both scenes stay loaded with their current state, and slide across the
/// screen like pages.
/// </summary>
sealed class SceneSwitchButton : Component
{
    const float SlideTime = .6f;

    /// <summary>Name of the scene that the button opens.</summary>
    public string sceneName = "";

    /// <summary>Side of the screen from which the opened scene slides in: 1 for right, -1 for left.</summary>
    int slideDirection = 1;

    SceneSwitchButton? otherButton;
    bool isSwitching;

    // Execution order. This component runs first, because other components may use the camera of the visible scene when they are created.
    protected override int Order => -1000;

    protected override void OnCreated() => Scenes.ShownIsolatedScene = Object.Scene;

    public void EnterOtherScene()
    {
        if (isSwitching || Object.Scene.SlideOffset != 0) return;
        isSwitching = true;
        if (otherButton.IsAlive())
        {
            SetPlayTimers(otherButton.Object.Scene, areRunning: true);
            SlideTo(otherButton);
        }
        else Scenes.Load(sceneName, isAdditive: true).Completed += HandleSceneLoaded;
    }

    static void SetPlayTimers(Scene scene, bool areRunning)
    {
        foreach (var timer in scene.FindAll<ReportingDataCollector>())
        {
            if (areRunning) timer.StartTiming();
            else timer.StopTiming();
        }
    }

    void SlideTo(SceneSwitchButton other)
    {
        isSwitching = true;
        PairWith(other);
        var currentScene = Object.Scene;
        var otherScene = other.Object.Scene;
        Leave(currentScene);
        Scenes.ShownIsolatedScene = otherScene;
        otherScene.SlideOffset = slideDirection;
        Sound.Play("book_page_turn");
        Over(SlideTime, progress =>
        {
            float eased = Easing.Quadratic.InOut(progress);
            currentScene.SlideOffset = -slideDirection * eased;
            otherScene.SlideOffset = slideDirection * (1 - eased);
        }, onComplete: () =>
        {
            currentScene.SlideOffset = -slideDirection;
            otherScene.SlideOffset = 0;
            isSwitching = false;
        });
    }

    void PairWith(SceneSwitchButton other)
    {
        otherButton = other;
        other.otherButton = this;
        other.slideDirection = -slideDirection;
    }

    // Cancels all touches and stops the play timers in a scene that is about to slide off the screen.
    static void Leave(Scene currentScene)
    {
        // The scope ensures that the building of the current scene is found, and not that of the newly loaded scene.
        using (Scenes.Within(currentScene)) BrickBuilding.Instance.AliveOrNull()?.ForcePointerUpForAll();
        SetPlayTimers(currentScene, areRunning: false);
    }

    void HandleSceneLoaded(SceneLoad load)
    {
        isSwitching = false;
        if (load.Scene is not { } loadedScene) return;
        if (this.IsAlive()) SlideTo(loadedScene.FindAll<SceneSwitchButton>().Single());
        // The player left the activity while the scene was loading.
        else Scenes.Unload(loadedScene);
    }
}
