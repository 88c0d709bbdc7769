using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi;

/// <inheritdoc/>
public sealed class SceneLoadingService : Singleton<SceneLoadingService>, ISceneLoadingService
{
    // Type of the message that contains the request. The channel has no other messages.
    const int LoadRequestType = 0;

    SceneLoad? loadingScreenLoad;
    SceneLoader? loader;

    // Whether a scene is being loaded or revealed. False during a download, which may take a long time, so that another scene can be
    // requested.
    public bool IsLoading
    {
        get
        {
            if (loadingScreenLoad is null) return false;
            if (!loadingScreenLoad.IsDone) return true;
            bool isLoadingScreenOpen = loadingScreenLoad is { Scene.IsLoaded: true };
            bool canBeReplaced = loader.AliveOrNull() is { IsDownloading: true };
            return isLoadingScreenOpen && !canBeReplaced;
        }
    }

    public void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product)
    {
        // Players often tap a button twice.
        if (IsLoading)
        {
            Log.Info($"[SceneLoadingService] {sceneName} is not loaded: another scene is on its way");
            return;
        }
        var request = new SceneLoadRequest(sceneName, showLoadingAnimation, isRemoteContent, product?.labelReference);
        var messages = MessagingManager.Instance;
        messages.CreateChannel(SceneLoader.MessageChannel);
        messages.QueueMessage(SceneLoader.MessageChannel, new(LoadRequestType, request));
        loadingScreenLoad = Scenes.Load(SceneLoader.SceneName);
        loadingScreenLoad.Completed += HandleLoadCompleted;
    }

    void HandleLoadCompleted(SceneLoad load)
    {
        if (load.Scene is not { } scene) return;
        loader = scene.Roots.Select(static root => root.Get<SceneLoader>()).FirstOrDefault(static component => component is not null);
        loader?.OnComplete += () => Scenes.Unload(scene);
    }
}
