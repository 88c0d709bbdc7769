namespace Toybox;

/// <summary>Shows a model. Copies of one model are drawn together, whatever their colours.</summary>
public sealed class ModelRenderer : Renderer
{
    Model? model;
    Bounds bounds;
    int seenVersion = -1;

    public Model? Model
    {
        get => model;
        set
        {
            model = value;
            seenVersion = -1;
            model?.Prepare();
        }
    }

    /// <summary>Taken by all parts of the model that are painted in its tint.</summary>
    public Colour Colour { get; set; } = Palette.Milk;

    public float Opacity { get; set; } = 1;

    public override Bounds Bounds
    {
        get
        {
            if (seenVersion == Transform.Version) return bounds;
            var place = Transform.ToWorld;
            seenVersion = Transform.Version;
            return bounds = model is null ? new(place.Translation, place.Translation) : model[DetailLevel.Near].Bounds.Transformed(place);
        }
    }

    internal override float? Intersect(Ray ray) => model?[DetailLevel.Near].Intersect(ray, Transform.ToWorld);

    private protected override void InvalidateBounds() => seenVersion = -1;
}
