using Toybox.Toys.People;

namespace Mobbi.OnTheRoad;

/// <summary>Builds the place beside the road with all that can stand there: a snack bar, a dinosaur to be photographed with, a pond with a
/// canoe, and ice cream.</summary>
sealed class TripStops(Scene scene, ParallaxingElement tile, RoadSplatter splatter)
{
    /// <summary>From the far edge of the road on.</summary>
    const float Kerb = 2.3f;

    SceneObject root = null!;

    public List<RoadPhotographer> Photographers { get; } = [];

    public List<Camera> PhotoCameras { get; } = [];

    public RoadStation Build()
    {
        root = tile.Object.AddChild("Station");
        root.Show("Pavement", BackdropParts.Draw(static mesh =>
        {
            mesh.Paint = new Colour(0xD9CFC4);
            using (mesh.At(0, -.02f, Kerb + 2.2f)) mesh.AddBlock(new(13.6f, .07f, 4.5f), .03f);
            mesh.Paint = Palette.Milk;
            using (mesh.At(0, -.02f, Kerb)) mesh.AddBlock(new(13.6f, .1f, .14f), .04f);
        }));
        var station = root.Add<RoadStation>();
        station.replacementTerrain = tile.Object.Require("Verge");
        station.parkingSpot = Mark(root, "Parking place", new(-3.55f, 0, 1.75f), yaw: 0);
        station.pullOutSpot1 = Mark(root, "Onto the road", new(-2.6f, 0, 1.4f), yaw: 0);
        station.startSpotDriver = Mark(root, "Way out", new(-.95f, 0, 2.5f));
        station.startSpotPassenger = Mark(root, "Other way out", new(.2f, 0, 2f));
        station.roadStops = [AddSnackBar(), AddViewpoint(), AddPond(), AddIceCreamStand()];
        return station;
    }

    RoadStop AddSnackBar()
    {
        var stop = Stop("Snack bar");
        var stand = AddStand(stop, new(2.2f, 0, 4.6f), Palette.Poppy, Characters.Cook,
            Food(Toy.Burger(), Palette.Straw, Palette.Leaf), Food(Toy.Pizza(), Palette.Honey, Palette.Poppy),
                Food(Toy.Banana(), Palette.Honey, Palette.Milk));
        stand.loo = AddLoo(stop, new(-1.25f, 0, 4.9f));
        stop.loo = stand.loo;
        stand.horse = AddHorse(stop, new(5.1f, 0, 2.7f));
        return stop;
    }

    RoadStop AddViewpoint()
    {
        var stop = Stop("Viewpoint");
        var dinosaur = scene.Add(Toy.Animal("triceratops"), new(2.2f, 0, 5.6f), 215, 2.1f, stop.Transform);
        dinosaur.WithTapResponse(VO.or_bear_growl_01);
        var photographer = scene.Add(Toy.Person(Characters.Photographer), new(4.6f, 0, 2.3f), 235,
            parent: stop.Transform).WithFigure<RoadPhotographer>();
        photographer.seats = [.. new[] { (1.1f, 3.5f), (2.8f, 3.3f) }.Select(at =>
        {
            var plinth = scene.Add(TripToys.Plinth, new(at.Item1, 0, at.Item2), parent: stop.Transform);
            return Point(plinth, "Pose", new(0, .5f, 0), isSeat: false);
        })];
        stop.photographer = photographer;
        Photographers.Add(photographer);
        // It comes along with the station, as what it sees does: the dinosaur and both plinths, but not the photographer.
        var lens = scene.AddPhotoCamera(new(2.3f, 1.7f, 0), new(2, 1.5f, 3.4f), 42);
        lens.Transform.SetParent(stop.Transform, keepWorld: false);
        PhotoCameras.Add(lens);
        stop.loo = AddLoo(stop, new(-1.25f, 0, 4.9f));
        return stop;
    }

