using Toybox.Toys.People;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Builds the station beside the road with its four stops: a snack bar, a viewpoint with a dinosaur, a pond with a canoe, and an ice cream
/// stand.
/// </summary>
sealed class TripStops(Scene scene, ParallaxingElement tile, RoadSplatter splatter)
{
    /// <summary>Z coordinate of the kerb between the road and the pavement.</summary>
    const float KerbZ = 2.3f;

    // X coordinate of the pond's centre.
    const float PondX = 2.2f;
    const float PondZ = 4.25f;
    const float PondHalfWidth = 2.9f;
    const float PondHalfDepth = 1.65f;

    static readonly Vector3 standPosition = new(2.2f, 0, 4.6f);

    SceneObject root = null!;

    /// <summary>All photographers at the stops.</summary>
    public List<RoadPhotographer> Photographers { get; } = [];

    /// <summary>Cameras that take the photos, in the order of the photographers.</summary>
    public List<Camera> PhotoCameras { get; } = [];

    /// <summary>Adds the station with its four stops to the road tile, and returns it.</summary>
    public RoadStation Build()
    {
        root = tile.Object.AddChild("Station");
        root.AddModel("Pavement", BackdropParts.CreateModel(DrawPavement));
        var station = root.Add<RoadStation>();
        station.replacementTerrain = tile.Object.Require("Verge");
        station.parkingSpot = AddMarker(root, "Parking place", new(-3.55f, 0, 1.75f), yaw: 0);
        station.pullOutSpot1 = AddMarker(root, "Onto the road", new(-2.6f, 0, 1.4f), yaw: 0);
        station.startSpotDriver = AddMarker(root, "Way out", new(-.95f, 0, 2.5f));
        station.startSpotPassenger = AddMarker(root, "Other way out", new(.2f, 0, 2f));
        station.roadStops = [AddSnackBar(), AddViewpoint(), AddPond(), AddIceCreamStand()];
        return station;
    }

