namespace Toybox;

/// <summary>
/// Chooses what a frame draws: what the camera sees, in the level that its size deserves, and what throws shadows. While a toy changes its
/// level, the next one fades in over the last, and then the last one out: nobody sees it happen.
/// </summary>
sealed class Selection
{
    // Added to the distance of backdrops, so that they are painted after all toys.
    const float Behind = 1000;

    readonly Quality quality;
    readonly Matrix4x4[] parts = new Matrix4x4[Pose.Joints];
    readonly DrawList[] lists = [.. Enum.GetValues<Shading>().Select(_ => new DrawList())], all;

    Mood mood = Moods.Day;
    Bounds shaded;

    public Selection(Quality quality) => (this.quality, all) = (quality, [.. lists, Fading, Clear, Casters, Walls]);

    public DrawList this[Shading shading] => lists[(int)shading];

    /// <summary>Levels that come or go.</summary>
    public DrawList Fading { get; } = new();

    /// <summary>Water and glass.</summary>
    public DrawList Clear { get; } = new();

    /// <summary>What throws shadows.</summary>
    public DrawList Casters { get; } = new();

    /// <summary>What only darkens its surroundings.</summary>
    public DrawList Walls { get; } = new();

    /// <param name="shadows">False when no shadows are due in this frame.</param>
    public void Choose(IReadOnlyList<Renderer?> renderers, Mood mood, Bounds shaded, in View view, bool shadows)
    {
        foreach (var list in all) list.Clear();
        (this.mood, this.shaded) = (mood, shaded);
        for (int i = 0; i < renderers.Count; i++)
        {
            if (renderers[i] is not { } renderer || (view.Layers & 1u << renderer.Object.Layer) == 0) continue;
            var room = renderer.Bounds;
            bool seen = view.Sees(room), casts = shadows && renderer.Role is Role.Toy or Role.Wall && room.Touches(shaded);
            if (!seen && !casts) continue;
            if (renderer is ModelRenderer { Model: { } model } copy) Choose(view, copy, model, room, seen, casts);
            else if (renderer is PuppetRenderer puppet) Choose(view, puppet, room, seen, casts);
        }
        foreach (var list in lists) list.Sort();
    }

    /// <summary>Lets go of the meshes of scenes that are gone.</summary>
    public void Forget()
    {
        foreach (var list in all) list.Forget();
    }

    void Choose(in View view, ModelRenderer copy, Model model, Bounds room, bool seen, bool casts)
    {
        float size = view.Size(room);
        var place = copy.Transform.ToWorld;
        if (seen)
        {
            // The ground reaches from the lens to the hills, and toys hide much of it.
            float depth = view.Depth(room.Centre) + (copy.Role == Role.Backdrop ? Behind : 0);
            if (copy.Role == Role.Clear || copy.Opacity < 1)
                Clear.Add(model[quality.LevelOf(size).Level], new(place, copy.Colour, copy.Opacity), -depth);
            else Show(model, place, copy.Colour, quality.LevelOf(size), depth, ShadingOf(room));
        }
        if (casts) (copy.Role == Role.Toy ? Casters : Walls).Add(model[Coarser(quality.LevelOf(size).Level)], new(place, default));
    }

    void Choose(in View view, PuppetRenderer toy, Bounds room, bool seen, bool casts)
    {
        // Its joints are only worked out when it shows.
        toy.Place(parts);
        var puppet = toy.Puppet;
        float size = view.Size(room), depth = view.Depth(room.Centre);
        var level = quality.LevelOf(size);
        if (casts)
        {
            var coarse = Coarser(level.Level);
            foreach (var part in puppet.Parts) Casters.Add(part.Model[coarse], new(parts[(int)part.On], default));
        }
        if (!seen) return;
        var shading = ShadingOf(room);
        for (int i = 0; i < puppet.Parts.Count; i++)
        {
            var part = puppet.Parts[i];
            Show(part.Model, parts[(int)part.On], toy.Colours[i], level, depth, shading);
        }
        var skin = level.Gone < .5f ? level.Level : level.Level + 1;
        foreach (var sticker in puppet.Stickers)
            this[Shading.Print].Add(sticker.Skin[skin], Instance.Of(parts[(int)sticker.On], sticker.Sheet, sticker.Cell), 0, sticker.Sheet);
        if (puppet.Mask is not { } mask) return;
        var sheet = toy.EyesShut ? mask.Shut : mask.Open;
        this[Shading.Print].Add(mask.Skin[skin], Instance.Of(parts[(int)Joint.Head], sheet, toy.FaceCell), 0, sheet);
    }

    void Show(Model model, in Matrix4x4 place, Colour colour, (Level Level, float Gone) level, float depth, Shading shading)
    {
        var (solid, fading) = level.Gone < .5f ? (level.Level, level.Level + 1) : (level.Level + 1, level.Level);
        this[shading].Add(model[solid], new(place, colour), depth);
        if (level.Gone > 0) Fading.Add(model[fading], new(place, colour, 1 - MathF.Abs(1 - 2 * level.Gone)));
    }

    // A shadow's edge is soft: it tells less than the toy.
    static Level Coarser(Level level) => level == Level.Near ? Level.Middle : Level.Far;

    Shading ShadingOf(Bounds room)
    {
        foreach (var lamp in mood.Lamps)
            if (room.Distance(lamp.At) < lamp.Reach) return Shading.Lit;
        return room.Touches(shaded) ? Shading.Plain : Shading.Far;
    }
}
