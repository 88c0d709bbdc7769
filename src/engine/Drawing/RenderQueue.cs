namespace Toybox;

/// <summary>
/// Culling and level of detail: chooses what a frame draws, which is what the camera sees, in the level that its size deserves, and what
/// throws shadows. While a toy changes its level, the next one fades in over the last, and then the last one out: nobody sees it happen.
/// </summary>
sealed class RenderQueue
{
    // Added to the distance of backdrops, so that they are painted after all toys.
    const float Behind = 1000;

    readonly Quality quality;
    readonly Matrix4x4[] parts = new Matrix4x4[Pose.Joints];
    readonly DrawList[] lists = [.. Enum.GetValues<ShaderVariant>().Select(_ => new DrawList())],
        masked = [.. Enum.GetValues<MaskMode>().Select(_ => new DrawList())], lit, all;
    readonly List<TransparentDraw> strokes = [];

    IReadOnlyList<PointLight> lamps = [];
    Bounds shaded;
    bool isPortrait;

    public RenderQueue(Quality quality)
    {
        (this.quality, lit) = (quality, [.. lists, .. masked, Fading, Clear]);
        all = [.. lit, Casters, Walls];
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
    public DrawList Casters { get; } = new();

    /// <summary>What only darkens its surroundings.</summary>
    public DrawList Walls { get; } = new();

    /// <summary>Flat and clear things from back to front.</summary>
    public List<TransparentDraw> Strokes => strokes;

    /// <param name="shadows">False when no shadows are due in this frame.</param>
    public void Choose(IReadOnlyList<Renderer?> renderers, IReadOnlyList<PointLight> lamps, Bounds shaded, in ViewFrustum view,
        bool shadows)
    {
        foreach (var list in all) list.Clear();
        strokes.Clear();
        (this.lamps, this.shaded, isPortrait) = (lamps, shaded, view.Camera.Object.Scene is PortraitScene);
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer || (view.Layers & 1u << renderer.Object.Layer) == 0) continue;
            if (!view.Camera.Shows(renderer.Object)) continue;
            var bounds = renderer.Bounds;
            bool seen = view.Sees(bounds), casts = shadows && renderer.Role is RenderRole.Toy or RenderRole.Wall && bounds.Intersects(shaded);
            if (!seen && !casts) continue;
            switch (renderer)
            {
                case ModelRenderer { Model: { } model } copy: Choose(view, copy, model, bounds, seen, casts); break;
                case RiggedModelRenderer rig: Choose(view, rig, bounds, seen, casts); break;
                case ParticleSystem { Model: { } model } particles: if (seen) Choose(view, particles, model, bounds); break;
                case MeshRenderer { IsLit: true } mesh: Choose(view, mesh, bounds, seen, casts); break;
                case FlatRenderer flat:
                    if (seen) strokes.Add(new(RankOf(flat), view.Depth(bounds.Centre), strokes.Count, flat, null, default));
                    break;
            }
        }
        for (var shading = ShaderVariant.Lit; shading < ShaderVariant.Print; shading++) this[shading].Sort();
        strokes.Sort();
    }

    /// <summary>Takes what is switched off along with those that were chosen.</summary>
    public void AddHidden(IReadOnlyList<FlatRenderer> things)
    {
        for (int i = 0; i < things.Count; i++)
            if (things[i] is { IsAlive: true, IsActiveAndEnabled: false } renderer)
                strokes.Add(new(RankOf(renderer), 0, strokes.Count, renderer, null, default));
    }

    /// <summary>Gives the user interfaces that hang before a camera their turn among the flat and clear things.</summary>
    public void ChooseRoots(Camera camera, in ViewFrustum view)
    {
        int before = strokes.Count;
        for (int i = 0; i < Ui.Roots.Count; i++)
            if (Ui.Roots[i] is var root && root.Camera == camera)
                strokes.Add(new(root.SortingOrder, view.Depth(root.Transform.Position), strokes.Count, null, null, default, root));
        if (strokes.Count > before) strokes.Sort();
    }

    /// <summary>Lets go of the meshes of scenes that are gone.</summary>
    public void Forget()
    {
        foreach (var list in all) list.Forget();
    }

    static int RankOf(Renderer renderer) => SortingLayers.RankOf(renderer.SortingLayer) * 65536 + renderer.SortingOrder;

    void Choose(in ViewFrustum view, ModelRenderer copy, Model model, Bounds bounds, bool seen, bool casts)
    {
        float size = view.Size(bounds);
        var place = copy.Transform.ToWorld;
        Unfold(ref model, ref place);
        if (casts && copy.MaskMode == MaskMode.None)
            (copy.Role == RenderRole.Toy ? Casters : Walls).Add(model[Coarser(quality.LevelOf(size).Level)], new(place, default(Vector3)));
        if (!seen) return;

        ref readonly var surface = ref copy.Surface;
        var light = surface.Tint?.LinearRgb ?? copy.Colour.LinearRgb;
        float opacity = copy.Opacity * surface.Opacity * (surface.Tint?.Alpha ?? 1), depth = view.Depth(bounds.Centre);
        var level = quality.LevelOf(size);
        if (copy.MaskMode != MaskMode.None) this[copy.MaskMode].Add(model[level.Level], new(place, light), surface.Coating, depth);
        else if (copy.Role == RenderRole.Water)
            See(copy, this[ShaderVariant.Water].Add(model[level.Level], new(place, light, opacity)), ShaderVariant.Water, depth);
        else if (copy.Role == RenderRole.Transparent || opacity < 1)
        {
            if (opacity <= 0) return;
            var (entry, isFirst) = Clear.Add(model[level.Level], new(place, light, opacity));
            entry.Coats.Add(surface.Coating);
            See(copy, (entry, isFirst), ShaderVariant.Coated, depth);
        }
        else if (surface.IsCoated)
            this[ShaderVariant.Coated].Add(model[level.Gone < .5f ? level.Level : level.Level + 1],
                new(place, light), surface.Coating, depth);
        // The ground reaches from the lens to the hills, and toys hide much of it.
        else Show(model, place, light, level, depth + (copy.Role == RenderRole.Backdrop ? Behind : 0), ShadingOf(bounds));
        if (surface.Picture is { } texture)
            this[ShaderVariant.Print].Add(model.Front[level.Level], new(place, Vector3.One, opacity),
                surface.Coating with { Dirt = Within(texture, surface.Window) },
                0, texture.Source);
    }

    // Clear toys of one mesh are drawn together, where the first of them stands.
    void See(Renderer toy, (DrawList.Entry Entry, bool IsFirst) added, ShaderVariant shading, float depth)
    {
        if (added.IsFirst) strokes.Add(new(RankOf(toy), depth, strokes.Count, null, added.Entry, shading));
    }

    void Choose(in ViewFrustum view, RiggedModelRenderer toy, Bounds bounds, bool seen, bool casts)
    {
        toy.Place(parts);
        var rig = toy.Puppet;
        float size = view.Size(bounds), depth = view.Depth(bounds.Centre);
        var level = quality.LevelOf(size);
        if (casts)
        {
            var coarse = Coarser(level.Level);
            foreach (var part in rig.Parts)
            {
                var (model, place) = (part.Model, parts[(int)part.Joint]);
                Unfold(ref model, ref place);
                Casters.Add(model[coarse], new(place, default(Vector3)));
            }
        }
        if (!seen) return;
        var skin = level.Gone < .5f ? level.Level : level.Level + 1;
        ref readonly var surface = ref toy.Surface;
        float opacity = surface.Opacity * (surface.Tint?.Alpha ?? 1);
        if (opacity <= 0) return;
        var (shading, tint) = (ShadingOf(bounds), surface.Tint?.LinearRgb ?? Vector3.One);
        for (int i = 0; i < rig.Parts.Count; i++)
        {
            var (model, place) = (rig.Parts[i].Model, parts[(int)rig.Parts[i].Joint]);
            Unfold(ref model, ref place);
            var light = toy.Colours[i].LinearRgb * tint;
            // Eyes stay clean, however muddy the rest is.
            var coating = rig.Parts[i].Joint is Joint.EyeLeft or Joint.EyeRight
                ? surface.Coating with { Dirt = default } : surface.Coating;
            if (opacity < 1)
            {
                var added = Clear.Add(model[skin], new(place, light, opacity));
                added.Entry.Coats.Add(coating);
                See(toy, added, ShaderVariant.Coated, depth);
            }
            else if (surface.IsCoated) this[ShaderVariant.Coated].Add(model[skin], new(place, light), coating, depth);
            else Show(model, place, light, level, depth, shading);
        }
        foreach (var picture in rig.SkinPictures)
            Print(picture.Skin, skin, parts[(int)picture.Joint], picture.Sheet, picture.Cell, surface, opacity);
        if (rig.PrintedFace is { } face)
            Print(face.Skin, skin, parts[(int)Joint.Head], toy.EyesShut ? face.Shut : face.Open, toy.FaceCell, surface, opacity);
    }

    // Bits are small and many: one level for all, no shadows.
    void Choose(in ViewFrustum view, ParticleSystem system, Model model, Bounds bounds)
    {
        var shading = ShadingOf(bounds);
        float depth = view.Depth(bounds.Centre), opacity = system.Surface.Opacity;
        var list = system.IsTransparent ? Clear : this[shading];
        var mesh = model[quality.LevelOf(view.Size(bounds with { Max = bounds.Min
            + new Vector3(system.TypicalSize * system.Transform.Unit) })).Level];
        bool isFirst = false;
        DrawList.Entry? entry = null;
        var particles = system.Particles;
        for (int i = 0; i < particles.Length; i++)
        {
            if (!system.Look(particles[i], out var place, out var tint)) continue;
            var added = list.Add(mesh, new(place, tint.LinearRgb, system.IsTransparent ? tint.Alpha * opacity : 1), depth);
            if (system.IsTransparent) added.Entry.Coats.Add(Surface.Plain.Coating);
            (entry, isFirst) = (added.Entry, isFirst | added.IsFirst);
        }
        if (system.IsTransparent && isFirst) strokes.Add(new(RankOf(system), depth, strokes.Count, null, entry, ShaderVariant.Coated));
    }

    void Choose(in ViewFrustum view, MeshRenderer copy, Bounds bounds, bool seen, bool casts)
    {
        if (copy.Mesh.Triangles.Count == 0) return;
        var (mesh, place) = (copy.Mesh.Solid(), copy.Transform.ToWorld);
        if (casts) Casters.Add(mesh, new(place, default(Vector3)));
        if (!seen) return;
        float depth = view.Depth(bounds.Centre);
        var colour = copy.FullColour;
        if (copy.Role == RenderRole.Water)
            See(copy, this[ShaderVariant.Water].Add(mesh, new(place, colour.LinearRgb, colour.Alpha)), ShaderVariant.Water, depth);
        else this[ShaderVariant.Coated].Add(mesh, new(place, colour.LinearRgb), copy.Surface.Coating, depth);
        if ((copy.Surface.Picture ?? copy.Texture) is { } texture && mesh.TextureCoordinates is not null)
            this[ShaderVariant.Print].Add(mesh, new(place, Vector3.One),
                InstanceMaterial.Print(Within(texture, copy.Surface.Window)), 0, texture.Source);
    }

    void Print(Model skin, DetailLevel level, Matrix4x4 place, SpriteSheet spriteSheet, int cell, in Surface surface, float opacity)
    {
        Unfold(ref skin, ref place);
        this[ShaderVariant.Print].Add(skin[level], new(place, Vector3.One, opacity),
            surface.Coating with { Dirt = InstanceMaterial.Cell(spriteSheet, cell) }, 0, spriteSheet);
    }

    // A negative scale turns a mesh inside out. Its twin, mirrored back, looks the same with its front outside.
    static void Unfold(ref Model model, ref Matrix4x4 place)
    {
        Vector3 x = new(place.M11, place.M12, place.M13), y = new(place.M21, place.M22, place.M23),
            z = new(place.M31, place.M32, place.M33);
        if (Vector3.Dot(Vector3.Cross(x, y), z) >= 0) return;
        (place.M11, place.M12, place.M13) = (-x.X, -x.Y, -x.Z);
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
    static Vector4 Within(Texture texture, Vector4 part) => texture.SourceArea is var own
        ? new(own.X + part.X * own.Z, own.Y + part.Y * own.W, part.Z * own.Z, part.W * own.W) : part;

    // A shadow's edge is soft: it tells less than the toy. Portraits are looked at longer.
    DetailLevel Coarser(DetailLevel level) => level == DetailLevel.Near || isPortrait ? DetailLevel.Middle : DetailLevel.Far;

    ShaderVariant ShadingOf(Bounds bounds)
    {
        for (int i = 0; i < lamps.Count; i++)
            if (bounds.Distance(lamps[i].Position) < lamps[i].Range) return ShaderVariant.Lit;
        return bounds.Intersects(shaded) ? ShaderVariant.Plain : ShaderVariant.Far;
    }
}
