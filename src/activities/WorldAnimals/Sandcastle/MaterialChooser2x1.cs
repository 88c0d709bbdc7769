namespace Mobbi.WorldAnimals;

/// <summary>Prints one of its pictures on each new brick.</summary>
public sealed class MaterialChooser2x1 : Component
{
    public Texture[] materials = [];

    protected override void OnStarted() => this.Require<SpriteRenderer>().Texture = Chance.Pick(materials);
}
