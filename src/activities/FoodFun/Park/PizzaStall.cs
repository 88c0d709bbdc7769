namespace Mobbi.FoodFun;

/// <summary>Creates the pizza stall with its oven and chef.</summary>
static class PizzaStall
{
    /// <summary>Scale of the stall.</summary>
    const float Size = 1.15f;

    /// <summary>Adds the stall with its oven, shelf and customer places.</summary>
    public static ParkPizzaStand AddTo(ParkScene scene, Vector3 position)
    {
        var stall = scene.Add(PizzaStallModels.Stall, position, scale: Size);
        stall.AddTapResponse(sound: "counter_bell_ding", movement: "Pulse");
        AddToShelf(Toy.Tomato(), x: -2.1f);
        AddToShelf(Toy.Cheese(), x: -1.55f);
        AddToShelf(Toy.Jar(Palette.Leaf), x: 1.55f);
        AddToShelf(Toy.Jar(), x: 2.15f);
        scene.Add(PizzaStallModels.Oven, position + new Vector3(-1.85f, 0, 1.7f), yaw: 8, scale: .85f).AddTapResponse(sound: "fire_puff");

        var stand = scene.Add<ParkPizzaStand>(position, name: "Stall");
        stand.ItemRef = stand.Object.AddChild("Counter", new(0, .86f * Size, .12f), new(-16, 0, 0)).Transform;
        stand.occupyPegs =
        [
            scene.AddPeg(position + new Vector3(-1.6f, 0, -.7f), yaw: 115),
            scene.AddPeg(position + new Vector3(1.5f, 0, -.7f), yaw: 245),
        ];
        stand.waitPegs = [scene.AddPeg(position + new Vector3(2.85f, 0, -1.8f), yaw: 250)];
        return stand;

        void AddToShelf(Toy toy, float x) => scene.AddVisual(stall, toy, new(x, PizzaStallModels.ShelfTop, 3.2f));
    }

    /// <summary>Adds the chef behind the counter.</summary>
    /// <param name="stall">Position of the stall.</param>
    public static PizzaGuy AddChef(ParkScene scene, Vector3 stall)
    {
        const float FloorLevel = .46f;
        var appearance = Characters.Cook.DressedAs(Characters.PizzaBaker) with { Hat = Characters.Cook.Hat, HatColour = Palette.Milk };
        var chef = scene.AddPerson<PizzaGuy>(appearance, stall + new Vector3(0, FloorLevel, 1.2f), yaw: 180);
        chef.Object.Name = "Chef";
        chef.Transform.LocalScale = new(1.4f);
        chef.floorLevel = FloorLevel;
        chef.lookForward = scene.AddMarker("Chef look-at target", stall.Add(z: -4));
        return chef;
    }
}
