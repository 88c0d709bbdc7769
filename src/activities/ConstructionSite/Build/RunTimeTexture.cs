namespace Mobbi.ConstructionSite;

/// <summary>Applies a texture to the object's model as a decal.</summary>
public sealed class RunTimeTexture : Component
{
    public Texture blockTexture = null!;

    protected override void OnCreated() => this.Require<Renderer>().Material.Properties.Set(Surface.Decal, blockTexture);
}
