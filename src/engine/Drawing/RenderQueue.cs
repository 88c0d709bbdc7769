namespace Toybox;

/// <summary>
/// Culling and level of detail: chooses what a frame draws, which is what the camera sees, in the level that its size deserves, and what
/// throws shadows. While a toy changes its level, the next one fades in over the last, and then the last one out: nobody sees it happen.
/// </summary>
sealed class RenderQueue
{
    // Added to the distance of backdrops, so that they are painted after all toys.
    const float BackdropDepth = 1000;

    readonly Quality quality;
    readonly Matrix4x4[] parts = new Matrix4x4[Pose.JointCount];
    readonly DrawList[] lists = [.. Enum.GetValues<ShaderVariant>().Select(_ => new DrawList())];
    readonly DrawList[] masked = [.. Enum.GetValues<MaskMode>().Select(_ => new DrawList())];
    readonly DrawList[] lit;
    readonly DrawList[] all;
    readonly List<TransparentDraw> transparentDraws = [];

    IReadOnlyList<PointLight> lamps = [];
    Bounds shadowBounds;
    bool isPortrait;

    public RenderQueue(Quality quality)
    {
        (this.quality, lit) = (quality, [.. lists, .. masked, Fading, Clear]);
        all = [.. lit, ShadowCasters, Occluders];
    }

    /// <summary>Something is seen on which light and shadows fall.</summary>
    public bool HasToys
    {
        get
        {
            foreach (var list in lit)
                if (list.Entries.Count > 0) return true;
            return false;
        }
    }

    public DrawList this[ShaderVariant shading] => lists[(int)shading];

    /// <summary>Solid toys that are holes, or show only within or around them.</summary>
    public DrawList this[MaskMode masking] => masked[(int)masking];

    /// <summary>Levels that come or go.</summary>
    public DrawList Fading { get; } = new();

    /// <summary>Glass and all that is half there.</summary>
    public DrawList Clear { get; } = new();

    /// <summary>What throws shadows.</summary>
    public DrawList ShadowCasters { get; } = new();

    /// <summary>What only darkens its surroundings.</summary>
    public DrawList Occluders { get; } = new();

    /// <summary>Flat and clear things from back to front.</summary>
    public List<TransparentDraw> TransparentDraws => transparentDraws;

