namespace Mobbi.HomeDecorating;

/// <summary>Extension method for adding the kitchen counter with its drawers and basin.</summary>
static class CounterSetup
{
    const float DrawerWidth = 2.5f;

    /// <summary>Adds the counter with its oven, two drawers and basin.</summary>
    public static void AddCounter(this KitchenScene scene)
    {
        const float Depth = KitchenToys.BackZ - KitchenToys.FrontZ;
        const float CentreZ = (KitchenToys.BackZ + KitchenToys.FrontZ) / 2;
        scene.Add("Counter").AddRenderer(KitchenToys.Counter);
        scene.Add("Countertop").WithBoxCollider(new(26, .5f, Depth), new(0, -.25f, CentreZ));
        var oven = DrawerModels.Create(DrawerWidth, Palette.Milk, DrawerModels.DrawOvenWindow, Buns.DrawRow);
        AddDrawer(scene, "Oven", x: -3.9f, oven, SFX.hd_drawer_vegetable, Buns.Flying);
        var starDrawer =
            DrawerModels.Create(DrawerWidth, Palette.Lagoon.Mix(Palette.Milk, .3f), DrawerModels.DrawStar, DrawerModels.DrawStars);
        AddDrawer(scene, "Star drawer", x: -.2f, starDrawer, SFX.hd_drawer_stars, ParticleEffect.Stars);
        var vegetableDrawer = DrawerModels.Create(DrawerWidth, Palette.Milk.Mix(KitchenToys.Lemon, .4f), DrawerModels.DrawCarrot,
            DrawerModels.DrawVegetables);
        AddDrawer(scene, "Vegetable drawer", x: 3.5f, vegetableDrawer, SFX.hd_vegetables_particles, [.. BurstEffects.Vegetables]);
        AddBasin(scene);
    }

    static void AddBasin(KitchenScene scene)
    {
        var basin = scene.Add("Basin", new(4.55f, 0, -.1f));
        basin.AddRenderer(BasinModel.Basin);
        basin.AddTouchArea(new Vector3(1.7f, 1.6f, 1.9f), new(0, .75f, .3f));
        basin.AddTappableEffect<TappableEffect>(SFX.hd_drawer_waterjet, new(0, .5f, 0), ParticleEffect.Fountain, ParticleEffect.Splash);
    }

    static void AddDrawer(KitchenScene scene, string name, float x, Model model, string sound,
        params IReadOnlyList<ParticleEffect> effects)
    {
        var place = scene.Add(name, new(x, -1.14f, KitchenToys.FrontZ));
        var drawer = place.AddPart("Drawer", model).Transform;
        place.AddTouchArea(new Vector3(DrawerWidth, .9f, .5f), new(0, .43f, -.1f));
        var tappable = place.AddTappableEffect<TappableEffect>(sound, new(0, .7f, -.5f), effects);
        tappable.drawer = drawer;
        tappable.maxOpenZ = -.95f;
    }
}
