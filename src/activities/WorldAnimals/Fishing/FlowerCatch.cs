namespace Mobbi.WorldAnimals;

/// <summary>Component for a flower that the fisherman can catch. It looks different each time.</summary>
public sealed class FlowerCatch : Catch
{
    /// <summary>3D models of the flower. Each bite selects a random one.</summary>
    public Model[] models = [];

    internal override void HandleBite() =>
        this.RequireInChildren<ModelRenderer>(includeInactive: true).Model = GameRandom.Pick(models);
}
