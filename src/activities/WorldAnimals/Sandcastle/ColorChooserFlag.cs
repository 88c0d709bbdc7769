namespace Mobbi.WorldAnimals;

/// <summary>Component that sets a random colour for each new flag.</summary>
public sealed class ColorChooserFlag : Component
{
    public Colour[] colors = [];

    protected override void OnStarted() => this.Require<ModelRenderer>().Colour = GameRandom.Pick(colors);
}
