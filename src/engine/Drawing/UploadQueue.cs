using System.Diagnostics;

namespace Toybox;

/// <summary>
/// All that a scene needs to be drawn, on its way to the graphics card. It is made on the thread that loads the scene, and handed to the
/// graphics side a little in every other frame while the scene waits off the screen: the frame in which it slides in finds everything in
/// place.
/// </summary>
sealed class UploadQueue
{
    // Looked at in a frame, if they are there already.
    const int MaxPerFrame = 48;

    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(2);

    readonly HashSet<IShared> queued = new(ReferenceEqualityComparer.Instance);
    readonly List<IShared> all = [];
    readonly DetailLevel finest = Quality.Current.DetailLevelFor(Screen.Height).Level;
    readonly List<(UiRoot Root, Component Thing)> uiItems = [];
    readonly List<SpriteRenderer> sprites = [];
    int next;
    int nextUiItem;
    int uploadedCount;

    public UploadQueue(Scene scene)
    {
        foreach (var renderer in scene.FindAll<Renderer>(inactive: true)) Add(renderer);
        foreach (var image in scene.FindAll<UiImage>(inactive: true)) Decode(image.Texture);
        foreach (var root in scene.FindAll<UiRoot>(inactive: true))
            foreach (var component in root.Object.GetAllBelow<Component>(inactive: true))
                if (component is UiGraphic or UiMask) uiItems.Add((root, component));
        // Some places are shown as soon as they are there, and a face is no good without its print.
        foreach (var spriteSheet in all.OfType<SpriteSheet>()) spriteSheet.WaitUntilDrawn();
    }

    /// <summary>All that is ready has been handed over once.</summary>
    public bool IsDone => uploadedCount >= all.Count;

    public ShaderWarmUp WarmUp { get; } = new();

    /// <summary>Those that are still switched off are among them.</summary>
    public IReadOnlyList<SpriteRenderer> Sprites => sprites;

    /// <summary>Goes round and round, so that nothing is swept away while the scene waits.</summary>
    public void Upload(MeshCache meshes, TextureCache textures, UiRenderer ui)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Math.Min(MaxPerFrame, all.Count) && Stopwatch.GetElapsedTime(start) < frameBudget; i++)
        {
            next = (next + 1) % all.Count;
            uploadedCount++;
            if (all[next] is Mesh mesh) meshes.Preload(mesh);
            else textures.Preload(all[next]);
        }
        for (int i = 0; i < Math.Min(MaxPerFrame, uiItems.Count) && Stopwatch.GetElapsedTime(start) < frameBudget; i++)
        {
            nextUiItem = (nextUiItem + 1) % uiItems.Count;
            ui.WarmUp(uiItems[nextUiItem].Root, uiItems[nextUiItem].Thing);
        }
    }

    void Add(Renderer renderer)
    {
        var print = renderer.Surface.Texture;
        Add(print);
        switch (renderer)
        {
            case ModelRenderer { Model: { } model }:
                // The first frame asks how large each toy is.
                _ = renderer.Bounds;
                Add(model);
                if (print is not null) Add(model.FrontSurface);
                break;
            case RiggedModelRenderer { IsAssembled: true, RiggedModel: var rig }:
                Add(rig);
                break;
            case ParticleSystem particles:
                Add(particles.Model);
                Add(particles.Texture);
                break;
            case SpriteRenderer sprite:
                Add(sprite.Texture);
                sprites.Add(sprite);
                break;
            case MeshRenderer mesh:
                Add(mesh.Texture);
                break;
        }
    }

    void Add(RiggedModel model)
    {
        foreach (var part in model.Parts) Add(part.Model);
        foreach (var picture in model.Decals)
        {
            Add(picture.Skin);
            Enqueue(picture.Sheet);
        }
        if (model.PrintedFace is not { } face) return;
        Add(face.Skin);
        Enqueue(face.Open);
        Enqueue(face.Shut);
    }

    void Add(Model? model)
    {
        for (var level = finest; model is not null && level <= DetailLevel.Far; level++)
            if (model[level].Indices.Length > 0) Enqueue(model[level]);
    }

    void Add(Texture? texture)
    {
        if (Decode(texture)) Enqueue(texture!.Source);
    }

    // What a camera draws has no pixels of its own.
    static bool Decode(Texture? texture) => texture is { Source.RenderTexture: null } && texture.Bitmap is not null;

    void Enqueue(IShared shared)
    {
        if (queued.Add(shared)) all.Add(shared);
    }
}