    static void DrawPavement(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xD9CFC4);
        using (mesh.PushTransform(0, -.02f, KerbZ + 2.2f)) mesh.AddStandingBox(new(13.6f, .07f, 4.5f), edgeRadius: .03f);
        // Kerb.
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, -.02f, KerbZ)) mesh.AddStandingBox(new(13.6f, .1f, .14f), edgeRadius: .04f);
    }

    RoadStop AddSnackBar()
    {
        var stop = AddStop("Snack bar");
        var stand = AddStand(stop, Palette.Poppy, Characters.Cook,
            AddFood(Toy.Burger(), Palette.Straw, Palette.Leaf),
            AddFood(Toy.Pizza(), Palette.Honey, Palette.Poppy),
            AddFood(Toy.Banana(), Palette.Honey, Palette.Milk));
        stop.loo = AddLoo(stop);
        stand.loo = stop.loo;
        stand.horse = AddHorse(stop, new(5.1f, 0, 2.7f));
        return stop;
    }

    RoadStop AddViewpoint()
    {
        var stop = AddStop("Viewpoint");
        var dinosaur = scene.Add(Toy.Animal("triceratops"), new(2.2f, 0, 5.6f), yaw: 215, scale: 2.1f, stop.Transform);
        dinosaur.AddTapResponse(VO.or_bear_growl_01);
        stop.photographer = AddPhotographer(stop);
        AddPhotoCamera(stop);
        stop.loo = AddLoo(stop);
        return stop;
    }

    /// <summary>Adds a photographer to a stop, and two plinths on which travellers pose.</summary>
    RoadPhotographer AddPhotographer(RoadStop stop)
    {
        var person = scene.Add(Toy.Person(Characters.Photographer), new(4.6f, 0, 2.3f), yaw: 235, parent: stop.Transform);
        var photographer = person.AddFigure<RoadPhotographer>();
        photographer.seats = [AddPlinth(1.1f, 3.5f), AddPlinth(2.8f, 3.3f)];
        Photographers.Add(photographer);
        return photographer;

        AttachPoint AddPlinth(float x, float z)
        {
            var plinth = scene.Add(TripToys.Plinth, new(x, 0, z), parent: stop.Transform);
            return AddAttachPoint(plinth, "Pose", new(0, .5f, 0), isSeat: false);
        }
    }

    // The camera moves with the station. Its view contains the dinosaur and both plinths, but not the photographer.
    void AddPhotoCamera(RoadStop stop)
    {
        var camera = scene.AddPhotoCamera(new(2.3f, 1.7f, 0), new(2, 1.5f, 3.4f), fieldOfView: 42);
        camera.Transform.SetParent(stop.Transform, keepWorld: false);
        PhotoCameras.Add(camera);
    }

    RoadStop AddPond()
    {
        var stop = AddStop("Pond");
        AddWater(stop);
        AddWaterLilies(stop);
        stop.canoe = AddCanoe(stop);
        AddDuck(stop);
        stop.loo = AddLoo(stop);
        return stop;
    }

    /// <summary>Adds the water of the pond with its shore. A tap on the water causes a splash.</summary>
    void AddWater(RoadStop stop)
    {
        var waterColour = new Colour(0x45B8D8);
        var water = stop.Object.AddChild("Water", new(PondX, .03f, PondZ));
        water.AddModel("Shore", BackdropParts.CreateModel(static mesh => AddPondDisc(mesh, new(0xF2DDA8), scale: 1.09f, y: .02f)));
        water.AddModel("Surface", BackdropParts.CreateModel(mesh => AddPondDisc(mesh, waterColour, scale: 1, y: .05f)));
        water.Add<SwipeSurface>();
        water.Add<ParticleFloor>().pattern = Pattern.Water(waterColour);
        water.WithBoxCollider(new(2 * PondHalfWidth, .1f, 2 * PondHalfDepth), isTrigger: true);
        water.AddTapInput().OnTouchOrLenientTap += (pointer, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) splatter.SpawnSplatter(pointer!.WorldPosition);
        };
    }

    /// <summary>Adds a disc with the slightly wavy outline of the pond to the mesh.</summary>
    static void AddPondDisc(MeshBuilder mesh, Colour colour, float scale, float y)
    {
        const int CornerCount = 36;
        var radii = new Vector2(PondHalfWidth, PondHalfDepth);
        var corners = Angle.Directions(CornerCount).Select((direction, i) =>
        {
            float wave = MathF.Sin(3 * i * MathF.Tau / CornerCount);
            return direction * radii * scale * (1 + .05f * wave);
        });
        mesh.Paint = colour.WithGloss(.7f);
        using (mesh.PushTransform(new Vector3(0, y, 0), pitch: 90))
            mesh.AddExtruded(Outline.SmoothClosed([.. corners]), thickness: .03f, edgeRadius: .01f);
    }

    void AddWaterLilies(RoadStop stop)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = PondX + 2.5f * MathF.Cos(i * 1.4f);
            float z = PondZ + .2f + 1.1f * MathF.Sin(i * 1.4f);
            scene.Add(Toy.Lily(), new(x, .08f, z), yaw: i * 70, scale: .5f, stop.Transform).AddTapResponse(SFX.default_bubble_pop);
        }
    }

    RoadCanoe AddCanoe(RoadStop stop)
    {
        var sceneObject = stop.Object.AddChild("Canoe", new(PondX - .6f, .1f, PondZ - .3f));
        var toy = scene.Add(Toy.Canoe(Palette.Poppy, Palette.Milk), new(0, -.04f, 0), yaw: 90, scale: .68f, sceneObject.Transform);
        toy.Require<Animator>().Controller = RoadAnimators.Canoe;
        sceneObject.Add<PhysicsBody>().IsDynamic = false;
        return sceneObject.Add<RoadCanoe>(canoe =>
        {
            canoe.animator = toy.Require<Animator>();
            canoe.seats = toy.AddAttachPoints();
            canoe.minCorner = new(PondX - 1.4f, 0, PondZ - .7f);
            canoe.maxCorner = new(PondX + 1.4f, 0, PondZ + .8f);
        });
    }

    void AddDuck(RoadStop stop)
    {
        var duck = stop.Object.AddChild("Duck", new(PondX + 1.9f, .1f, PondZ + .5f));
        duck.Add<RoadObstacle>(obstacle =>
        {
            obstacle.causesSpin = true;
            obstacle.touchCollision = true;
            obstacle.touch = duck.AddTapInput();
            obstacle.anim = scene.Add(Toy.Animal("duck"), new(0, -.12f, 0), yaw: 215, scale: 1.2f, duck.Transform).Require<Animator>();
            obstacle.anim.Controller = RoadAnimators.RoadsideAnimal;
        });
        foreach (var collider in duck.GetAllInChildren<Collider>()) collider.IsTrigger = true;
    }

    RoadStop AddIceCreamStand()
    {
        var stop = AddStop("Ice cream");
        var stand = AddStand(stop, Palette.Ocean, Characters.IceSeller,
            AddFood(Toy.IceCream(), Palette.Blossom, Palette.Milk),
            AddFood(Toy.IceLolly(), Palette.Poppy, Palette.Honey),
            AddFood(Toy.Doughnut(), Palette.Blossom, Palette.Straw));
        AddRadio(stand);
        scene.Add(Toy.Parasol(), new(5, 0, 5.3f), parent: stop.Transform).AddTapResponse(SFX.default_spring_01);
        stop.loo = AddLoo(stop);
        stand.loo = stop.loo;
        return stop;
    }

    /// <summary>Adds a radio on the counter of a food stand.</summary>
    void AddRadio(RoadFoodStand stand)
    {
        var radio = scene.Add(Toy.Radio(Palette.Poppy), new(1.9f, 1.9f, -.2f), yaw: -12, scale: .62f, stand.Transform);
        radio.Add<Radio>(component => component.GodRays = [AddEffect(BurstEffects.Glitter), AddEffect(Radios.Notes)]);

        ParticleSystem AddEffect(ParticleEffect effect)
        {
            var particles = scene.Add(effect, new(0, 1, -.6f), scale: 1.1f, parent: radio.Transform).Require<ParticleSystem>();
            particles.Loops = false;
            particles.Prewarms = false;
            particles.PlaysOnStart = false;
            particles.Duration = 2;
            return particles;
        }
    }

    RoadStop AddStop(string name) => root.AddChild(name).Add<RoadStop>();

    RoadFoodStand AddStand(RoadStop stop, Colour stripe, Appearance seller, params BaseProp[] food)
    {
        var counter = scene.Add(TripToys.CreateSnackBar(stripe), standPosition, yaw: 0, parent: stop.Transform);
        stop.foodStand = counter.Add<RoadFoodStand>(stand =>
        {
            stand.foodList = [.. food];
            stand.foodPoint = AddAttachPoint(counter, "On the counter", new(-1.1f, 1.92f, -.45f), isSeat: false);
            stand.waitPosition = AddMarker(counter, "Before the counter", new(-1, 0, -2.6f));
            stand.stoolFront = AddMarker(stop.Object, "Beside the stools", standPosition + new Vector3(-1.1f, 0, -2.1f));
            stand.seller = AddSeller(stop, seller);
            stand.stools = [AddStool(stop, stripe, new(1, 0, -1.4f)), AddStool(stop, stripe, new(2.1f, 0, -1.1f))];
        });
        return stop.foodStand;
    }

    RoadFig AddSeller(RoadStop stop, Appearance appearance)
    {
        var person = scene.Add(Toy.Person(appearance), standPosition + new Vector3(.5f, .3f, .5f), yaw: 180, parent: stop.Transform);
        return person.AddFigure<RoadFig>(static figure => figure.IsTouchable = false);
    }

    AttachPoint AddStool(RoadStop stop, Colour colour, Vector3 offset)
    {
        var stool = scene.Add(Toy.Stool(colour), standPosition + offset, parent: stop.Transform);
        return AddAttachPoint(stool, "Seat", new(0, 1.15f, 0), isSeat: true);
    }

    RoadLoo AddLoo(RoadStop stop)
    {
        var position = new Vector3(-1.25f, 0, 4.9f);
        var cabin = scene.Add(TripToys.Loo, position, yaw: 0, parent: stop.Transform);
        scene.Add(Toy.Toilet(), new(0, .1f, .35f), yaw: 0, parent: cabin.Transform).DisableColliders();
        var door = scene.Add(TripToys.LooDoor, TripToys.HingePosition, yaw: 0, parent: cabin.Transform);
        return cabin.Add<RoadLoo>(loo =>
        {
            loo.door = door.Transform;
            loo.doorInput = door.AddTapInput();
            loo.seat = AddAttachPoint(cabin, "Toilet seat", new(0, 1.05f, .1f), isSeat: true);
            loo.offSeat = AddMarker(stop.Object, "Before the door", position + new Vector3(.4f, 0, -1.9f));
        });
    }

    RoadAnimal AddHorse(RoadStop stop, Vector3 position)
    {
        var sceneObject = stop.Object.AddChild("Horse", position);
        return sceneObject.Add<RoadAnimal>(animal =>
        {
            var horse = scene.Add(Toy.Animal("horse"), default, yaw: 215, scale: 1.05f, sceneObject.Transform);
            horse.Require<Animator>().Controller = RoadAnimators.RoadsideAnimal;
            animal.options = [horse];
            animal.callSounds = [VO.or_checkup_horse];
            animal.eatParticle = AddCrumbs(sceneObject);
            animal.Object.AddTapInput();
        });
    }

    ParticleSystem AddCrumbs(SceneObject animal)
    {
        var crumbs = scene.Add(ParticleEffect.Splash, new(-.5f, .75f, -.9f), scale: .85f, parent: animal.Transform)
            .Require<ParticleSystem>();
        crumbs.Loops = false;
        crumbs.PlaysOnStart = false;
        return crumbs;
    }

    /// <summary>Adds an inactive prefab of food. Its crumbs have random colours between the two given colours.</summary>
    BaseProp AddFood(Toy design, Colour crumbColour1, Colour crumbColour2)
    {
        const HoldPosition EitherHand = HoldPosition.LeftHand | HoldPosition.RightHand;
        var food = scene.Add(design, scale: 1.5f, parent: root.Transform).AddProp<Food>(EitherHand, meal =>
        {
            meal.numBitesRequiredToConsume = 3;
            meal.color1 = crumbColour1;
            meal.color2 = crumbColour2;
        });
        food.Object.IsActive = false;
        return food;
    }

    static Transform AddMarker(SceneObject parent, string name, Vector3 position, float yaw = 180) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Transform;

    static AttachPoint AddAttachPoint(SceneObject parent, string name, Vector3 position, bool isSeat) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<AttachPoint>(point => point.shouldTriggerSit = isSeat);
}