    /// <param name="shadows">False when no shadows are due in this frame.</param>
    public void AddVisible(IReadOnlyList<Renderer?> renderers, IReadOnlyList<PointLight> lamps, Bounds shaded, in ViewFrustum view,
        bool shadows)
    {
        foreach (var list in all) list.Clear();
        transparentDraws.Clear();
        (this.lamps, this.shadowBounds, isPortrait) = (lamps, shaded, view.Camera.Object.Scene is PortraitScene);
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer || (view.Layers & 1u << renderer.Object.Layer) == 0) continue;
            if (!view.Camera.SharesWorldWith(renderer.Object)) continue;
            var bounds = renderer.Bounds;
            bool seen = view.Intersects(bounds);
            bool casts = shadows && renderer.Role is RenderRole.Toy or RenderRole.Wall && bounds.Intersects(shaded);
            if (!seen && !casts) continue;
            switch (renderer)
            {
                case ModelRenderer { Model: { } model } copy: AddVisible(view, copy, model, bounds, seen, casts); break;
                case RiggedModelRenderer rig: AddVisible(view, rig, bounds, seen, casts); break;
                case ParticleSystem { Model: { } model } particles: if (seen) AddVisible(view, particles, model, bounds); break;
                case MeshRenderer { IsLit: true } mesh: AddVisible(view, mesh, bounds, seen, casts); break;
                case FlatRenderer flat:
                    if (seen) transparentDraws.Add(new(RankOf(flat), view.DepthOf(bounds.Centre), transparentDraws.Count, flat,
                    null, default));
                    break;
            }
        }
        for (var shading = ShaderVariant.Lit; shading < ShaderVariant.Decal; shading++) this[shading].Sort();
        transparentDraws.Sort();
    }

    /// <summary>Takes what is switched off along with those that were chosen.</summary>
    public void AddHidden(IReadOnlyList<FlatRenderer> things)
    {
        for (int i = 0; i < things.Count; i++)
            if (things[i] is { IsAlive: true, IsActiveAndEnabled: false } renderer)
                transparentDraws.Add(new(RankOf(renderer), 0, transparentDraws.Count, renderer, null, default));
    }

    /// <summary>Gives the user interfaces that hang before a camera their turn among the flat and clear things.</summary>
    public void AddUiRoots(Camera camera, in ViewFrustum view)
    {
        int before = transparentDraws.Count;
        for (int i = 0; i < Ui.Roots.Count; i++)
            if (Ui.Roots[i] is var root && root.Camera == camera)
                transparentDraws.Add(new(root.SortingOrder, view.DepthOf(root.Transform.Position), transparentDraws.Count, null, null,
                    default, root));
        if (transparentDraws.Count > before) transparentDraws.Sort();
    }

    /// <summary>Lets go of the meshes of scenes that are gone.</summary>
    public void ReleaseMeshes()
    {
        foreach (var list in all) list.Release();
    }

    static int RankOf(Renderer renderer) => SortingLayers.RankOf(renderer.SortingLayer) * 65536 + renderer.SortingOrder;

    void AddVisible(in ViewFrustum view, ModelRenderer copy, Model model, Bounds bounds, bool seen, bool casts)
    {
        float size = view.PixelWidthOf(bounds);
        var place = copy.Transform.ToWorld;
        RemoveMirroring(ref model, ref place);
        if (casts && copy.MaskMode == MaskMode.None)
            (copy.Role == RenderRole.Toy ? ShadowCasters : Occluders).Add(model[Coarser(quality.DetailLevelFor(size).Level)],
                new(place, default(Vector3)));
        if (!seen) return;

        ref readonly var surface = ref copy.Surface;
        var light = surface.Tint?.LinearRgb ?? copy.Colour.LinearRgb;
        float opacity = copy.Opacity * surface.Opacity * (surface.Tint?.Alpha ?? 1);
        float depth = view.DepthOf(bounds.Centre);
        var level = quality.DetailLevelFor(size);
        if (copy.MaskMode != MaskMode.None) this[copy.MaskMode].Add(model[level.Level], new(place, light), surface.InstanceMaterial, depth);
        else if (copy.Role == RenderRole.Water)
            AddTransparent(copy, this[ShaderVariant.Water].Add(model[level.Level], new(place, light, opacity)), ShaderVariant.Water, depth);
        else if (copy.Role == RenderRole.Transparent || opacity < 1)
        {
            if (opacity <= 0) return;
            var (entry, isFirst) = Clear.Add(model[level.Level], new(place, light, opacity));
            entry.Materials.Add(surface.InstanceMaterial);
            AddTransparent(copy, (entry, isFirst), ShaderVariant.InstanceMaterial, depth);
        }
        else if (surface.HasInstanceMaterial)
            this[ShaderVariant.InstanceMaterial].Add(model[level.Gone < .5f ? level.Level : level.Level + 1],
                new(place, light), surface.InstanceMaterial, depth);
        // The ground reaches from the lens to the hills, and toys hide much of it.
        else Show(model, place, light, level, depth + (copy.Role == RenderRole.Backdrop ? BackdropDepth : 0), VariantFor(bounds));
        if (surface.Texture is { } texture)
            this[ShaderVariant.Decal].Add(model.FrontSurface[level.Level], new(place, Vector3.One, opacity),
                surface.InstanceMaterial with { Dirt = ToSourceArea(texture, surface.Window) },
                0, texture.Source);
    }

    // Clear toys of one mesh are drawn together, where the first of them stands.
    void AddTransparent(Renderer toy, (DrawList.Entry Entry, bool IsFirst) added, ShaderVariant shading, float depth)
    {
        if (added.IsFirst) transparentDraws.Add(new(RankOf(toy), depth, transparentDraws.Count, null, added.Entry, shading));
    }

    void AddVisible(in ViewFrustum view, RiggedModelRenderer toy, Bounds bounds, bool seen, bool casts)
    {
        toy.ComputeMatrices(parts);
        var rig = toy.RiggedModel;
        float size = view.PixelWidthOf(bounds);
        float depth = view.DepthOf(bounds.Centre);
        var level = quality.DetailLevelFor(size);
        if (casts)
        {
            var coarse = Coarser(level.Level);
            foreach (var part in rig.Parts)
            {
                var model = part.Model;
                var place = parts[(int)part.Joint];
                RemoveMirroring(ref model, ref place);
                ShadowCasters.Add(model[coarse], new(place, default(Vector3)));
            }
        }
        if (!seen) return;
        var skin = level.Gone < .5f ? level.Level : level.Level + 1;
        ref readonly var surface = ref toy.Surface;
        float opacity = surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (opacity <= 0) return;
        var shading = VariantFor(bounds);
        var tint = surface.Tint?.LinearRgb ?? Vector3.One;
        for (int i = 0; i < rig.Parts.Count; i++)
        {
            var model = rig.Parts[i].Model;
            var place = parts[(int)rig.Parts[i].Joint];
            RemoveMirroring(ref model, ref place);
            var light = toy.Colours[i].LinearRgb * tint;
            // Eyes stay clean, however muddy the rest is.
            var coating = rig.Parts[i].Joint is Joint.EyeLeft or Joint.EyeRight
                ? surface.InstanceMaterial with { Dirt = default } : surface.InstanceMaterial;
            if (opacity < 1)
            {
                var added = Clear.Add(model[skin], new(place, light, opacity));
                added.Entry.Materials.Add(coating);
                AddTransparent(toy, added, ShaderVariant.InstanceMaterial, depth);
            }
            else if (surface.HasInstanceMaterial) this[ShaderVariant.InstanceMaterial].Add(model[skin], new(place, light), coating, depth);
            else Show(model, place, light, level, depth, shading);
        }
        foreach (var picture in rig.Decals)
            AddDecal(picture.Skin, skin, parts[(int)picture.Joint], picture.Sheet, picture.Cell, surface, opacity);
        if (rig.PrintedFace is { } face)
            AddDecal(face.Skin, skin, parts[(int)Joint.Head], toy.EyesShut ? face.Shut : face.Open, toy.FaceCell, surface, opacity);
    }

    // Bits are small and many: one level for all, no shadows.
    void AddVisible(in ViewFrustum view, ParticleSystem system, Model model, Bounds bounds)
    {
        var shading = VariantFor(bounds);
        float depth = view.DepthOf(bounds.Centre);
        float opacity = system.Surface.Opacity;
        var list = system.IsTransparent ? Clear : this[shading];
        var mesh = model[quality.DetailLevelFor(view.PixelWidthOf(bounds with { Max = bounds.Min
            + new Vector3(system.TypicalSize * system.Transform.Unit) })).Level];
        bool isFirst = false;
        DrawList.Entry? entry = null;
        var particles = system.Particles;
        for (int i = 0; i < particles.Length; i++)
        {
            if (!system.TryGetInstance(particles[i], out var place, out var tint)) continue;
            var added = list.Add(mesh, new(place, tint.LinearRgb, system.IsTransparent ? tint.Alpha * opacity : 1), depth);
            if (system.IsTransparent) added.Entry.Materials.Add(Surface.Plain.InstanceMaterial);
            entry = added.Entry;
            isFirst = isFirst | added.IsFirst;
        }
        if (system.IsTransparent
            && isFirst) transparentDraws.Add(new(RankOf(system), depth, transparentDraws.Count, null, entry,
            ShaderVariant.InstanceMaterial));
    }

    void AddVisible(in ViewFrustum view, MeshRenderer copy, Bounds bounds, bool seen, bool casts)
    {
        if (copy.Mesh.Triangles.Count == 0) return;
        var mesh = copy.Mesh.ToMesh();
        var place = copy.Transform.ToWorld;
        if (casts) ShadowCasters.Add(mesh, new(place, default(Vector3)));
        if (!seen) return;
        float depth = view.DepthOf(bounds.Centre);
        var colour = copy.FinalColour;
        if (copy.Role == RenderRole.Water)
            AddTransparent(copy, this[ShaderVariant.Water].Add(mesh, new(place, colour.LinearRgb, colour.Alpha)),
                ShaderVariant.Water, depth);
        else this[ShaderVariant.InstanceMaterial].Add(mesh, new(place, colour.LinearRgb), copy.Surface.InstanceMaterial, depth);
        if ((copy.Surface.Texture ?? copy.Texture) is { } texture && mesh.TextureCoordinates is not null)
            this[ShaderVariant.Decal].Add(mesh, new(place, Vector3.One),
                InstanceMaterial.ForDecal(ToSourceArea(texture, copy.Surface.Window)), 0, texture.Source);
    }

    void AddDecal(Model skin, DetailLevel level, Matrix4x4 place, SpriteSheet spriteSheet, int cell, in Surface surface, float opacity)
    {
        RemoveMirroring(ref skin, ref place);
        this[ShaderVariant.Decal].Add(skin[level], new(place, Vector3.One, opacity),
            surface.InstanceMaterial with { Dirt = InstanceMaterial.Cell(spriteSheet, cell) }, 0, spriteSheet);
    }

    // A negative scale turns a mesh inside out. Its twin, mirrored back, looks the same with its front outside.
    static void RemoveMirroring(ref Model model, ref Matrix4x4 place)
    {
        Vector3 x = new(place.M11, place.M12, place.M13);
        Vector3 y = new(place.M21, place.M22, place.M23);
        Vector3 z = new(place.M31, place.M32, place.M33);
        if (Vector3.Dot(Vector3.Cross(x, y), z) >= 0) return;
        place.M11 = -x.X;
        place.M12 = -x.Y;
        place.M13 = -x.Z;
        model = model.MirrorImage;
    }

    void Show(Model model, in Matrix4x4 place, Vector3 light, (DetailLevel Level, float Gone) level, float depth, ShaderVariant shading)
    {
        var (solid, fading) = level.Gone < .5f ? (level.Level, level.Level + 1) : (level.Level + 1, level.Level);
        this[shading].Add(model[solid], new(place, light), depth);
        if (level.Gone > 0 && model[fading] != model[solid])
            Fading.Add(model[fading], new(place, light, 1 - MathF.Abs(1 - 2 * level.Gone)));
    }

    // A part of a picture that is itself cut from a larger one.
    static Vector4 ToSourceArea(Texture texture, Vector4 part) => texture.SourceArea is var own
        ? new(own.X + part.X * own.Z, own.Y + part.Y * own.W, part.Z * own.Z, part.W * own.W) : part;

    // A shadow's edge is soft: it tells less than the toy. Portraits are looked at longer.
    DetailLevel Coarser(DetailLevel level) => level == DetailLevel.Near || isPortrait ? DetailLevel.Middle : DetailLevel.Far;

    ShaderVariant VariantFor(Bounds bounds)
    {
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.Distance(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(shadowBounds) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
