using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Loads the next scene when the platform has finished launching, including the login.</summary>
public class VantaroLoadNextScene : Component
{
    public string nextSceneName = "";

    /// <summary>Whether to wait for a call of <see cref="LoadScene"/> instead of loading the next scene automatically.</summary>
    public bool ignoreLoginEvent;

    bool isLoadingNextScene;

    protected override void OnEnabled()
    {
        VantaroGamesSdk.LaunchFinished += LoadNextScene;
        Scenes.SceneLoaded += HandleSceneLoaded;
    }

    protected override void OnDisabled()
    {
        VantaroGamesSdk.LaunchFinished -= LoadNextScene;
        Scenes.SceneLoaded -= HandleSceneLoaded;
    }

    public void LoadNextScene()
    {
        Log.Info($"LoadNextScene is called for {nextSceneName}");
        if (ignoreLoginEvent) Log.Info($"Ignoring login event for LoadNextScene for {nextSceneName}");
        else StartLoading();
    }

    public void LoadScene()
    {
        Log.Info($"LoadScene is called for {nextSceneName}");
        StartLoading();
    }

    void StartLoading()
    {
        if (isLoadingNextScene) return;
        var load = Scenes.Load(nextSceneName);
        // If loading has failed, it can be tried again.
        isLoadingNextScene = !load.IsDone;
        load.Completed += _ => isLoadingNextScene = false;
    }

    void HandleSceneLoaded(Scene scene) => isLoadingNextScene = false;
}
