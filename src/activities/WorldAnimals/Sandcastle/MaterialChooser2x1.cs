namespace Mobbi.WorldAnimals;

/// <summary>Component that sets a random picture for each new brick.</summary>
public sealed class MaterialChooser2x1 : Component
{
    public Texture[] materials = [];

    protected override void OnStarted() => this.Require<SpriteRenderer>().Texture = GameRandom.Pick(materials);
}
