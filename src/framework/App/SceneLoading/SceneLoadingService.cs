using Quillmark.Core;
using Quillmark.Messaging;

namespace Mobbi;

/// <inheritdoc/>
public sealed class SceneLoadingService : Singleton<SceneLoadingService>, ISceneLoadingService
{
    SceneLoad? loadingScene;

    // Until its scene has gone again.
    public bool IsLoading => loadingScene is { IsDone: false } or { Scene.IsLoaded: true };

    public void LoadScene(string sceneName, bool showLoadingAnimation, bool isRemoteContent, IAPProductData? product)
    {
        // Small fingers tap twice.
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
        loadingScene.Completed += Connect;
    }

    static void Connect(SceneLoad load)
    {
        if (load.Scene is not { } scene) return;
        foreach (var root in scene.Roots)
            if (root.Get<SceneLoader>() is { } loader)
            {
                loader.OnComplete += () => Scenes.Unload(scene);
                return;
            }
    }
}
