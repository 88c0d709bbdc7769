using Vantaro.Games;

namespace Quillmark.Vantaro;

/// <summary>Goes on to the next scene once the platform has started.</summary>
public class VantaroLoadNextScene : Component
{
    public string nextSceneName = "";

    /// <summary>Waits until somebody calls <see cref="LoadScene"/>.</summary>
    public bool ignoreLoginEvent;

    bool isLoadingNextScene;

    public void LoadNextScene()
    {
        Log.Info($"LoadNextScene is called for {nextSceneName}");
        if (ignoreLoginEvent) Log.Info($"Ignoring login event for LoadNextScene for {nextSceneName}");
        else Load();
    }

    public void LoadScene()
    {
        Log.Info($"LoadScene is called for {nextSceneName}");
        Load();
    }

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

    void HandleSceneLoaded(Scene scene) => isLoadingNextScene = false;

    void Load()
    {
        if (isLoadingNextScene) return;
        var load = Scenes.Load(nextSceneName);
        // One that fails may be tried again.
        isLoadingNextScene = !load.IsDone;
        load.Completed += _ => isLoadingNextScene = false;
    }
}
