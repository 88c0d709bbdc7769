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

    // Camera and light of the current frame.
    ViewFrustum view;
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
        this.view = view;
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
            if (!isVisible && !castsShadow) continue;
            if (renderer is RiggedModelRenderer rig) rig.ComputeMatrices(partMatrices);
            if (castsShadow) AddShadow(renderer, bounds);
            if (isVisible) AddVisible(renderer, bounds);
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

    void AddShadow(Renderer renderer, Bounds bounds)
    {
        var level = ShadowLevelFor(DetailOf(bounds).Level);
        switch (renderer)
        {
            case ModelRenderer { Model: { } model, MaskMode: MaskMode.None }:
                var casters = renderer.Role == RenderRole.Toy ? ShadowCasters : Occluders;
                AddShadow(casters, PlacedModel.Create(model, renderer.Transform.LocalToWorld), level);
                break;
            case RiggedModelRenderer rig:
                foreach (var part in rig.RiggedModel.Parts) AddShadow(ShadowCasters, Place(part), level);
                break;
            case MeshRenderer { IsLit: true, Mesh.Triangles.Count: > 0 } lit:
                ShadowCasters.Add(lit.Mesh.ToMesh(), new(lit.Transform.LocalToWorld, default(Vector3)));
                break;
        }
    }

    static void AddShadow(DrawList casters, in PlacedModel placed, DetailLevel level) =>
        casters.Add(placed.Model[level], new(placed.ToWorld, default(Vector3)));

    void AddVisible(Renderer renderer, Bounds bounds)
    {
        float depth = view.DepthOf(bounds.Centre);
        switch (renderer)
        {
            case ModelRenderer { Model: { } model } modelRenderer:
                AddModel(modelRenderer, model, bounds, depth);
                break;
            case RiggedModelRenderer rig:
                AddRiggedModel(rig, bounds, depth);
                break;
            case ParticleSystem { Model: { } model } particles:
                AddParticles(particles, model, bounds, depth);
                break;
            case MeshRenderer { IsLit: true, Mesh: var mesh } lit:
                if (mesh.Triangles.Count > 0) AddLitMesh(lit, mesh.ToMesh(), depth);
                break;
            case FlatRenderer flat:
                AddFlatDraw(flat, depth);
                break;
        }
    }

    void AddFlatDraw(FlatRenderer renderer, float depth) =>
        transparentDraws.Add(new(RankOf(renderer), depth, transparentDraws.Count, renderer, Meshes: null, Variant: default, Root: null));

    void AddMeshDraw(Renderer renderer, float depth, DrawList.InstanceBatch? meshes, ShaderVariant variant) =>
        transparentDraws.Add(new(RankOf(renderer), depth, transparentDraws.Count, Renderer: null, meshes, variant, Root: null));

    void AddUiDraw(UiRoot root, float depth) =>
        transparentDraws.Add(new(root.SortingOrder, depth, transparentDraws.Count, Renderer: null, Meshes: null, Variant: default, root));

    void AddModel(ModelRenderer renderer, Model model, Bounds bounds, float depth)
    {
        ref readonly var surface = ref renderer.Surface;
        var placed = PlacedModel.Create(model, renderer.Transform.LocalToWorld);
        var detail = DetailOf(bounds);
        var mesh = placed.Model[detail.Level];
        var colour = surface.Tint?.LinearRgb ?? renderer.Colour.LinearRgb;
        float opacity = renderer.Opacity * surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (renderer.MaskMode != MaskMode.None)
            this[renderer.MaskMode].Add(mesh, new(placed.ToWorld, colour), surface.InstanceMaterial, depth);
        else if (renderer.Role == RenderRole.Water)
            AddWater(renderer, mesh, new(placed.ToWorld, colour, opacity), depth);
        else if (renderer.Role == RenderRole.Transparent || opacity < 1)
        {
            if (opacity <= 0) return;
            AddTransparent(renderer, mesh, new(placed.ToWorld, colour, opacity), surface.InstanceMaterial, depth);
        }
        else if (surface.HasInstanceMaterial)
            this[ShaderVariant.InstanceMaterial].Add(placed.Model[detail.DominantLevel], new(placed.ToWorld, colour),
                surface.InstanceMaterial, depth);
        else
        {
            float drawDepth = depth + (renderer.Role == RenderRole.Backdrop ? BackdropDepth : 0);
            AddOpaque(placed, colour, detail, drawDepth, VariantFor(bounds));
        }

        if (surface.Texture is not { } texture) return;
        AddDecal(placed.Model.FrontSurface[detail.Level], placed.ToWorld, texture.Source, GetPrintedArea(texture, surface),
            surface.InstanceMaterial, opacity);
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

    void AddRiggedModel(RiggedModelRenderer renderer, Bounds bounds, float depth)
    {
        ref readonly var surface = ref renderer.Surface;
        float opacity = surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (opacity <= 0) return;
        var detail = DetailOf(bounds);
        var variant = VariantFor(bounds);
        var tint = surface.Tint?.LinearRgb ?? Vector3.One;
        var parts = renderer.RiggedModel.Parts;
        for (int i = 0; i < parts.Count; i++)
        {
            var placed = Place(parts[i]);
            var colour = renderer.Colours[i].LinearRgb * tint;
            var mesh = placed.Model[detail.DominantLevel];
            if (opacity < 1)
                AddTransparent(renderer, mesh, new(placed.ToWorld, colour, opacity), GetMaterial(parts[i], surface), depth);
            else if (surface.HasInstanceMaterial)
                this[ShaderVariant.InstanceMaterial].Add(mesh, new(placed.ToWorld, colour), GetMaterial(parts[i], surface), depth);
            else
                AddOpaque(placed, colour, detail, depth, variant);
        }
        AddRigDecals(renderer, detail.DominantLevel, opacity);
    }

    // Returns a part of a rigged model in its current pose.
    PlacedModel Place(RiggedPart part) => PlacedModel.Create(part.Model, partMatrices[(int)part.Joint]);

    // Eyes always remain clean.
    static InstanceMaterial GetMaterial(RiggedPart part, in Surface surface)
    {
        bool isEye = part.Joint is Joint.EyeLeft or Joint.EyeRight;
        return isEye ? surface.InstanceMaterial with { Dirt = default } : surface.InstanceMaterial;
    }

    void AddRigDecals(RiggedModelRenderer renderer, DetailLevel level, float opacity)
    {
        var rig = renderer.RiggedModel;
        foreach (var decal in rig.Decals) AddOnJoint(decal.Skin, decal.Joint, decal.Sheet, decal.Cell);
        if (rig.PrintedFace is { } face)
            AddOnJoint(face.Skin, Joint.Head, renderer.AreEyesShut ? face.EyesShut : face.EyesOpen, renderer.FaceIndex);

        void AddOnJoint(Model skin, Joint joint, SpriteSheet sheet, int cell)
        {
            var placed = PlacedModel.Create(skin, partMatrices[(int)joint]);
            AddDecal(placed.Model[level], placed.ToWorld, sheet, sheet.GetCellArea(cell), renderer.Surface.InstanceMaterial, opacity);
        }
    }

    // Particles are small and numerous, so they all have the same level of detail and cast no shadows.
    void AddParticles(ParticleSystem system, Model model, Bounds bounds, float depth)
    {
        var particleBounds = bounds with { Max = bounds.Min + new Vector3(system.TypicalSize * system.Transform.UnitScale) };
        var mesh = model[DetailOf(particleBounds).Level];
        var opaqueParticles = this[VariantFor(bounds)];
        float opacity = system.Surface.Opacity;
        foreach (ref readonly var particle in system.Particles)
        {
            if (!system.TryGetInstance(particle, out var toWorld, out var tint)) continue;
            if (system.IsTransparent)
                AddTransparent(system, mesh, new(toWorld, tint.LinearRgb, tint.Alpha * opacity), InstanceMaterial.Default, depth);
            else
                opaqueParticles.Add(mesh, new(toWorld, tint.LinearRgb), depth);
        }
    }

    void AddLitMesh(MeshRenderer renderer, Mesh mesh, float depth)
    {
        ref readonly var surface = ref renderer.Surface;
        var toWorld = renderer.Transform.LocalToWorld;
        var colour = renderer.FinalColour;
        if (renderer.Role == RenderRole.Water) AddWater(renderer, mesh, new(toWorld, colour.LinearRgb, colour.Alpha), depth);
        else this[ShaderVariant.InstanceMaterial].Add(mesh, new(toWorld, colour.LinearRgb), surface.InstanceMaterial, depth);

        var texture = surface.Texture ?? renderer.Texture;
        if (texture is null || mesh.TextureCoordinates is null) return;
        AddDecal(mesh, toWorld, texture.Source, GetPrintedArea(texture, surface), InstanceMaterial.Default, opacity: 1);
    }

    static TextureArea GetPrintedArea(Texture texture, in Surface surface) => texture.SourceArea.Part(surface.TextureArea);

    // Prints an area of a texture or sprite sheet on a mesh.
    void AddDecal(Mesh mesh, in Matrix4x4 toWorld, ITextureSource source, TextureArea area, in InstanceMaterial material, float opacity) =>
        this[ShaderVariant.Decal].Add(mesh, new(toWorld, Vector3.One, opacity), material.WithDecalArea(area), depth: 0, source);

    // Adds an opaque model, which may be fading to the next level of detail.
    void AddOpaque(in PlacedModel placed, Vector3 colour, DetailBlend detail, float depth, ShaderVariant variant)
    {
        var dominantMesh = placed.Model[detail.DominantLevel];
        this[variant].Add(dominantMesh, new(placed.ToWorld, colour), depth);
        if (detail.Fade <= 0) return;
        var secondaryMesh = placed.Model[detail.SecondaryLevel];
        if (secondaryMesh != dominantMesh) Fading.Add(secondaryMesh, new(placed.ToWorld, colour, detail.SecondaryOpacity));
    }

    DetailBlend DetailOf(Bounds bounds) => quality.DetailLevelFor(view.PixelWidthOf(bounds));

    // Shadows have soft edges, so a lower level of detail is sufficient. Portraits have finer shadows, since they are looked at longer.
    DetailLevel ShadowLevelFor(DetailLevel level) => level == DetailLevel.Near || isPortrait ? DetailLevel.Middle : DetailLevel.Far;

    ShaderVariant VariantFor(Bounds bounds)
    {
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.DistanceTo(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(shadowBounds) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
