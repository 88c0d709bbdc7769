namespace Mobbi.AmusementPark;

/// <summary>Builds the food stand with its cook and dishes.</summary>
sealed class FoodStandBuilder(ParkSubScene scene)
{
    static readonly Vector3 standPosition = new(-4.7f, 0, -1.7f);

    /// <param name="hands">Visitors' hands that can hold a dish.</param>
    public FoodStand Build(IEnumerable<PropHoldPoint> hands)
    {
        const float Scale = 1.25f;
        const float CounterHeight = FairToys.CounterHeight * Scale / 2;
        var toy = scene.Add(FairToys.FoodStand, standPosition, scale: Scale);
        toy.AddTouchArea(new Vector3(6.6f, 2, 1), new(0, 1, -1.1f));
        var server = AddServer();
        scene.Add(FairToys.Shelf, standPosition + new Vector3(-1.25f, 0, .55f), scale: Scale);
        var station = toy.Add<FoodStand>(stand =>
        {
            stand.attendant = server;
            stand.spots =
                [scene.AddAttachPoint<AttachPoint>("Customer", standPosition + new Vector3(.8f, 0, -2.1f), yaw: 0, isSeat: false)];
            stand.approach = scene.AddMarker("Stand approach", new(-3.2f, 0, -5.9f));
            stand.exits = [scene.AddPoint("Stand exit", new(-11, 0, -4.4f))];
            stand.spawnOrderPoint = scene.AddPoint("Kitchen", standPosition + new Vector3(-1.25f, CounterHeight, .35f));
            stand.orderUpPoint = scene.AddPoint("Counter", standPosition + new Vector3(.9f, CounterHeight, -.75f));
        });
        station.orders = AddDishes([.. ParkSubScene.GetHands(server), .. hands]);
        return station;
    }

    FoodServer AddServer()
    {
        const float FloorHeight = .35f;
        var server = scene.AddFigure<FoodServer>(Characters.Cook, standPosition + new Vector3(0, FloorHeight, .1f));
        server.groundLevel = FloorHeight;
        server.Add<MobbiTouchInput>().isDraggable = false;
        return server;
    }

    /// <summary>Adds the prefabs of the dishes on the food stand's menu.</summary>
    /// <param name="hands">Hands that can hold a dish.</param>
    List<BaseProp> AddDishes(List<PropHoldPoint> hands)
    {
        return
        [
            AddDish(Toy.IceCream(), Palette.Blossom, Palette.Milk),
            AddDish(Toy.HotDog(), Palette.Poppy, Palette.Honey),
            AddDish(Toy.Popcorn(), Palette.Honey, Palette.Milk),
            AddDish(Toy.CandyFloss(), Palette.Blossom, Palette.Milk),
            AddDish(Toy.Doughnut(), Palette.Cocoa, Palette.Blossom),
        ];

        BaseProp AddDish(Toy toy, Colour crumbColour, Colour otherCrumbColour)
        {
            var dish = scene.Add(toy, scale: 1.7f);
            var prop = dish.AddProp<Food>(HoldPosition.LeftHand | HoldPosition.RightHand, food =>
            {
                food.color1 = crumbColour;
                food.color2 = otherCrumbColour;
                food.numBitesRequiredToConsume = 3;
            });
            prop.attachPoints = [.. hands];
            prop.draggingPlane = new(0, 0, -4.6f);
            SubScene.MakeTemplate(dish);
            return prop;
        }
    }
}
