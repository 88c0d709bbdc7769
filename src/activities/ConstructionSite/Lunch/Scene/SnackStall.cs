namespace Mobbi.ConstructionSite;

/// <summary>Builds the snack stall: the hut with its counter, the cook, the sauce bottle, and the meals on offer.</summary>
static class SnackStall
{
    const float CounterHeight = SnackStallModel.CounterHeight;

    /// <summary>Adds the snack stall, with its queue to the right of the counter.</summary>
    public static FoodStall AddSnackStall(this SubScene scene, Vector3 position)
    {
        var stall = scene.Add<FoodStall>(position);
        scene.AddHut(stall);
        stall.servingPoint = scene.AddMarker("Serving point", position + new Vector3(1.2f, 0, -1), yaw: 140);
        stall.socialDistance = .85f;
        stall.foodServeParent = Plate.AddTo(stall.Object, new(.2f, CounterHeight + .03f, .25f));
        stall.chef = scene.AddChef(position + new Vector3(-.52f, .5f, 1));
        stall.sauce = scene.AddSauceBottle(position + new Vector3(-1.22f, CounterHeight + .38f, .2f));
        stall.foodPrefabs =
        [
            scene.AddMeal(Toy.Burger, skin: Palette.Carrot, pulp: Palette.Cocoa),
            scene.AddMeal(Toy.HotDog, skin: Palette.Straw, pulp: Palette.Poppy),
            scene.AddMeal(Toy.Sandwich, skin: Palette.Straw, pulp: Palette.Lime),
            scene.AddMeal(static bites => Toy.WatermelonSlice(bites), skin: Palette.Leaf, pulp: Palette.Poppy),
        ];
        return stall;
    }

    static void AddHut(this SubScene scene, FoodStall stall)
    {
        const float ShelfHeight = 1.81f;
        var hut = stall.Object.AddPart("Hut", SnackStallModel.Hut).WithBoxCollider(new(3.6f, .5f, 1.8f), new(0, 3, .85f));
        hut.AddTapResponse(sound: "cloth_movement", movement: "Shake");
        var obstacle = stall.Add<Obstacle>();
        obstacle.Size = new(3.4f, 1.8f);
        obstacle.Centre = new(0, 0, .85f);
        scene.Add(Toy.HotDog(), new(0, 3.2f, .7f), scale: 3.2f, parent: stall.Transform).AddTapResponse(sound: "boing");
        scene.Add(Toy.Mug(Palette.Honey), new(.75f, ShelfHeight, 1.5f), parent: stall.Transform);
        scene.Add(Toy.Jar(Palette.Lime), new(1.2f, ShelfHeight, 1.5f), parent: stall.Transform);
    }

    static Chef AddChef(this SubScene scene, Vector3 position)
    {
        var chef = scene.AddRoundPerson<Chef>(Characters.Cook, position, yaw: 180, animatorController: LunchAnimators.Chef);
        chef.floorLevel = .5f;
        chef.itemHoldParent = chef.Object.Require(HoldSockets.BothHands).Transform;
        return chef;
    }
}
