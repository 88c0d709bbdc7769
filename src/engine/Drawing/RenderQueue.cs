namespace Toybox;

/// <summary>
/// Selects what is drawn in a frame: the objects that are visible to a camera, with their levels of detail, and the objects that cast
/// shadows. When the level of detail of an object changes, the new level fades in over the old one, which then fades out.
/// </summary>
sealed class RenderQueue
{
    // Additional depth of backdrops. They are drawn after all other objects, which cover most of them.
    const float BackdropDepth = 1000;

    // Number of sorting orders within each sorting layer.
    const int RanksPerLayer = 65536;

    readonly Quality quality;
    readonly Matrix4x4[] partMatrices = new Matrix4x4[Pose.JointCount];
    readonly DrawList[] listsByVariant = [.. Enum.GetValues<ShaderVariant>().Select(_ => new DrawList())];
    readonly DrawList[] listsByMaskMode = [.. Enum.GetValues<MaskMode>().Select(_ => new DrawList())];
    readonly DrawList[] visibleLists;
    readonly DrawList[] allLists;
    readonly List<TransparentDraw> transparentDraws = [];

    IReadOnlyList<PointLight> lamps = [];
    Bounds shadowBounds;
    bool isPortrait;

    public RenderQueue(Quality quality)
    {
        this.quality = quality;
        visibleLists = [.. listsByVariant, .. listsByMaskMode, Fading, Transparent];
        allLists = [.. visibleLists, ShadowCasters, Occluders];
    }

    /// <summary>Whether any visible object needs lighting and shadows. Flat renderers do not.</summary>
    public bool HasLitObjects
    {
        get
        {
            foreach (var list in visibleLists)
                if (list.Batches.Count > 0) return true;
            return false;
        }
    }

    /// <summary>Opaque objects that are drawn with the given variant of the shader.</summary>
    public DrawList this[ShaderVariant variant] => listsByVariant[(int)variant];

    /// <summary>Opaque models with the given mask mode: those that cut holes, or those that are masked by holes.</summary>
    public DrawList this[MaskMode maskMode] => listsByMaskMode[(int)maskMode];

    /// <summary>Levels of detail that are currently cross-fading with another level.</summary>
    public DrawList Fading { get; } = new();

    /// <summary>Transparent models.</summary>
    public DrawList Transparent { get; } = new();

    /// <summary>Objects that cast shadows.</summary>
    public DrawList ShadowCasters { get; } = new();

    /// <summary>Objects that cast ambient occlusion, but no shadows.</summary>
    public DrawList Occluders { get; } = new();

    /// <summary>Flat and transparent objects, sorted from back to front.</summary>
    public List<TransparentDraw> TransparentDraws => transparentDraws;

