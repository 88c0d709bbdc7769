namespace Mobbi.WorldAnimals;

/// <summary>Gives each new narrow brick of the sandcastle a random picture.</summary>
public sealed class MaterialChooser2x1 : Component
{
    public Texture[] materials = [];

    protected override void OnStarted() => this.Require<SpriteRenderer>().Texture = GameRandom.Pick(materials);
}
