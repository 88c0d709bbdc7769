namespace Toybox;

/// <summary>Renders a model. All renderers of the same model are drawn together, even if their colours differ.</summary>
public sealed class ModelRenderer : Renderer
{
    Model? model;
    Bounds bounds;
    int boundsVersion = -1;

    public Model? Model
    {
        get => model;
        set
        {
            model = value;
            boundsVersion = -1;
            model?.BuildInBackground();
        }
    }

    /// <summary>Colour of the parts that are painted with <see cref="Paint.Tinted"/>.</summary>
    public Colour Colour { get; set; } = Palette.Milk;

    public float Opacity { get; set; } = 1;

    public override Bounds Bounds
    {
        get
        {
            if (boundsVersion == Transform.Version) return bounds;
            var toWorld = Transform.LocalToWorld;
            boundsVersion = Transform.Version;
            bounds = model is null ? new(toWorld.Translation, toWorld.Translation) : model[DetailLevel.Near].Bounds.Transformed(toWorld);
            return bounds;
        }
    }

    internal override float? Intersect(Ray ray) => model?[DetailLevel.Near].Intersect(ray, Transform.LocalToWorld);

    private protected override void InvalidateBounds() => boundsVersion = -1;
}
