namespace Mobbi;

/// <summary>The look of moulded plastic: its colour, and what is printed on it.</summary>
public class KiroPlasticMaterial : Component
{
    public Tint color = Tint.White;

    public Picture? decal;

    public Tint Color
    {
        get => color;
        set
        {
            color = value;
            Show();
        }
    }

    public Picture? Decal
    {
        get => decal;
        set
        {
            decal = value;
            Show();
        }
    }

    protected override void OnCreated() => Show();

    void Show()
    {
        if (this.Get<Renderer>() is not { } renderer) return;
        renderer.Values.Set(Surface.Colour, color);
        renderer.Values.Set(Surface.Decal, decal);
    }
}
