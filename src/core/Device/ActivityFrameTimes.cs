namespace Quillmark.Core;

/// <summary>Reports the frame time of every frame presented during an activity, but not during app startup.</summary>
sealed class ActivityFrameTimes : IDisposable
{
    // The first registered scenes only start the app.
    const int StartSceneCount = 2;

    readonly Action<float> report;
    Scene? currentScene;
    bool isInActivity;

    /// <summary>Starts reporting frame times until the object is disposed.</summary>
    /// <param name="report">Called with the duration of each frame, in seconds.</param>
    public ActivityFrameTimes(Action<float> report)
    {
        this.report = report;
        Screen.FramePresented += HandleFrame;
    }

    public void Dispose() => Screen.FramePresented -= HandleFrame;

    void HandleFrame(float seconds)
    {
        if (currentScene != Scenes.Active) EnterScene(Scenes.Active);
        if (isInActivity) report(seconds);
    }

    void EnterScene(Scene scene)
    {
        currentScene = scene;
        isInActivity = Scenes.Names.Skip(StartSceneCount).Contains(scene.Name);
    }
}
