namespace Toybox;

/// <summary>
/// Render queue of a camera: draw lists of all visible objects, grouped by shader and render pass. Instances of the same mesh are drawn
/// together.
/// </summary>
sealed class RenderQueue
{
    static readonly ShaderVariant[] opaqueVariants =
        [ShaderVariant.Lit, ShaderVariant.Plain, ShaderVariant.Far, ShaderVariant.InstanceMaterial];

    readonly DrawList[] listsByVariant = [.. Enum.GetValues<ShaderVariant>().Select(_ => new DrawList())];
    readonly DrawList[] listsByMaskMode = [.. Enum.GetValues<MaskMode>().Select(_ => new DrawList())];
    readonly DrawList transparentMeshes = new();
    readonly DrawList[] visibleLists;
    readonly DrawList[] allLists;

    public RenderQueue()
    {
        visibleLists = [.. listsByVariant, .. listsByMaskMode, Fading, transparentMeshes];
        allLists = [.. visibleLists, ShadowCasters, Occluders];
    }

    /// <summary>Levels of detail that are fading in or out. The other level of the same cross-fade is drawn as an opaque model.</summary>
    public DrawList Fading { get; } = new();

    /// <summary>Objects that cast shadows.</summary>
    public DrawList ShadowCasters { get; } = new();

    /// <summary>Objects that cast ambient occlusion, but no shadows.</summary>
    public DrawList Occluders { get; } = new();

    /// <summary>Flat and transparent objects, sorted from back to front.</summary>
    public TransparentQueue TransparentDraws { get; } = new();

    /// <summary>Whether any visible object needs lighting and shadows. Flat renderers do not.</summary>
    public bool HasLitObjects => HasAny(visibleLists);

    /// <summary>Whether any model uses a mask: it cuts a hole into other models, or is visible only inside or outside such holes.</summary>
    public bool HasMasks => HasAny(listsByMaskMode);

    /// <summary>Objects to draw with the given shader variant.</summary>
    public DrawList this[ShaderVariant variant] => listsByVariant[(int)variant];

    /// <summary>Models with the given mask mode: those that cut holes, or those that are visible only inside or outside of them.</summary>
    public DrawList this[MaskMode maskMode] => listsByMaskMode[(int)maskMode];

    /// <summary>Removes all objects, but keeps the allocated memory for the next frame.</summary>
    public void Clear()
    {
        foreach (var list in allLists) list.Clear();
        TransparentDraws.Clear();
    }

    /// <summary>Sorts opaque models from front to back, and transparent objects from back to front.</summary>
    public void Sort()
    {
        foreach (var variant in opaqueVariants) this[variant].Sort();
        TransparentDraws.Sort();
    }

    /// <summary>Clears the queue and releases all meshes, so that those of unloaded scenes can be freed.</summary>
    public void ReleaseMeshes()
    {
        foreach (var list in allLists) list.ForgetMeshes();
    }

    /// <summary>Adds an opaque model. Changes between its levels of detail are cross-faded.</summary>
    public void AddOpaque(in PlacedModel placed, Vector3 colour, in ObjectDetail detail)
    {
        var levels = detail.Levels;
        var dominantMesh = placed.Model[levels.DominantLevel];
        this[detail.Shader].Add(dominantMesh, new(placed.ToWorld, colour), detail.Depth);
        if (levels.Fade <= 0) return;
        var secondaryMesh = placed.Model[levels.SecondaryLevel];
        if (secondaryMesh != dominantMesh) Fading.Add(secondaryMesh, new(placed.ToWorld, colour, levels.SecondaryOpacity));
    }

    /// <summary>
    /// Adds an opaque model with its own material, such as a muddy one. Changes between its levels of detail are not cross-faded.
    /// </summary>
    public void AddWithMaterial(in PlacedModel placed, Vector3 colour, in InstanceMaterial material, in ObjectDetail detail) =>
        this[ShaderVariant.InstanceMaterial].Add(placed.Model[detail.Levels.DominantLevel], new(placed.ToWorld, colour), material,
            detail.Depth);

    /// <summary>Adds a transparent mesh. All instances of the mesh are drawn together, at the depth of the first instance.</summary>
    public void AddTransparent(Renderer renderer, Mesh mesh, in MeshInstance instance, in InstanceMaterial material, float depth)
    {
        if (transparentMeshes.Add(mesh, instance) is not { } batch) return;
        batch.Materials.Add(material);
        if (batch.Instances.Count == 1) TransparentDraws.Add(renderer, depth, batch, ShaderVariant.InstanceMaterial);
    }

    /// <summary>Adds a water surface with moving waves.</summary>
    public void AddWater(Renderer renderer, Mesh mesh, in MeshInstance instance, float depth)
    {
        var batch = this[ShaderVariant.Water].Add(mesh, instance);
        if (batch is { Instances.Count: 1 }) TransparentDraws.Add(renderer, depth, batch, ShaderVariant.Water);
    }

    /// <summary>Adds a decal: an area of a texture or sprite sheet that is drawn on a mesh.</summary>
    public void AddDecal(Mesh mesh, in Matrix4x4 toWorld, ITextureSource source, TextureArea area, in InstanceMaterial material,
        float opacity) =>
        this[ShaderVariant.Decal].Add(mesh, new(toWorld, Vector3.One, opacity), material.WithDecalArea(area), depth: 0, source);

    static bool HasAny(DrawList[] lists)
    {
        foreach (var list in lists)
            if (list.Batches.Count > 0) return true;
        return false;
    }
}
