using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Sub-scene of the family's day: a house with solar panels, an electric car, and a large clock with which the player changes the time of
/// day.
/// </summary>
sealed class DayScene : SubScene
{
    /// <summary>Z coordinate of the front of the house.</summary>
    const float FrontZ = 1.9f;

    /// <summary>Z coordinate of the plane in which the player drags the family members.</summary>
    const float LawnZ = .55f;

    /// <summary>Z coordinate of the road on which the car drives.</summary>
    const float RoadZ = -.55f;

    /// <summary>X coordinate of the centre of the house.</summary>
    const float HouseX = -1.5f;

    /// <summary>Position of the front door of the house.</summary>
    static readonly Vector3 door = new(HouseX + DayToys.DoorX / 2, 0, FrontZ);

    /// <summary>X coordinate at which the first family member stands inside the house.</summary>
    const float IndoorX = HouseX - 2.6f;

    const float IndoorZ = FrontZ + 1.6f;

    // Offsets of the seats from the centre of the car.
    static readonly float[] seatOffsets = [-1.62f, -.72f, .18f, 1.08f];

    static readonly (float X, float Z)[] playSpots = [(-3.3f, .8f), (-.75f, .1f), (-1.6f, -.8f), (-3.1f, .1f), (-2.4f, .9f)];

    // Minimum and maximum X coordinate to which the player can drag the family members.
    static readonly Vector2 walkRange = new(-4.6f, 4.8f);

    // Positions at which the three children and the driver rest in the garden, side by side so that all are visible.
    static readonly Vector3[] restPositions = [new(-2.9f, 0, .1f), new(-1.45f, 0, .1f), new(1, 0, -1.75f), new(-2.25f, 0, .9f)];

    SceneController_ADAY home = null!;

    public override float ToyScale => .5f;

