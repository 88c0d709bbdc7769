namespace Mobbi.SpringToLife;

/// <summary>Adds the pond in front of the giant flowers. It is frozen until spring.</summary>
static class FrozenPond
{
    const float Width = 11;
    const float Depth = 4.4f;

    /// <summary>Y coordinate of the water surface.</summary>
    const float WaterHeight = .2f;

    /// <summary>Adds the pond with its ice, and splashes for taps on the water.</summary>
    public static void AddFrozenPond(this SubScene scene, SceneController_SPUP garden)
    {
        var lake = scene.Add(Toy.Pond(Width, Depth), new(-.6f, .09f, -.55f));
        var ice = lake.AddPart("Ice", PondIce.CreateIce(Width, Depth), new(0, .24f, 0)).Require<ModelRenderer>();
        var frost = lake.AddPart("Frost", PondIce.CreateFrost(Width, Depth), new(0, .34f, 0)).Require<ModelRenderer>();
        ice.Opacity = .93f;
        garden.ice = [ice, frost];
        garden.splashController = lake.Add<SplashController_SPUP>(controller =>
        {
            controller.splashes = scene.Add(SplashPrefabs.Splashes).Require<SplashController>();
            controller.splashes.SplashesPoolSize = 8;
            controller.waterLevel = WaterHeight;
        });
    }
}
