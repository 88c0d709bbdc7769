namespace Mobbi.WorldAnimals;

/// <summary>Flower that the fisherman can catch. It looks different each time.</summary>
public sealed class FlowerCatch : Catch
{
    /// <summary>Possible 3D models of the flower. A random one is chosen for each bite.</summary>
    public Model[] models = [];

    internal override void HandleBite() =>
        this.RequireInChildren<ModelRenderer>(includeInactive: true).Model = GameRandom.Pick(models);
}