    protected override SoundBook Book => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 3.3f, -11.6f), new(0, 2.05f, 0));
        home = AddController<SceneController_ADAY>();
        home.stage = LightingZone;
        LightingZone.Lighting = LightingPresets.Morning;
        AddLand();
        AddPlants();
        AddSky();
        AddHouse();
        AddClock();
        AddTransitionCover();
        AddCar();
        AddPeople();
        AddPets();
    }

    void AddLand()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { BackZ = 14 });
        var road = new FloorPanel(Pattern.Cobbles(new(0xD8CFC4))) { Width = 80, FrontZ = -2.4f, BackZ = .5f, IsSolid = false };
        Add(road, new(0, .02f, 0));
        var gardenPath = new FloorPanel(Pattern.Slabs(new(0xF0DDC0))) { Width = 2.8f, FrontZ = .5f, BackZ = 3.4f, IsSolid = false };
        Add(gardenPath, new(door.X, .03f, 0));
    }

    void AddPlants()
    {
        Add(Toy.AppleTree(), new(4.7f, 0, 3.2f), scale: 1.15f).AddTapResponse(sound: "sfx_leaves_rustle");
        home.flowerSpot = AddMarker("Round the cat", new(-1.2f, 0, -2));
        var flowers = Add(new PotOfFlowers<SpinningFlowers>(Palette.Blossom, Palette.Honey), new(2.5f, 0, -1.95f));
        home.flower = flowers.WithBoxCollider(new(1.6f, 2.6f, 1), new(0, 1.3f, 0)).Transform;
    }

    void AddSky()
    {
        home.sun = Add(Toy.Sun(), new(3.3f, 4.1f, 7), scale: .95f);
        home.sun.AddTapResponse(sound: "sfx_default_harp_gliss_short");
        AddNightSky();
    }

    void AddNightSky()
    {
        const int StarCount = 20;
        const float MoonX = 3.6f;
        home.nightSky = Add("Night sky");
        Add(Toy.Moon(), new(MoonX, 4.2f, 7), scale: .8f, parent: home.nightSky.Transform).AddTapResponse(sound: "sfx_default_star_ping");
        var starModel = Model.Create(static mesh =>
        {
            mesh.SetPaint(new Colour(0xFFF0B0).Unlit());
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .5f), thickness: .16f, edgeRadius: .05f);
        });
        for (int i = 0; i < StarCount; i++)
        {
            float x = -8.6f + 17.2f * Scatter(i, .618f);
            float y = 3.9f + 2.3f * Scatter(i, .755f);
            float size = .55f + .5f * Scatter(i, .37f);
            // Moves stars out from behind the moon.
            if (MathF.Abs(x - MoonX) < 1) x += 2;
            AddNightStar(starModel, new(x, y, 6), size);
        }

        // Returns a value from 0 to 1. Multiples of irrational numbers are distributed evenly.
        static float Scatter(int i, float irrational) => i * irrational % 1;
    }

    void AddNightStar(Model model, Vector3 position, float size)
    {
        var star = Add("Star", position, new(0, 0, 40 * position.X), parent: home.nightSky.Transform);
        star.Transform.Sizing = Sizing.Toy;
        star.Transform.LocalScale = new(size);
        var renderer = star.AddRenderer(model);
        star.AddTouchArea(.9f);
        star.Add<Star_ADAY>(nightStar => nightStar.modelRenderer = renderer);
        star.Add<MobbiTouchInput>().isDraggable = false;
    }

    void AddHouse()
    {
        var house = Add("House", new(HouseX, 0, FrontZ));
        house.Transform.Sizing = Sizing.Toy;
        house.AddPart("Front", DayToys.House);
        house.AddPart("Inside", DayToys.Interior, new(0, 0, 4.4f));
        home.solarPanelChargingVFX = AddBurst(ParticleEffect.Sparkles, new(0, 8, -1), house.Transform, scale: 1.6f);
        home.backLights = [AddHouseLight(house)];
        home.door = AddFrontDoor(house);
        home.wfhParentAfternoonPosition = AddMarker("Desk at the window", new(HouseX - 1.8f, 0, FrontZ + .75f));
        home.windows = [.. DayToys.Windows.Select(window =>
        {
            Vector3 hinge = new(window.X - window.Width / 2, window.SillHeight, -.3f);
            return Add(new Casement(window.Width, window.Height), hinge, parent: house.Transform).Require<PassageDoor>();
        })];
    }

    // Adds the illuminated back wall of the house, which is inactive until the lights are turned on. Only the back wall is illuminated, so
    // that the family members stand out against it at dinner.
    static SceneObject AddHouseLight(SceneObject house)
    {
        var light = house.AddPart("Light", DayToys.Light, new(0, 0, 4.1f));
        light.AddChild("Shine", new(-2, 3.4f, -2.2f)).Add<Glow>(static glow =>
        {
            glow.Radius = 2;
            glow.Range = 12;
        });
        light.IsActive = false;
        return light;
    }

    static PassageDoor AddFrontDoor(SceneObject house)
    {
        const float Width = DayToys.DoorWidth;
        const float Height = DayToys.DoorHeight;
        var doorLeaf = house.AddPart("Front door", DayToys.Door, new(DayToys.DoorX - Width / 2, 0, -.1f));
        doorLeaf.WithBoxCollider(new(Width, Height, .3f), new(Width / 2, Height / 2, 0), isTrigger: true);
        return doorLeaf.Add<PassageDoor>(frontDoor =>
        {
            frontDoor.swingingTransform = doorLeaf.Transform;
            frontDoor.openRotation = new(0, 100, 0);
            frontDoor.openSound = SFX.default_door_open;
            frontDoor.closeSound = SFX.default_door_close;
        });
    }

    void AddClock()
    {
        var clock = Add("Alarm clock", new(-3.75f, 0, -2.35f), new(0, -10, 0));
        clock.Transform.Sizing = Sizing.Toy;
        clock.AddPart("Case", DayToys.Clock);
        clock.WithBoxCollider(new(3.4f, 4, 1.4f), new(0, 2, 0), isTrigger: true);
        home.alarm = clock.Add<AlarmSystem_ADAY>(alarm =>
        {
            alarm.hourHand = AddHand("Hour hand", length: .75f, thickness: .17f, Palette.Night, z: -1.12f);
            alarm.minuteHand = AddHand("Minute hand", length: 1.05f, thickness: .11f, Palette.Ocean, z: -1.18f);
        });
        clock.Add<MobbiTouchInput>().isDraggable = false;

        Transform AddHand(string name, float length, float thickness, Colour colour, float z) =>
            clock.AddPart(name, DayToys.Hand(length, thickness, colour), new(0, DayToys.DialY, z)).Transform;
    }

    /// <summary>Adds the clock that is shown in front of a cloud while the time of day changes.</summary>
    void AddTransitionCover()
    {
        // The clock is on its own canvas, which is drawn above everything else, including the cloud.
        var screen = Add<UiRoot>(name: "Time");
        screen.ReferenceSize = new(1280, 720);
        var face = screen.Rect.AddChild("Clock face", new(420));
        face.Add<UiImage>(static image =>
        {
            var clock = new Toy { Name = "Clock", Model = DayToys.Clock };
            image.Texture = new Portrait(clock) { Width = 420, Yaw = 0, Pitch = 0 }.CreateTexture();
            image.ReceivesTouches = false;
        });
        home.transitionHands =
        [
            AddHand(length: 74, thickness: 18, Palette.Night),
            AddHand(length: 104, thickness: 11, Palette.Ocean),
        ];
        home.transitionClock = MakeTemplate(face.Object);

        Transform AddHand(float length, float thickness, Colour colour)
        {
            var hand = face.AddChild("Hand", new(thickness, length), new(0, -30));
            hand.Pivot = new(.5f, .08f);
            hand.Add<UiImage>(image =>
            {
                image.Colour = colour;
                image.ReceivesTouches = false;
            });
            return hand.Transform;
        }
    }

    void AddCar()
    {
        Vector3 parkingPosition = new(2.9f, 0, RoadZ);
        Add("Charger", new(5.5f, 0, .75f)).AddRenderer(DayToys.Charger).Transform.Sizing = Sizing.Toy;
        var car = Add("Car", parkingPosition);
        car.Transform.Sizing = Sizing.Toy;
        car.AddPart("Body", DayToys.Car);
        car.WithBoxCollider(new(9.4f, 2, 2.9f), new(0, 1.1f, 0), isTrigger: true);
        home.car = car.Add<CarPathFollower_ADAY>(follower =>
        {
            follower.carInitialPosition = AddMarker("At the charger", parkingPosition);
            follower.wheelRadius = DayToys.WheelRadius * ToyScale;
            follower.wheels = [AddWheel(-3.1f, -1.5f), AddWheel(-3.1f, 1.5f), AddWheel(3.1f, -1.5f), AddWheel(3.1f, 1.5f)];
            follower.seats = [.. DayToys.CarSeatPositions.Select(AddCarSeat)];
        });
        car.Add<MobbiTouchInput>().isDraggable = false;
        var mugModel = Add(Toy.Mug(Palette.Poppy), scale: 1.3f).DisableColliders();
        home.coffeeMug = mugModel.Add<BaseProp>(static mug => mug.returnToOrigin = false);
        home.carMugAttachPoint =
            AddSeat<AttachPoint>("Place of the mug", new(4.05f, 1.95f, -.6f), triggersSit: false, parent: car.Transform);
        home.car.carChargingVFX = AddBurst(ParticleEffect.Sparkles, new(3.6f, 2.2f, 0), car.Transform, scale: .8f);

        Transform AddWheel(float x, float z) => car.AddPart("Wheel", DayToys.Wheel, new(x, DayToys.WheelRadius, z)).Transform;

        AttachPoint AddCarSeat(float x)
        {
            var seat = AddSeat<AttachPoint>("Seat", new(x, 1.32f, 0), yaw: 130, parent: car.Transform);
            seat.snapDistance = .12f;
            return seat;
        }
    }

    void AddPeople()
    {
        home.kids =
        [
            AddMember(Family.Daughter, index: 0, seat: 0, waitingX: -1.6f, getOffX: .45f),
            AddMember(Family.Son, index: 1, seat: 1, waitingX: -1.2f, getOffX: .1f),
            AddMember(Family.Toddler, index: 2, seat: 2, waitingX: -.8f, getOffX: -.25f),
        ];
        home.parents =
        [
            AddMember(Family.Mom, index: 3, seat: 3, waitingX: -.4f, getOffX: .6f),
            AddMember(Family.Dad, index: 4, seat: 3, waitingX: -.4f, getOffX: .6f),
        ];
    }

    /// <summary>Adds a family member, who is initially inside the house.</summary>
    /// <param name="index">Index of the place in the row of family members in the house.</param>
    /// <param name="seat">Index of the seat in the car. Both parents use the driver's seat.</param>
    /// <param name="waitingX">X position in front of the house, relative to the door.</param>
    /// <param name="getOffX">X position at which the family member arrives when getting out of the car.</param>
    Tottle_ADAY AddMember(Appearance appearance, int index, int seat, float waitingX, float getOffX)
    {
        var member = AddFigure<Tottle_ADAY>(appearance, new(IndoorX + .5f * index, 0, IndoorZ), configure: tottle =>
        {
            tottle.zDraggingPlane = LawnZ;
            tottle.xBoundry = walkRange;
            SetUpHome(tottle, appearance, index, waitingX);
            SetUpCar(tottle, seat, getOffX);
            tottle.playPath = [.. Enumerable.Range(index, 5).Select(i => AddPlaySpot(i % 5))];
            tottle.restingPoint = AddMarker("Where one gets one's breath back", restPositions[seat]);
        });
        member.Object.MakeCollidersTriggers();
        member.AddAttachPoint(member.carSittingPosition);
        return member;
    }

    void SetUpHome(Tottle_ADAY tottle, Appearance appearance, int index, float waitingX)
    {
        Vector3 hidingPosition = new(IndoorX + .45f * index, 0, IndoorZ);
        tottle.door = home.door;
        tottle.hidingPoint = AddSeat<AttachPoint>($"Place of {appearance.Name} in the house", hidingPosition, triggersSit: false);
        tottle.houseEntrance = AddMarker("Inside the door", door + new Vector3(0, 0, .7f));
        tottle.figHouseStartPosition = AddMarker("Before the door", door + new Vector3(waitingX, 0, -.95f));
    }

    void SetUpCar(Tottle_ADAY tottle, int seat, float getOffX)
    {
        float besideSeatX = home.car.carInitialPosition.Position.X + seatOffsets[seat] - .2f;
        tottle.carSittingPosition = home.car.seats[seat];
        tottle.reachPoint = AddMarker("Beside the car", new(besideSeatX, 0, RoadZ - 1));
        tottle.reachPointBehind = AddMarker("Behind the car", new(besideSeatX, 0, LawnZ));
        tottle.carGetOffPoint = AddMarker("Where one gets down", new(getOffX, 0, LawnZ));
    }

    /// <summary>Adds one of the five positions in the garden between which the children and pets run.</summary>
    Transform AddPlaySpot(int index)
    {
        var (x, z) = playSpots[index];
        return AddMarker("Place to run to", new(x, 0, z));
    }

    void AddPets()
    {
        var pets = Add<Pets_ADAY>();
        home.pets = pets;
        pets.alarm = home.alarm;
        pets.dog = AddPet("dog", "Dog", new(-1.95f, 0, -1.2f), yaw: 200, index: 0);
        pets.cat = AddPet("cat", "Cat", new(-.1f, 0, -1.3f), yaw: 165, index: 1);
        pets.catNightPath =
        [
            AddMarker("Cat's way", new(1.6f, 0, -1.7f)),
            AddMarker("Cat's way", new(-2, 0, .6f)),
            AddMarker("Cat's way", new(.4f, 0, .4f)),
        ];
        pets.dogPBPoints =
        [
            AddMarker("Before the door", door + new Vector3(0, 0, -.5f)),
            AddMarker("Beside the clock", new(-2.3f, 0, -2)),
            AddMarker("By the car", new(.3f, 0, -1.1f)),
            AddMarker("On the lawn", new(-3.2f, 0, .9f)),
        ];
        pets.dogMagic = AddBurst(ParticleEffect.Stars, default, home.Transform, seconds: .5f);

        Animal_ADAY AddPet(string species, string name, Vector3 position, float yaw, int index)
        {
            var pet = Add(Toy.AnimalFigure(species), position, yaw, scale: 1.15f, name: name).AddFigure<Animal_ADAY>(animal =>
            {
                animal.door = home.door;
                animal.xBoundry = walkRange;
                // The pets can be dragged in a plane between the car and the flowers.
                animal.zDraggingPlane = -1.4f;
                animal.initialPosition = AddMarker($"Place of the {species}", position, yaw);
                Vector3 basketPosition = new(HouseX + .2f + .5f * index, 0, FrontZ + 1.7f);
                animal.hidingPoint = AddSeat<AttachPoint>($"Basket of the {species}", basketPosition, triggersSit: false);
                animal.houseEntrance = AddMarker("Inside the door", door + new Vector3(0, 0, .7f));
                animal.figHouseStartPosition = AddMarker("Before the door", door + new Vector3(0, 0, -.95f));
                animal.runPath = [AddPlaySpot(0), AddPlaySpot(1), AddPlaySpot(2), AddPlaySpot(4)];
            });
            pet.Object.MakeCollidersTriggers();
            pet.sleepingVFX = AddBurst(Snoring.SleepLetters, new(0, 1.8f, 0), pet.Transform, scale: .5f);
            return pet;
        }
    }
}