    /// <summary>Replaces the contents with the objects that are visible to a camera or cast shadows.</summary>
    /// <param name="shadowBounds">Bounds within which objects cast shadows.</param>
    /// <param name="shadows">Whether a shadow map is drawn in this frame.</param>
    public void Fill(IReadOnlyList<Renderer?> renderers, IReadOnlyList<PointLight> lamps, Bounds shadowBounds, in ViewFrustum view,
        bool shadows)
    {
        foreach (var list in allLists) list.Clear();
        transparentDraws.Clear();
        this.lamps = lamps;
        this.shadowBounds = shadowBounds;
        isPortrait = view.Camera.Object.Scene is PortraitScene;
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer || (view.Layers & 1u << renderer.Object.Layer) == 0) continue;
            if (!view.Camera.SharesWorldWith(renderer.Object)) continue;
            var bounds = renderer.Bounds;
            bool isVisible = view.Intersects(bounds);
            bool castsShadow = shadows && renderer.Role is RenderRole.Toy or RenderRole.Wall && bounds.Intersects(shadowBounds);
            if (isVisible || castsShadow) Add(view, renderer, bounds, isVisible, castsShadow);
        }
        for (var variant = ShaderVariant.Lit; variant < ShaderVariant.Decal; variant++) this[variant].Sort();
        transparentDraws.Sort();
    }

    /// <summary>Adds disabled flat renderers, to warm up the shaders that they will need.</summary>
    public void AddDisabled(IReadOnlyList<FlatRenderer> renderers)
    {
        for (int i = 0; i < renderers.Count; i++)
            if (renderers[i] is { IsAlive: true, IsActiveAndEnabled: false } renderer)
                AddFlatDraw(renderer, depth: 0);
    }

    /// <summary>Adds the user interfaces in front of a camera to the flat and transparent objects.</summary>
    public void AddUiRoots(Camera camera, in ViewFrustum view)
    {
        int previousCount = transparentDraws.Count;
        for (int i = 0; i < Ui.Roots.Count; i++)
        {
            var root = Ui.Roots[i];
            if (root.Camera != camera) continue;
            AddUiDraw(root, view.DepthOf(root.Transform.Position));
        }
        if (transparentDraws.Count > previousCount) transparentDraws.Sort();
    }

    /// <summary>Releases the meshes of unloaded scenes.</summary>
    public void ReleaseMeshes()
    {
        foreach (var list in allLists) list.ForgetMeshes();
    }

    static int RankOf(Renderer renderer) => SortingLayers.RankOf(renderer.SortingLayer) * RanksPerLayer + renderer.SortingOrder;

    void Add(in ViewFrustum view, Renderer renderer, Bounds bounds, bool isVisible, bool castsShadow)
    {
        switch (renderer)
        {
            case ModelRenderer { Model: { } model } modelRenderer:
                AddModel(view, modelRenderer, model, bounds, isVisible, castsShadow);
                break;
            case RiggedModelRenderer rig:
                AddRiggedModel(view, rig, bounds, isVisible, castsShadow);
                break;
            case ParticleSystem { Model: { } model } particles:
                if (isVisible) AddParticles(view, particles, model, bounds);
                break;
            case MeshRenderer { IsLit: true } mesh:
                AddLitMesh(view, mesh, bounds, isVisible, castsShadow);
                break;
            case FlatRenderer flat when isVisible:
                AddFlatDraw(flat, view.DepthOf(bounds.Centre));
                break;
        }
    }

    void AddFlatDraw(FlatRenderer renderer, float depth) =>
        transparentDraws.Add(new(RankOf(renderer), depth, transparentDraws.Count, renderer, Meshes: null, Variant: default, Root: null));

    void AddMeshDraw(Renderer renderer, float depth, DrawList.InstanceBatch? meshes, ShaderVariant variant) =>
        transparentDraws.Add(new(RankOf(renderer), depth, transparentDraws.Count, Renderer: null, meshes, variant, Root: null));

    void AddUiDraw(UiRoot root, float depth) =>
        transparentDraws.Add(new(root.SortingOrder, depth, transparentDraws.Count, Renderer: null, Meshes: null, Variant: default, root));

    void AddModel(in ViewFrustum view, ModelRenderer renderer, Model model, Bounds bounds, bool isVisible, bool castsShadow)
    {
        var detail = quality.DetailLevelFor(view.PixelWidthOf(bounds));
        var toWorld = renderer.Transform.LocalToWorld;
        RemoveMirroring(ref model, ref toWorld);
        if (castsShadow && renderer.MaskMode == MaskMode.None)
        {
            var list = renderer.Role == RenderRole.Toy ? ShadowCasters : Occluders;
            list.Add(model[ShadowLevelFor(detail.Level)], new(toWorld, default(Vector3)));
        }
        if (isVisible) AddVisibleModel(renderer, model, toWorld, detail, bounds, view.DepthOf(bounds.Centre));
    }

    void AddVisibleModel(ModelRenderer renderer, Model model, in Matrix4x4 toWorld, DetailBlend detail, Bounds bounds, float depth)
    {
        ref readonly var surface = ref renderer.Surface;
        var colour = surface.Tint?.LinearRgb ?? renderer.Colour.LinearRgb;
        float opacity = renderer.Opacity * surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (renderer.MaskMode != MaskMode.None)
            this[renderer.MaskMode].Add(model[detail.Level], new(toWorld, colour), surface.InstanceMaterial, depth);
        else if (renderer.Role == RenderRole.Water)
            AddWater(renderer, model[detail.Level], new(toWorld, colour, opacity), depth);
        else if (renderer.Role == RenderRole.Transparent || opacity < 1)
        {
            if (opacity <= 0) return;
            AddTransparent(renderer, model[detail.Level], new(toWorld, colour, opacity), surface.InstanceMaterial, depth);
        }
        else if (surface.HasInstanceMaterial)
            this[ShaderVariant.InstanceMaterial].Add(model[detail.DominantLevel], new(toWorld, colour), surface.InstanceMaterial, depth);
        else
        {
            float drawDepth = depth + (renderer.Role == RenderRole.Backdrop ? BackdropDepth : 0);
            AddOpaque(model, toWorld, colour, detail, drawDepth, VariantFor(bounds));
        }

        if (surface.Texture is not { } texture) return;
        var material = surface.InstanceMaterial.WithDecalArea(texture.SourceArea.Part(surface.TextureArea));
        this[ShaderVariant.Decal].Add(model.FrontSurface[detail.Level], new(toWorld, Vector3.One, opacity), material, depth: 0,
            texture.Source);
    }

    void AddWater(Renderer renderer, Mesh mesh, in MeshInstance instance, float depth)
    {
        var (entry, isFirst) = this[ShaderVariant.Water].Add(mesh, instance);
        if (isFirst) AddMeshDraw(renderer, depth, entry, ShaderVariant.Water);
    }

    // All transparent instances of a mesh are drawn together, at the depth of the first instance.
    void AddTransparent(Renderer renderer, Mesh mesh, in MeshInstance instance, in InstanceMaterial material, float depth)
    {
        var (entry, isFirst) = Transparent.Add(mesh, instance);
        entry?.Materials.Add(material);
        if (isFirst) AddMeshDraw(renderer, depth, entry, ShaderVariant.InstanceMaterial);
    }

    void AddRiggedModel(in ViewFrustum view, RiggedModelRenderer renderer, Bounds bounds, bool isVisible, bool castsShadow)
    {
        renderer.ComputeMatrices(partMatrices);
        var rig = renderer.RiggedModel;
        var detail = quality.DetailLevelFor(view.PixelWidthOf(bounds));
        if (castsShadow) AddPartShadows(rig, ShadowLevelFor(detail.Level));
        if (!isVisible) return;

        ref readonly var surface = ref renderer.Surface;
        float opacity = surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (opacity <= 0) return;
        AddParts(renderer, detail, VariantFor(bounds), opacity, view.DepthOf(bounds.Centre));
        AddDecals(renderer, detail.DominantLevel, opacity);
    }

    void AddParts(RiggedModelRenderer renderer, DetailBlend detail, ShaderVariant variant, float opacity, float depth)
    {
        var tint = renderer.Surface.Tint?.LinearRgb ?? Vector3.One;
        var parts = renderer.RiggedModel.Parts;
        for (int i = 0; i < parts.Count; i++)
            AddPart(renderer, parts[i], renderer.Colours[i].LinearRgb * tint, detail, variant, opacity, depth);
    }

    void AddPart(RiggedModelRenderer renderer, RiggedPart part, Vector3 colour, DetailBlend detail, ShaderVariant variant,
        float opacity, float depth)
    {
        ref readonly var surface = ref renderer.Surface;
        var model = PlacePart(part, out var toWorld);
        if (opacity < 1)
        {
            AddTransparent(renderer, model[detail.DominantLevel], new(toWorld, colour, opacity), GetMaterial(part, surface), depth);
            return;
        }
        if (surface.HasInstanceMaterial)
        {
            this[ShaderVariant.InstanceMaterial].Add(model[detail.DominantLevel], new(toWorld, colour), GetMaterial(part, surface), depth);
            return;
        }
        AddOpaque(model, toWorld, colour, detail, depth, variant);
    }

    // Eyes always remain clean.
    static InstanceMaterial GetMaterial(RiggedPart part, in Surface surface)
    {
        bool isEye = part.Joint is Joint.EyeLeft or Joint.EyeRight;
        return isEye ? surface.InstanceMaterial with { Dirt = default } : surface.InstanceMaterial;
    }

    void AddDecals(RiggedModelRenderer renderer, DetailLevel level, float opacity)
    {
        ref readonly var surface = ref renderer.Surface;
        var rig = renderer.RiggedModel;
        foreach (var decal in rig.Decals)
            AddDecal(decal.Skin, level, partMatrices[(int)decal.Joint], decal.Sheet, decal.Cell, surface, opacity);
        if (rig.PrintedFace is not { } face) return;
        var sheet = renderer.AreEyesShut ? face.EyesShut : face.EyesOpen;
        AddDecal(face.Skin, level, partMatrices[(int)Joint.Head], sheet, renderer.FaceIndex, surface, opacity);
    }

    void AddPartShadows(RiggedModel rig, DetailLevel level)
    {
        foreach (var part in rig.Parts)
        {
            var model = PlacePart(part, out var toWorld);
            ShadowCasters.Add(model[level], new(toWorld, default(Vector3)));
        }
    }

    // Returns the model of a part and its matrix, which has no negative scale.
    Model PlacePart(RiggedPart part, out Matrix4x4 toWorld)
    {
        var model = part.Model;
        toWorld = partMatrices[(int)part.Joint];
        RemoveMirroring(ref model, ref toWorld);
        return model;
    }

    // Particles are small and numerous, so they all have the same level of detail and cast no shadows.
    void AddParticles(in ViewFrustum view, ParticleSystem system, Model model, Bounds bounds)
    {
        var variant = VariantFor(bounds);
        float depth = view.DepthOf(bounds.Centre);
        float opacity = system.Surface.Opacity;
        var drawList = system.IsTransparent ? Transparent : this[variant];
        var particleBounds = bounds with { Max = bounds.Min + new Vector3(system.TypicalSize * system.Transform.UnitScale) };
        var mesh = model[quality.DetailLevelFor(view.PixelWidthOf(particleBounds)).Level];
        bool isNewBatch = false;
        DrawList.InstanceBatch? entry = null;
        var particles = system.Particles;
        for (int i = 0; i < particles.Length; i++)
        {
            if (!system.TryGetInstance(particles[i], out var toWorld, out var tint)) continue;
            var instance = new MeshInstance(toWorld, tint.LinearRgb, system.IsTransparent ? tint.Alpha * opacity : 1);
            var added = drawList.Add(mesh, instance, depth);
            if (system.IsTransparent) added.Entry?.Materials.Add(Surface.Plain.InstanceMaterial);
            entry = added.Entry;
            isNewBatch |= added.IsFirst;
        }
        if (isNewBatch && system.IsTransparent) AddMeshDraw(system, depth, entry, ShaderVariant.InstanceMaterial);
    }

    void AddLitMesh(in ViewFrustum view, MeshRenderer renderer, Bounds bounds, bool isVisible, bool castsShadow)
    {
        if (renderer.Mesh.Triangles.Count == 0) return;
        var mesh = renderer.Mesh.ToMesh();
        var toWorld = renderer.Transform.LocalToWorld;
        if (castsShadow) ShadowCasters.Add(mesh, new(toWorld, default(Vector3)));
        if (!isVisible) return;

        float depth = view.DepthOf(bounds.Centre);
        var colour = renderer.FinalColour;
        if (renderer.Role == RenderRole.Water) AddWater(renderer, mesh, new(toWorld, colour.LinearRgb, colour.Alpha), depth);
        else this[ShaderVariant.InstanceMaterial].Add(mesh, new(toWorld, colour.LinearRgb), renderer.Surface.InstanceMaterial, depth);

        var texture = renderer.Surface.Texture ?? renderer.Texture;
        if (texture is null || mesh.TextureCoordinates is null) return;
        var material = InstanceMaterial.Default.WithDecalArea(texture.SourceArea.Part(renderer.Surface.TextureArea));
        this[ShaderVariant.Decal].Add(mesh, new(toWorld, Vector3.One), material, depth: 0, texture.Source);
    }

    void AddDecal(Model skin, DetailLevel level, Matrix4x4 toWorld, SpriteSheet spriteSheet, int cell, in Surface surface, float opacity)
    {
        RemoveMirroring(ref skin, ref toWorld);
        var material = surface.InstanceMaterial.WithDecalArea(spriteSheet.GetCellArea(cell));
        this[ShaderVariant.Decal].Add(skin[level], new(toWorld, Vector3.One, opacity), material, depth: 0, spriteSheet);
    }

    // Replaces a negative scale, which would turn the mesh inside out. The mirror image of the model with a positive scale looks the same.
    static void RemoveMirroring(ref Model model, ref Matrix4x4 toWorld)
    {
        Vector3 x = new(toWorld.M11, toWorld.M12, toWorld.M13);
        Vector3 y = new(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 z = new(toWorld.M31, toWorld.M32, toWorld.M33);
        if (Vector3.Dot(Vector3.Cross(x, y), z) >= 0) return;
        toWorld.M11 = -x.X;
        toWorld.M12 = -x.Y;
        toWorld.M13 = -x.Z;
        model = model.MirrorImage;
    }

    // Adds an opaque model, which may be fading to the next level of detail.
    void AddOpaque(Model model, in Matrix4x4 toWorld, Vector3 colour, DetailBlend detail, float depth, ShaderVariant variant)
    {
        var dominantMesh = model[detail.DominantLevel];
        this[variant].Add(dominantMesh, new(toWorld, colour), depth);
        if (detail.Fade <= 0) return;
        var secondaryMesh = model[detail.SecondaryLevel];
        if (secondaryMesh != dominantMesh) Fading.Add(secondaryMesh, new(toWorld, colour, detail.SecondaryOpacity));
    }

    // Shadows have soft edges, so a lower level of detail is sufficient. Portraits have finer shadows, since they are looked at longer.
    DetailLevel ShadowLevelFor(DetailLevel level) => level == DetailLevel.Near || isPortrait ? DetailLevel.Middle : DetailLevel.Far;

    ShaderVariant VariantFor(Bounds bounds)
    {
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.DistanceTo(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(shadowBounds) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
