namespace Toybox;

/// <summary>Renders a model. All renderers of the same model are drawn together by instancing, even if their colours differ.</summary>
public sealed class ModelRenderer : Renderer
{
    Model? model;
    CachedBounds<int> bounds;

    public Model? Model
    {
        get => model;
        set
        {
            model = value;
            bounds.Invalidate();
            model?.BuildInBackground();
        }
    }

    /// <summary>Tint colour of the model, for the parts painted with <see cref="Paint.Tinted"/>.</summary>
    public Colour Colour { get; set; } = Palette.Milk;

    public float Opacity { get; set; } = 1;

    public override Bounds Bounds
    {
        get
        {
            if (!bounds.IsValidFor(Transform.Version)) bounds.Store(Transform.Version, ComputeBounds());
            return bounds.Value;
        }
    }

    internal override float? Intersect(Ray ray) => model?[DetailLevel.Near].Intersect(ray, Transform.LocalToWorld);

    private protected override void InvalidateBounds() => bounds.Invalidate();

    Bounds ComputeBounds()
    {
        var toWorld = Transform.LocalToWorld;
        return model is null ? new(toWorld.Translation, toWorld.Translation) : model[DetailLevel.Near].Bounds.Transformed(toWorld);
    }
}
