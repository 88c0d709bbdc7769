using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Queue that uploads a scene's resources to the GPU before the scene is shown. It is filled by the loading thread and uploads only a few
/// resources at a time, so that the transition does not stutter.
/// </summary>
sealed class UploadQueue
{
    // Maximum number of meshes and textures, and of UI elements, that are processed per frame.
    const int MaxPerFrame = 48;

    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    readonly SceneAssets assets;
    readonly RoundRobin<IUploadable> uploads = new();
    readonly RoundRobin<(UiRoot Root, Component Component)> uiItems = new();

    /// <summary>Collects the meshes, textures and user interfaces of a scene. Must be called on the thread that loads the scene.</summary>
    public UploadQueue(Scene scene)
    {
        assets = new(scene);
        foreach (var asset in assets.Uploads) uploads.Add(asset);
        foreach (var root in scene.FindAll<UiRoot>(includeInactive: true)) AddUiItems(root);
        WaitForSpriteSheets();
    }

    /// <summary>Whether all meshes and textures have been uploaded at least once.</summary>
    public bool IsDone => uploads.HasTakenAll;

    public ShaderWarmUp WarmUp { get; } = new();

    /// <summary>All sprites of the scene, including disabled ones.</summary>
    public IReadOnlyList<SpriteRenderer> Sprites => assets.Sprites;

    /// <summary>
    /// Uploads the next few resources to the GPU. Cycles through all of them, so that the caches do not evict any before the scene is
    /// shown.
    /// </summary>
    public void UploadNext(RenderResources resources)
    {
        long start = Stopwatch.GetTimestamp();
        UploadAssets(resources, start);
        WarmUpUi(resources, start);
    }

    void UploadAssets(RenderResources resources, long start)
    {
        int count = Math.Min(MaxPerFrame, uploads.Items.Count);
        for (int i = 0; i < count && HasTimeLeft(start); i++) uploads.TakeNext().Preload(resources);
    }

    void WarmUpUi(RenderResources resources, long start)
    {
        int count = Math.Min(MaxPerFrame, uiItems.Items.Count);
        for (int i = 0; i < count && HasTimeLeft(start); i++)
        {
            var (root, component) = uiItems.TakeNext();
            resources.Ui.WarmUp(root, component);
        }
    }

    // Some scenes are shown immediately after loading, and faces would lack their printed eyes and mouths.
    void WaitForSpriteSheets()
    {
        foreach (var spriteSheet in assets.Uploads.OfType<SpriteSheet>()) spriteSheet.WaitUntilDrawn();
    }

    void AddUiItems(UiRoot root)
    {
        foreach (var component in root.Object.GetAllInChildren<Component>(includeInactive: true))
            if (component is UiGraphic or UiMask) uiItems.Add((root, component));
    }

    static bool HasTimeLeft(long start) => Stopwatch.GetElapsedTime(start) < frameBudget;
}
