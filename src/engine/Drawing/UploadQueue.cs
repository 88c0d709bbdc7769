using System.Diagnostics;

namespace Toybox;

/// <summary>
/// Queue that uploads a scene's resources to the GPU before the scene is shown. The loading thread fills it, and every other frame uploads
/// a few resources, so that the transition does not stutter.
/// </summary>
sealed class UploadQueue
{
    // Maximum number of meshes and textures, and of UI elements, that are processed per frame.
    const int MaxPerFrame = 48;

    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    readonly HashSet<ISharedOnCopy> queued = new(ReferenceEqualityComparer.Instance);
    readonly RoundRobin<ISharedOnCopy> assets = new();
    readonly RoundRobin<(UiRoot Root, Component Component)> uiItems = new();
    readonly DetailLevel finestLevel = Quality.Current.DetailLevelFor(Screen.Height).Level;
    readonly List<SpriteRenderer> sprites = [];

    /// <summary>Collects the meshes, textures and user interfaces of a scene. Must be called on the thread that loads the scene.</summary>
    public UploadQueue(Scene scene)
    {
        foreach (var renderer in scene.FindAll<Renderer>(includeInactive: true)) AddRenderer(renderer);
        foreach (var image in scene.FindAll<UiImage>(includeInactive: true)) TryDecode(image.Texture);
        foreach (var root in scene.FindAll<UiRoot>(includeInactive: true))
            foreach (var component in root.Object.GetAllInChildren<Component>(includeInactive: true))
                if (component is UiGraphic or UiMask) uiItems.Add((root, component));
        // Some scenes are shown immediately after loading, and faces would lack their printed eyes and mouths.
        foreach (var spriteSheet in assets.Items.OfType<SpriteSheet>()) spriteSheet.WaitUntilDrawn();
    }

    /// <summary>Whether all meshes and textures have been uploaded at least once.</summary>
    public bool IsDone => assets.HasTakenAll;

    public ShaderWarmUp WarmUp { get; } = new();

    /// <summary>All sprites of the scene, including disabled ones.</summary>
    public IReadOnlyList<SpriteRenderer> Sprites => sprites;

    /// <summary>
    /// Uploads the next resources. After the last one, starts again with the first, so that the caches do not evict any while the scene
    /// waits.
    /// </summary>
    public void UploadNext(RenderResources resources)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Math.Min(MaxPerFrame, assets.Items.Count) && HasTimeLeft(start); i++)
            Upload(assets.TakeNext(), resources);
        for (int i = 0; i < Math.Min(MaxPerFrame, uiItems.Items.Count) && HasTimeLeft(start); i++)
        {
            var (root, component) = uiItems.TakeNext();
            resources.Ui.WarmUp(root, component);
        }
    }

    static bool HasTimeLeft(long start) => Stopwatch.GetElapsedTime(start) < frameBudget;

    static void Upload(ISharedOnCopy asset, RenderResources resources)
    {
        if (asset is Mesh mesh) resources.Meshes.Preload(mesh);
        else resources.Textures.Preload((ITextureSource)asset);
    }

    void AddRenderer(Renderer renderer)
    {
        var decal = renderer.Surface.Texture;
        AddTexture(decal);
        switch (renderer)
        {
            case ModelRenderer { Model: { } model }:
                renderer.CacheBounds();
                AddModel(model);
                if (decal is not null) AddModel(model.FrontSurface);
                break;
            case RiggedModelRenderer { IsAssembled: true, RiggedModel: var rig }:
                AddRiggedModel(rig);
                break;
            case ParticleSystem particles:
                AddModel(particles.Model);
                AddTexture(particles.Texture);
                break;
            case SpriteRenderer sprite:
                AddTexture(sprite.Texture);
                sprites.Add(sprite);
                break;
            case MeshRenderer mesh:
                AddTexture(mesh.Texture);
                break;
        }
    }

    void AddRiggedModel(RiggedModel model)
    {
        foreach (var part in model.Parts) AddModel(part.Model);
        foreach (var decal in model.Decals)
        {
            AddModel(decal.Skin);
            Enqueue(decal.Sheet);
        }
        if (model.PrintedFace is not { } face) return;
        AddModel(face.Skin);
        Enqueue(face.EyesOpen);
        Enqueue(face.EyesShut);
    }

    void AddModel(Model? model)
    {
        if (model is null) return;
        for (var level = finestLevel; level <= DetailLevel.Far; level++)
            if (model[level].Indices.Length > 0) Enqueue(model[level]);
    }

    void AddTexture(Texture? texture)
    {
        if (TryDecode(texture)) Enqueue(texture!.Source);
    }

    // Decodes the texture. Returns false if it has no pixels of its own, like a render texture.
    static bool TryDecode(Texture? texture) => texture is { Source.RenderTexture: null } && texture.Bitmap is not null;

    void Enqueue(ISharedOnCopy shared)
    {
        if (queued.Add(shared)) assets.Add(shared);
    }
}
