namespace Mobbi.CreativeBuilding;

/// <summary>Creates the highlighters that mark the target positions of bricks, one for each brick shape.</summary>
sealed class BrickHighlighters(Scene scene)
{
    /// <summary>Highlighters by brick shape. <see cref="FreeBuildKiroBrick.highlightChoice"/> is the index of an entry.</summary>
    readonly OrderedDictionary<BrickShape, SceneObject> highlighters = [];

    public SceneObject[] ToArray() => [.. highlighters.Values];

    /// <summary>Returns the index of the highlighter for a brick shape. Creates the highlighter if necessary.</summary>
    public int GetIndex(BrickShape shape)
    {
        int existingIndex = highlighters.IndexOf(shape);
        return existingIndex >= 0 ? existingIndex : Add(shape);
    }

    int Add(BrickShape shape)
    {
        var highlighter = scene.Add("Highlighter");
        highlighters[shape] = highlighter;
        highlighter.IsActive = false;
        var renderer = highlighter.AddChild("Look").Add<ModelRenderer>();
        renderer.Model = shape.Model;
        renderer.Colour = Palette.Milk;
        renderer.Opacity = .55f;
        renderer.Role = RenderRole.Transparent;
        renderer.Add<Animator>().Controller = ObjectControllers.GetLoopController(ObjectClips.Pulsing);
        var sparkles = scene.Add(ParticleEffect.Sparkles, new(0, shape.Size.Y / 2, -1), parent: highlighter.Transform)
            .Require<ParticleSystem>();
        sparkles.Shape = EmissionShape.Box(shape.Size with { Z = .2f });
        sparkles.Rate = 9;
        return highlighters.Count - 1;
    }
}