    RoadStop AddPond()
    {
        const float X = 2.2f;
        const float Z = 4.25f;
        const float Width = 2.9f;
        const float Depth = 1.65f;
        var stop = Stop("Pond");
        var pond = stop.Object.AddChild("Water", new(X, .03f, Z));
        pond.Show("Shore", BackdropParts.Draw(static mesh => Lid(mesh, new Colour(0xF2DDA8), 1.09f, .02f)));
        pond.Show("Surface", BackdropParts.Draw(static mesh => Lid(mesh, new(0x45B8D8), 1, .05f)));
        pond.Add<SwipeSurface>();
        pond.Add<ParticleFloor>().pattern = Pattern.Water(new(0x45B8D8));
        pond.WithBox(new(2 * Width, .1f, 2 * Depth), isTrigger: true).AddTapInput().OnPlainTouch += (pointer, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap) splatter.SpawnSplatter(pointer!.WorldPosition);
        };
        for (int i = 0; i < 5; i++) scene.Add(Toy.Lily(), new(X + 2.5f * MathF.Cos(i * 1.4f), .08f, Z + .2f + 1.1f * MathF.Sin(i * 1.4f)),
            i * 70, .5f, stop.Transform).WithTapResponse(SFX.default_bubble_pop);

        var root = stop.Object.AddChild("Canoe", new(X - .6f, .1f, Z - .3f));
        var toy = scene.Add(Toy.Canoe(Palette.Poppy, Palette.Milk), new(0, -.04f, 0), 90, .68f, root.Transform);
        toy.Require<Animator>().Controller = RoadMoves.Canoe;
        root.Add<PhysicsBody>().IsDynamic = false;
        stop.canoe = root.Add<RoadCanoe>(it =>
        {
            it.animator = toy.Require<Animator>();
            it.seats = toy.Points();
            it.minCorner = new(X - 1.4f, 0, Z - .7f);
            it.maxCorner = new(X + 1.4f, 0, Z + .8f);
        });

        var duck = stop.Object.AddChild("Duck", new(X + 1.9f, .1f, Z + .5f));
        duck.Add<RoadObstacle>(it =>
        {
            it.causesSpin = true;
            it.touchCollision = true;
            it.touch = duck.AddTapInput();
            it.anim = scene.Add(Toy.Animal("duck"), new(0, -.12f, 0), 215, 1.2f, duck.Transform).Require<Animator>();
            it.anim.Controller = RoadMoves.Grazer;
        });
        foreach (var solid in duck.GetAllBelow<Collider>()) solid.IsTrigger = true;
        stop.loo = AddLoo(stop, new(-1.25f, 0, 4.9f));
        return stop;

