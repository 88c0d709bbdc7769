namespace Mobbi.WorldAnimals;

/// <summary>Gives each new flag of the sandcastle a random colour.</summary>
public sealed class ColorChooserFlag : Component
{
    public Colour[] colors = [];

    protected override void OnStarted() => this.Require<ModelRenderer>().Colour = GameRandom.Pick(colors);
}
