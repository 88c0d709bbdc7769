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
    const int MostInAFrame = 48;

    static readonly TimeSpan timeInAFrame = TimeSpan.FromMilliseconds(2);

    readonly HashSet<IShared> known = new(ReferenceEqualityComparer.Instance);
    readonly List<IShared> all = [];
    readonly DetailLevel finest = Quality.Current.LevelOf(Screen.Height).Level;
    readonly List<(UiRoot Root, Component Thing)> flat = [];
    readonly List<SpriteRenderer> sprites = [];
    int next, nextFlat, handedOver;

    public UploadQueue(Scene scene)
    {
        foreach (var renderer in scene.FindAll<Renderer>(inactive: true)) Add(renderer);
        foreach (var image in scene.FindAll<UiImage>(inactive: true)) Decode(image.Texture);
        foreach (var root in scene.FindAll<UiRoot>(inactive: true))
            foreach (var component in root.Object.GetAllBelow<Component>(inactive: true))
                if (component is UiGraphic or UiMask) flat.Add((root, component));
        // Some places are shown as soon as they are there, and a face is no good without its print.
        foreach (var spriteSheet in all.OfType<SpriteSheet>()) spriteSheet.Await();
    }

    /// <summary>All that is ready has been handed over once.</summary>
    public bool IsDone => handedOver >= all.Count;

    public ShaderWarmUp Rehearsal { get; } = new();

    /// <summary>Those that are still switched off are among them.</summary>
    public IReadOnlyList<SpriteRenderer> Sprites => sprites;

    /// <summary>Goes round and round, so that nothing is swept away while the scene waits.</summary>
    public void Upload(MeshCache meshes, TextureCache textures, UiRenderer ui)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Math.Min(MostInAFrame, all.Count) && Stopwatch.GetElapsedTime(start) < timeInAFrame; i++)
        {
            next = (next + 1) % all.Count;
            handedOver++;
            if (all[next] is Mesh mesh) meshes.Keep(mesh);
            else textures.Keep(all[next]);
        }
        for (int i = 0; i < Math.Min(MostInAFrame, flat.Count) && Stopwatch.GetElapsedTime(start) < timeInAFrame; i++)
        {
            nextFlat = (nextFlat + 1) % flat.Count;
            ui.WarmUp(flat[nextFlat].Root, flat[nextFlat].Thing);
        }
    }

    void Add(Renderer renderer)
    {
        var print = renderer.Surface.Picture;
        Add(print);
        switch (renderer)
        {
            case ModelRenderer { Model: { } model }:
                // The first frame asks how large each toy is.
                _ = renderer.Bounds;
                Add(model);
                if (print is not null) Add(model.Front);
                break;
            case RiggedModelRenderer { IsAssembled: true, Puppet: var rig }:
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
        foreach (var picture in model.SkinPictures)
        {
            Add(picture.Skin);
            Note(picture.Sheet);
        }
        if (model.PrintedFace is not { } face) return;
        Add(face.Skin);
        Note(face.Open);
        Note(face.Shut);
    }

    void Add(Model? model)
    {
        for (var level = finest; model is not null && level <= DetailLevel.Far; level++)
            if (model[level].Indices.Length > 0) Note(model[level]);
    }

    void Add(Texture? texture)
    {
        if (Decode(texture)) Note(texture!.Source);
    }

    // What a camera draws has no pixels of its own.
    static bool Decode(Texture? texture) => texture is { Source.RenderTexture: null } && texture.Bitmap is not null;

    void Note(IShared shared)
    {
        if (known.Add(shared)) all.Add(shared);
    }
}
