using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that add the objects that the player can give to family members at the campfire.</summary>
static class CampfireProps
{
    /// <summary>Adds the inactive prefab of the fish for cooking over the campfire.</summary>
    public static AC_Fish AddFishTemplate(this Scene scene)
    {
        var toy = scene.Add(CookedFish.Toy);
        toy.IsActive = false;
        var food = toy.Add<AC_Food>();
        food.isEdible = true;
        food.skinColor = CookedFish.Colour;
        food.pulpColor = Palette.Milk;
        var grip = toy.AddChild("Grip", new(0, .1f, .1f), new(0, 180, 0)).Transform;
        var fish = AddPropComponent<AC_Fish>(toy, grip);
        fish.anim = toy.Require<Animator>();
        fish.steam = scene.AddSteam(toy);
        return fish;
    }

    /// <summary>Adds the guitar, leaning against a rucksack.</summary>
    public static AC_Guitar AddGuitarWithRucksack(this Scene scene)
    {
        var (toy, grip) = scene.AddGuitar(new(1.35f, 0, -.35f));
        toy.Transform.LocalEulerAngles = new(14, 0, -10);
        scene.Add(Toy.Rucksack(Palette.Ocean, Palette.Sky), new(1.55f, 0, .1f), yaw: 15).AddTapResponse(sound: "sfx_cloth");
        return AddPropComponent<AC_Guitar>(toy, grip);
    }

    static Steam AddSteam(this Scene scene, SceneObject fish)
    {
        var steam = scene.Add(SteamAndSuds.CreateSteam(CookedFish.Toy.Model!), parent: fish.Transform).Require<Steam>();
        steam.rate = 2;
        steam.poolSize = 4;
        steam.worldSpace = false;
        steam.steamParticlePrefab.Transform.LocalScale = new(.4f);
        return steam;
    }

    static T AddPropComponent<T>(SceneObject toy, Transform grip) where T : AC_MobbiProp, new()
    {
        var prop = toy.Add<T>();
        prop.holdInHandsRef = grip;
        var item = toy.Add<DraggableItem>();
        item.snappableItem = prop;
        item.draggingPlane = new(0, 0, CampfireScene.FrontZ);
        return prop;
    }
}
