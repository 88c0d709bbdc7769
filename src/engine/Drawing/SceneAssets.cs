using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>
/// Assets of a scene to upload to the GPU: all its meshes, textures and sprite sheets, including those of inactive objects.
/// </summary>
sealed class SceneAssets
{
    readonly HashSet<IUploadable> known = new(ReferenceEqualityComparer.Instance);
    readonly DetailLevel finestLevel = SelectedQuality.Level.DetailLevelFor(Screen.Height).Level;

    /// <summary>Collects the assets of a scene and decodes its textures. Must be called on the thread that loads the scene.</summary>
    public SceneAssets(Scene scene)
    {
        foreach (var renderer in scene.FindAll<Renderer>(includeInactive: true)) AddRenderer(renderer);
        foreach (var image in scene.FindAll<UiImage>(includeInactive: true))
            if (HasPixels(image.Texture)) image.Texture.EnsureBitmap();
    }

    /// <summary>Meshes, textures and sprite sheets to upload, without duplicates.</summary>
    public List<IUploadable> Uploads { get; } = [];

    /// <summary>All sprites of the scene, including disabled ones.</summary>
    public List<SpriteRenderer> Sprites { get; } = [];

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
                Sprites.Add(sprite);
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
            Add(decal.Sheet);
        }
        if (model.PrintedFace is not { } face) return;
        AddModel(face.Skin);
        Add(face.EyesOpen);
        Add(face.EyesShut);
    }

    void AddModel(Model? model)
    {
        if (model is null) return;
        for (var level = finestLevel; level <= DetailLevel.Far; level++)
            if (model[level].Indices.Length > 0) Add(model[level]);
    }

    void AddTexture(Texture? texture)
    {
        if (!HasPixels(texture)) return;
        texture.EnsureBitmap();
        Add(texture.Source);
    }

    // A render texture has no pixels of its own.
    static bool HasPixels([NotNullWhen(true)] Texture? texture) => texture is { Source.RenderTexture: null };

    void Add(IUploadable asset)
    {
        if (known.Add(asset)) Uploads.Add(asset);
    }
}
