using Quillmark.Device;

namespace Quillmark.AssetValidation;

/// <summary>Validates each scene after it has loaded and logs any errors. Only active in development mode.</summary>
public sealed class RuntimeSceneValidator : Component
{
    static RuntimeSceneValidator? instance;

    readonly List<Component> invalidComponents = [];

    /// <summary>Components that failed the most recent scene validation.</summary>
    public IReadOnlyList<Component> InvalidComponents => invalidComponents;

    public void ValidateScene(bool shouldLogErrors = true)
    {
        bool isValid = Utilities.IsActiveSceneValid(invalidComponents, shouldLogErrors);
        if (isValid || !shouldLogErrors) return;
        Log.Error("<color=#FF6666>SCENE CONFIG IS INVALID!</color> "
            + $"{invalidComponents.Count} error(s), see above logs above for details");
    }

    protected override void OnCreated()
    {
        if (instance.IsAlive()) Remove();
        else instance = this;
    }

    protected override void OnStarted()
    {
        if (instance != this) return;
        if (!AppInfo.IsDevelopment)
        {
            Log.Warning("RuntimeSceneValidator should not be used outside of the editor");
            Remove();
            return;
        }
        Object.KeepAcrossScenes();
        ValidateScene();
        Scenes.SceneLoaded += HandleSceneLoaded;
    }

    protected override void OnDestroyed()
    {
        Scenes.SceneLoaded -= HandleSceneLoaded;
        if (instance == this) instance = null;
    }

    void HandleSceneLoaded(Scene scene) => ValidateScene();
}
