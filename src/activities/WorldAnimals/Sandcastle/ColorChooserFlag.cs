namespace Mobbi.WorldAnimals;

/// <summary>Gives each new flag one of its colours.</summary>
public sealed class ColorChooserFlag : Component
{
    public Colour[] colors = [];

    protected override void OnStarted() => this.Require<ModelRenderer>().Colour = Chance.Pick(colors);
}