        static void Lid(MeshBuilder mesh, Colour colour, float size, float y)
        {
            mesh.Paint = colour.Shine(.7f);
            using (mesh.At(new Vector3(0, y, 0), pitch: 90))
                mesh.Extrude(Outline.SmoothClosed([.. Angle.Directions(36).Select((direction, i) =>
                    direction * new Vector2(Width, Depth) * size * (1 + .05f * MathF.Sin(3 * i * MathF.Tau / 36)))]), .03f, .01f);
        }
    }

    RoadStop AddIceCreamStand()
    {
        var stop = Stop("Ice cream");
        var stand = AddStand(stop, new(2.2f, 0, 4.6f), Palette.Ocean, Characters.IceSeller,
            Food(Toy.IceCream(), Palette.Blossom, Palette.Milk), Food(Toy.IceLolly(), Palette.Poppy, Palette.Honey),
                Food(Toy.Doughnut(), Palette.Blossom, Palette.Straw));
        var radio = scene.Add(Toy.Radio(Palette.Poppy), new(1.9f, 1.9f, -.2f), -12, .62f, stand.Transform);
        radio.Add<Radio>(it => it.GodRays = [.. new[] { BurstEffects.Glitter, Radios.Notes }.Select(ray =>
        {
            var system = scene.Add(ray, new(0, 1, -.6f), scale: 1.1f, parent: radio.Transform).Require<ParticleSystem>();
            system.Loops = false;
            system.Prewarms = false;
            system.PlaysOnStart = false;
            system.Duration = 2;
            return system;
        })]);
        scene.Add(Toy.Parasol(), new(5, 0, 5.3f), parent: stop.Transform).WithTapResponse(SFX.default_spring_01);
        stand.loo = AddLoo(stop, new(-1.25f, 0, 4.9f));
        stop.loo = stand.loo;
        return stop;
    }

    RoadStop Stop(string name) => root.AddChild(name).Add<RoadStop>();

    RoadFoodStand AddStand(RoadStop stop, Vector3 position, Colour stripe, Appearance seller, params BaseProp[] food)
    {
        var bar = scene.Add(TripToys.Stand(stripe), position, 0, parent: stop.Transform);
        var stand = bar.Add<RoadFoodStand>(it =>
        {
            it.foodList = [.. food];
            it.foodPoint = Point(bar, "On the counter", new(-1.1f, 1.92f, -.45f), isSeat: false);
            it.waitPosition = Mark(bar, "Before the counter", new(-1, 0, -2.6f));
            it.stoolFront = Mark(stop.Object, "Beside the stools", position + new Vector3(-1.1f, 0, -2.1f));
            it.seller = scene.Add(Toy.Person(seller), position + new Vector3(.5f, .3f, .5f), 180,
                parent: stop.Transform).WithFigure<RoadFig>(static figure => figure.IsTouchable = false);
            it.stools = [.. new[] { (1, -1.4f), (2.1f, -1.1f) }.Select(spot =>
            {
                var stool = scene.Add(Toy.Stool(stripe), position + new Vector3(spot.Item1, 0, spot.Item2), parent: stop.Transform);
                return Point(stool, "Seat", new(0, 1.15f, 0), isSeat: true);
            })];
        });
        stop.foodStand = stand;
        return stand;
    }

    RoadLoo AddLoo(RoadStop stop, Vector3 position)
    {
        var cabin = scene.Add(TripToys.Loo, position, 0, parent: stop.Transform);
        scene.Add(Toy.Toilet(), new(0, .1f, .35f), 0, parent: cabin.Transform).Untouchable();
        var door = scene.Add(TripToys.LooDoor, TripToys.Hinge, 0, parent: cabin.Transform);
        return cabin.Add<RoadLoo>(it =>
        {
            it.door = door.Transform;
            it.doorInput = door.AddTapInput();
            it.seat = Point(cabin, "Toilet seat", new(0, 1.05f, .1f), isSeat: true);
            it.offSeat = Mark(stop.Object, "Before the door", position + new Vector3(.4f, 0, -1.9f));
        });
    }

    RoadAnimal AddHorse(RoadStop stop, Vector3 position)
    {
        var spot = stop.Object.AddChild("Horse", position);
        return spot.Add<RoadAnimal>(it =>
        {
            var horse = scene.Add(Toy.Animal("horse"), default, 215, 1.05f, spot.Transform);
            horse.Require<Animator>().Controller = RoadMoves.Grazer;
            it.options = [horse];
            it.callSounds = [VO.or_checkup_horse];
            it.eatParticle = scene.Add(ParticleEffect.Splash, new(-.5f, .75f, -.9f), scale: .85f, parent: spot.Transform)
                .Require<ParticleSystem>();
            it.eatParticle.Loops = false;
            it.eatParticle.PlaysOnStart = false;
            it.Object.AddTapInput();
        });
    }

    /// <summary>Asleep, to be copied.</summary>
    BaseProp Food(Toy design, Colour crumbs, Colour otherCrumbs)
    {
        var food = scene.Add(design, scale: 1.5f, parent: root.Transform).WithProp<Food>(HoldPosition.LeftHand | HoldPosition.RightHand,
            it =>
        {
            it.numBitesRequiredToConsume = 3;
            it.color1 = crumbs;
            it.color2 = otherCrumbs;
        });
        food.Object.IsActive = false;
        return food;
    }

    static Transform Mark(SceneObject parent, string name, Vector3 position, float yaw = 180) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Transform;

    static AttachPoint Point(SceneObject parent, string name, Vector3 position, bool isSeat) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<AttachPoint>(point => point.shouldTriggerSit = isSeat);
}
