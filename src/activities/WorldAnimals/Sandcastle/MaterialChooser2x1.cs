namespace Mobbi.WorldAnimals;

/// <summary>Prints one of its pictures on each new brick.</summary>
public sealed class MaterialChooser2x1 : Component
{
    public Picture[] materials = [];

    protected override void OnStarted() => this.The<SpriteRenderer>().Picture = Chance.Pick(materials);
}
