using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi;

/// <inheritdoc/>
public sealed class SceneLoadingService : Singleton<SceneLoadingService>, ISceneLoadingService
{
    SceneLoad? loadingScene;
    SceneLoader? loader;

    // True until the loading screen has been unloaded. False during a download, which may take a long time, so that another scene can be
    // requested.
    public bool IsLoading =>
        loadingScene is { IsDone: false } || loadingScene is { Scene.IsLoaded: true }
        && loader.AliveOrNull() is not { IsDownloading: true };

    public void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product)
    {
        // Players often tap a button twice.
        if (IsLoading)
        {
            Log.Info($"[SceneLoadingService] {sceneName} is not loaded: another scene is on its way");
            return;
        }
        var messages = MessagingManager.Instance;
        messages.CreateChannel(SceneLoader.MessageChannel);
        messages.QueueMessage(SceneLoader.MessageChannel,
            new(0, new SceneLoadRequest(sceneName, showLoadingAnimation, isRemoteContent, product?.labelReference)));
        loadingScene = Scenes.Load(SceneLoader.SceneName);
        loadingScene.Completed += HandleLoadCompleted;
    }

    void HandleLoadCompleted(SceneLoad load)
    {
        if (load.Scene is not { } scene) return;
        loader = scene.Roots.Select(static root => root.Get<SceneLoader>()).FirstOrDefault(static component => component is not null);
        loader?.OnComplete += () => Scenes.Unload(scene);
    }
}
