using Toybox.Toys.Sounds;

namespace Mobbi.FoodFun;

/// <summary>Café sub-scene: a cobbled square at dusk with an open kitchen, a table under fairy lights, and passers-by.</summary>
sealed class CafeScene : FoodFunSubScene
{
    /// <summary>Z position of the drag plane for characters and food.</summary>
    const float FrontZ = -1.3f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(-.1f, 4.2f, -10.1f), new(-.1f, 1.5f, 2));
        var cafe = AddController<CornerCafeActivityController>();
        cafe.audioAsset = AddSounds();
        cafe.itemDragPlaneRef = AddMarker("Food plane", new(0, 0, FrontZ));

        CafeSquare.AddTo(this);
        AddWalkArea();
        AddPedestrianPaths(cafe);
        cafe.behindTheCafe = CafeBuilding.AddTo(this, new(-1.75f, 0, 2.7f));
        cafe.MixerStation = CafeMixer.AddTo(this, new(-3.9f, 0, 1.6f));
        cafe.OvenStation = CafeOven.AddTo(this, new(-1.7f, 0, 1.9f));
        cafe.MixerStation.audioSourceAsset = cafe.audioAsset;
        cafe.OvenStation.audioSourceAsset = cafe.audioAsset;
        CafeFurniture.AddCounter(this, cafe, new(.6f, 0, .2f));
        CafeFurniture.AddTable(this, cafe, new(3.3f, 0, -.55f));
        cafe.Grandma = CafePeople.AddBaker(this);
        cafe.Grandchild = CafePeople.AddWaiter(this);
        CafePeople.AddCustomers(this, cafe);
        AddCar(cafe);

        var food = new CafeFood(this);
        cafe.OvenFoodItemPrefabs = food.AddOvenFood();
        cafe.readyFoodItemPrefabs = food.AddReadyFood();
        cafe.drinkItemPrefabs = food.AddDrinks();
        cafe.MixerStation.potPrefab = food.AddPot();
    }

    SoundBank AddSounds() => AddSoundscape("ambience_evening")
        .Map("mixer_off", sound: "switch_off")
        .Map("mixer_on", sound: "switch_on")
        .Map("oven_open", sound: "door_open")
        .Map("oven_close", sound: "door_close")
        .WithIds<CornerCafeActivityController.AudioId>();

    void AddWalkArea()
    {
        var ground = Add<WalkArea>();
        ground.Outline = [new(-13, -2.6f), new(13, -2.6f), new(13, 5.4f), new(-13, 5.4f)];
        ground.Margin = .25f;
        ground.CellSize = .15f;
    }

    void AddPedestrianPaths(CornerCafeActivityController cafe)
    {
        cafe.EncourageCustomersFloorMarks = [AddMarker("Inviting", new(-4.1f, 0, -1.1f)), AddMarker("Inviting", new(2.2f, 0, -1.2f))];
        Vector3[] front = [new(10.5f, 0, -1.5f), new(4, 0, -2.2f), new(-4, 0, -1.8f), new(-10.5f, 0, -1.5f)];
        Vector3[] back = [new(12.5f, 0, 3.6f), new(3, 0, 4.5f), new(-6, 0, 4.6f), new(-12.5f, 0, 4.4f)];
        // The paths avoid the space between the counter and the table, where the waiter stands.
        cafe.PedestrianPaths = [front, [.. front.Reverse()], back, [.. back.Reverse()]];
    }

    void AddCar(CornerCafeActivityController cafe)
    {
        cafe.squareRadius = 30;
        cafe.squareCenter = AddMarker("Car circuit centre", new(2, 0, 36.6f));
        var car = Add<SportsCar>(name: "Sports car");
        cafe.SportsCar = car;
        car.Transform.Sizing = Sizing.Toy;
        car.Speed = 3;
        car.aSource = car.Object.Add<SoundSource>();
        car.beepClips = [Sound.GetClip("car_horn_01"), Sound.GetClip("car_horn_02")];
        car.bodies = [AddCarBody(Palette.Poppy), AddCarBody(Palette.Honey), AddCarBody(Palette.Lime)];
        foreach (var body in car.bodies) body.IsActive = false;
        car.SnapPeg = car.Object.AddChild("Driver's seat", new(0, .85f, -.35f)).Add<BaseSnapPeg>();
        car.SnapPeg.IsSitPegForHuman = true;
        car.SnapPeg.IsMountPegForHuman = true;

        SceneObject AddCarBody(Colour colour) => Add(Toy.RacingCar(colour, Palette.Milk), parent: car.Transform);
    }

    /// <summary>Adds an obstacle for characters to walk around.</summary>
    public Obstacle AddObstacle(Vector3 position, Vector2 size) =>
        Add("Obstacle", position).Add<Obstacle>(obstacle => obstacle.Size = size);

    /// <summary>Adds a character who can navigate around the obstacles on the square.</summary>
    public T AddWalkingPerson<T>(Appearance appearance, Vector3 position, float yaw) where T : CafeHuman, new()
    {
        const float Scale = 1.27f;
        var person = AddPerson<T>(appearance, position, yaw);
        person.Transform.LocalScale = new(Scale);
        person.dragZPos = FrontZ;
        person.happyClips = [GetSpokenWord(appearance, "yay"), GetSpokenWord(appearance, "giggle")];
        var walker = person.Object.Add<Walker>();
        walker.Radius = .36f;
        walker.Speed = person.walkMaxSpeed;
        walker.StoppingDistance = .05f;
        return person;
    }
}
