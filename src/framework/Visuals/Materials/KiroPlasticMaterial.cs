namespace Mobbi;

/// <summary>The look of moulded plastic.</summary>
public class KiroPlasticMaterial : Component
{
    Tint color = Tint.White;

    public Tint Color
    {
        get => color;
        set
        {
            color = value;
            if (this.Get<ModelRenderer>() is { } model) model.Colour = (Colour)value;
        }
    }
}
