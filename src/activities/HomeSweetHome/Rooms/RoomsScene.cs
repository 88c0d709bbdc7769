using Toybox.Toys.Sounds;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Sub-scene of a tall house, seen in cross-section: a kitchen, a bathroom, a bedroom, a terrace and a roof, one above the other.
/// </summary>
sealed class RoomsScene : SubScene
{
    /// <summary>Height of a storey of the house, in units.</summary>
    const float Height = RoomsToys.Height / 2;

    const float BirdHeight = 4.4f * Height;

    /// <summary>Z coordinate of the back walls of all rooms.</summary>
    const float WallZ = 2.2f;

    /// <summary>Z coordinate of the plane in which the player drags figures.</summary>
    const float AisleZ = -.5f;

    static readonly Colour yellow = new(0xFFE08C);
    static readonly Colour aqua = new(0xA6E3DE);
    static readonly Colour pink = new(0xF7B9CC);

    static readonly AnimatorController catMoves = FigureControllers.Quadruped.With("Cat of the roof",
        AnimatorState.WhenTriggered("DoTap1", AnimalMoodClips.Startled),
        AnimatorState.WhenTriggered("DoTap2", AnimalClips.Calling));

    static readonly AnimatorController birdMoves = FigureControllers.Quadruped.With("Bird of the roof",
        AnimatorState.WhenTriggered("Bounce", AnimalGaits.Hop),
        AnimatorState.WhenTriggered("TapReact", AnimalClips.Calling),
        AnimatorState.While("IsFlying", AnimalFlightClips.Flying) with { BlendSeconds = .2f });

    SceneController_ROOM house = null!;
    UiRoot canvas = null!;

    /// <summary>Y coordinate of the floor of the room that is currently being added.</summary>
    float floorY;

    public override float ToyScale => .5f;

    protected override SoundBook Book => HomeSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 2.55f, -8.9f), new(0, 2.2f, 0));
        // The light comes from a low angle in front, so that objects cast no shadows into the room below.
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning) with
        {
            SunDirection = Vector3.Normalize(new(-.4f, .15f, -.9f)),
        };
        house = AddController<SceneController_ROOM>();
        house.music = Add("Music of the house").AddSoundLoop(FindSound(SFX.hh_roomtoroam_loop));
        canvas = AddCanvas("Portraits", new(1280, 720), distance: 5);
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()) { BackZ = 16 }, new(0, -.35f, 0));
        house.town = Add(Skyline.Town(new(0xE9C4B4), new(0xD9CDE6)) with { Height = .7f },
            new(0, SceneController_ROOM.TownLevel, 9)).Transform;
        AddKitchen();
        AddBathroom();
        AddBedroom();
        var bird = AddBird();
        AddTerrace(bird);
        AddRoof(bird);
    }

    /// <summary>Places new objects and their residents on a storey of the house, until the returned scope is disposed.</summary>
    /// <param name="storey">Number of storeys below it.</param>
    OriginScope BuildOnStorey(int storey)
    {
        floorY = storey * Height;
        return WithOrigin(new(0, floorY, 0));
    }

    /// <summary>Adds a room, and a button with a portrait of its resident that moves the camera to the room.</summary>
    CameraIntrestPoint_ROOM AddRoom(string name, IPrefab resident, Model shell, bool isAnimal = false)
    {
        var room = Add<CameraIntrestPoint_ROOM>(name: name);
        Add($"Shell of the {name.ToLower()}").AddRenderer(shell, RenderRole.Backdrop).Transform.Sizing = Sizing.Toy;
        Add($"Floor of the {name.ToLower()}").WithBoxCollider(new(9.4f, .5f, 4), new(0, -.25f, .2f));
        AddPortraitButton(room, name, resident, isAnimal);
        return room;
    }

    void AddPortraitButton(CameraIntrestPoint_ROOM room, string name, IPrefab resident, bool isAnimal)
    {
        int index = house.canvasButtons.Count;
        Vector2 position = new((index - 2) * 116, -22);
        var frame = canvas.Rect.AddChild($"To the {name.ToLower()}", new(88), position, new(.5f, 1));
        var background = frame.Add<UiImage>();
        background.Texture = UiTextures.Disc;
        background.TouchMargin = 10;
        frame.AddChild("Portrait", new(78)).Add<UiImage>(image =>
        {
            var portrait = new Portrait(resident) { CloseUpJoint = Joint.Head, Width = 160, Yaw = isAnimal ? 180 : null, Margin = .08f };
            image.Texture = portrait.CreateTexture();
            image.ReceivesTouches = false;
        });
        house.canvasButtons.Add(frame.Add<UITottleButton_ROOM>(button =>
        {
            button.intrestPoint = room;
            button.image = background;
            button.button = frame.Add<UiButton>();
        }));
    }

    /// <summary>
    /// Adds the back wall and the floor of a room. The windows open outwards, so that they do not clip through the curtains.
    /// </summary>
    void AddWallAndFloor(Pattern upper, Pattern lower, Pattern ground, params WallWindow[] windows)
    {
        var wall = new WallPanel(upper)
        {
            Width = 2 * RoomsToys.HalfWidth,
            Height = RoomsToys.Height - .7f,
            LowerPattern = lower,
            LowerHeight = 3,
            Windows = windows,
        };
        Add(wall, new(0, 0, WallZ));
        AddFloor(ground);
        AddCasements(windows);
    }

    void AddCasements(WallWindow[] windows)
    {
        foreach (var window in windows)
        {
            Vector3 hinge = new(ToyScale * (window.X - window.Width / 2), ToyScale * window.SillHeight, WallZ - .12f);
            var casement = Add(new Casement(window.Width, window.Height), hinge);
            casement.Require<PassageDoor>().openRotation = new(0, -80, 0);
        }
    }

    /// <summary>Makes an object react to taps, but not to drags.</summary>
    static void AddTapInput(SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>().isDraggable = false;

    void AddFloor(Pattern pattern)
    {
        var floor = new FloorPanel(pattern) { Width = 2 * RoomsToys.HalfWidth, FrontZ = -3.3f, BackZ = WallZ / ToyScale, IsSolid = false };
        Add(floor, new(0, .005f, 0));
    }

    T AddResident<T>(CameraIntrestPoint_ROOM room, Appearance appearance, float x, float yaw = FacingCamera) where T : RoomTottle, new()
    {
        var resident = AddFigure<T>(appearance, new(x, 0, AisleZ), yaw, configure: PlaceInRoom);
        room.tottles.Add(resident);
        return resident;
    }

    T AddPet<T>(CameraIntrestPoint_ROOM room, string species, Vector3 position, AnimatorController? moves = null)
        where T : RoomTottle, new()
    {
        var pet = Add(Toy.AnimalFigure(species), position, FacingCamera, scale: 1.25f).AddFigure<T>(PlaceInRoom);
        if (moves is not null) pet.Require<Animator>().Controller = moves;
        room.tottles.Add(pet);
        return pet;
    }

    void PlaceInRoom(RoomTottle tottle)
    {
        tottle.groundLevel = floorY;
        tottle.zDraggingPlane = AisleZ;
    }

    T AddProp<T>(CameraIntrestPoint_ROOM room, IPrefab toy, Vector3 position, float yaw = 0, float scale = 1, Action<T>? configure = null)
        where T : RoomProp, new()
    {
        var newProp = CreateProp(toy, position, yaw, scale, configure);
        room.baseProps.Add(newProp);
        return newProp;
    }

    // Adds a prop to the scene, but not to the props of a room.
    T CreateProp<T>(IPrefab toy, Vector3 position, float yaw = 0, float scale = 1, Action<T>? configure = null)
        where T : RoomProp, new() =>
        Add(toy, position, yaw, scale).Add<T>(prop =>
        {
            prop.draggingPlane = new(0, 0, AisleZ - .3f);
            prop.dragRotation = new(0, yaw, 0);
            prop.holdPosition = HoldPosition.BothHands;
            prop.groundLevel = floorY;
            prop.promptSound = SFX.default_prompt_01;
            configure?.Invoke(prop);
        });

    void AddKitchen()
    {
        var room = AddRoom("Kitchen", Toy.Person(Family.Dad), RoomsToys.CreateStorey(yellow));
        AddWallAndFloor(
            Pattern.Gingham(yellow, yellow.Mix(Palette.Milk, .45f)),
            Pattern.Tiles(Palette.Milk.Mix(yellow, .3f)),
            Pattern.Checks(new(0xF2C879), new(0xFFF0CF)),
            new WallWindow(.6f, Width: 3.6f, Height: 3.4f, SillHeight: 4.4f) { Panes = (1, 1), Curtains = Palette.Poppy });
        Add(Toy.Cooker(Palette.Milk), new(-3.3f, 0, 1.45f), scale: 1.15f)
            .AddTappableEffect<TappableEffect>(SFX.hh_drawer_vegetable, new(0, 2, -.6f), ParticleEffect.Smoke);
        Add(Toy.Fridge(Palette.Lagoon), new(3.4f, 0, 1.5f), scale: 1.1f)
            .AddTappableEffect<TappableEffect>(SFX.hh_vegetables_particles, new(0, 2.6f, -1.1f), BurstEffects.Vegetables);
        Add(Toy.KitchenCupboard(Palette.Poppy), new(-1.6f, 0, 1.5f))
            .AddTappableEffect<TappableEffect>(SFX.hh_vegetables_particles, new(0, 1.6f, -1.1f), BurstEffects.Vegetables);
        Add(Toy.Table(Palette.Milk, Palette.Carrot), new(-.2f, 0, .45f), scale: 1.1f).MakeCollidersTriggers();

        var mixer = AddMixer();
        var dad = AddResident<RoomTottle>(room, Family.Dad, 2, yaw: 200);
        mixer.dad = dad;
        room.baseProps.Add(mixer);
        room.mainProp = mixer;
        AddPizza(room, dad);
    }

    FoodMixer AddMixer()
    {
        var mixer = Add(Toy.Mixer(Palette.Lagoon, Palette.Milk), new(-.75f, .77f, .35f), yaw: -62, scale: 1.45f).AddMixer<FoodMixer>();
        AddTapInput(mixer.Object);
        mixer.mixingSound = SFX.hh_cake_mixer_loop;
        mixer.sloppySound = SFX.hh_cake_mixer_sloppy;
        mixer.promptSound = SFX.default_prompt_01;
        mixer.splatEffect.splatSound = SFX.hh_screensplash;
        mixer.splatEffect.transitionData = ViewSettings;
        return mixer;
    }

    void AddPizza(CameraIntrestPoint_ROOM kitchen, RoomTottle cook)
    {
        Vector3 position = new(.75f, .78f, .3f);
        var template = CreateProp<Pizza_ROOM>(Toy.Pizza(), position, scale: .8f, configure: pizza =>
        {
            // The pizza is dragged in front of the figures, so that it does not clip through their faces.
            pizza.draggingPlane = new(0, 0, AisleZ - .9f);
            pizza.dad = cook;
            pizza.kitchen = kitchen;
            pizza.template = pizza;
            pizza.appearParticles = AddBurst(ParticleEffect.Stars, position, kitchen.Transform, seconds: .5f);
            pizza.Add<Food>(static food =>
            {
                food.numBitesRequiredToConsume = 3;
                food.color1 = Palette.Honey;
                food.color2 = Palette.Poppy;
            });
        });
        var firstPizza = template.Object.Copy(isActive: true).Require<Pizza_ROOM>();
        // Copying has redirected this reference to the copy itself.
        firstPizza.template = template;
        MakeTemplate(template.Object);
        kitchen.baseProps.Add(firstPizza);
    }

    void AddBathroom()
    {
        using var _ = BuildOnStorey(1);
        var room = AddRoom("Bathroom", Toy.Person(Family.Son), RoomsToys.CreateStorey(aqua));
        AddWallAndFloor(
            Pattern.Waves(aqua, aqua.Mix(Palette.Milk, .35f)),
            Pattern.Tiles(aqua.Mix(Palette.Sky, .4f)),
            Pattern.Checks(new(0x8CCFD4), new(0xE2F6F4)),
            new WallWindow(-1.2f, Width: 3, Height: 3, SillHeight: 4.8f) { Panes = (1, 1) });
        var mother = AddResident<RoomTottle>(room, Family.Mom, 1.9f, yaw: 195);
        var kid = AddResident<RoomTottle>(room, Family.Son, -.9f, yaw: 170);

        var shower = AddShower();
        var sink = AddSink();
        var toilet = AddToilet(room, mother, kid, sink);
        Add(Toy.ToiletPaper(), new(-3.9f, 1.1f, 1.2f)).AddTapResponse(sound: "sfx_paper_rustle");

        room.attachpoints = [toilet.toiletAttachpoint, shower.showerAP];
        room.Exited += toilet.EndStory;
        room.Exited += shower.TurnOffShower;
        room.mainProp = AddProp<RoomProp>(room, Toy.RubberDuck(), new(-1.95f, 0, AisleZ), scale: 1.3f);
        room.mainProp.Object.AddTapResponse(sound: "sfx_hh_squeaky_toy");
    }

    Shower_ROOM AddShower()
    {
        var shower = Add(Toy.Shower(Palette.Poppy), new(3.05f, 0, 1)).Add<Shower_ROOM>();
        AddTapInput(shower.Object);
        shower.water = AddBurst(ParticleEffect.Rain, new(0, 4, 0), shower.Transform, scale: .22f);
        shower.showerAP = AddSeat<AttachPoint>("Below the shower", new(3.05f, .15f, .9f), triggersSit: false);
        return shower;
    }

    Sink_ROOM AddSink()
    {
        var sink = Add(Toy.WashBasin(Palette.Milk), new(.75f, 0, 1.35f), scale: 1.25f).Add<Sink_ROOM>();
        AddTapInput(sink.Object);
        sink.emmiter = Add<GameObjectParticleBurstEmitter>(new(.75f, 1.15f, .9f), name: "Bubbles");
        var bubble = MakeTemplate(Add("Bubble")).AddPoppableBubble<PoppableBubble_ROOM>(width: 4);
        bubble.floatUpDistance = (1.2f, 2.6f);
        sink.emmiter.particlePrefab = bubble.Object;
        sink.usingSinkVFX = AddBurst(ParticleEffect.Fountain, new(0, 1.7f, .1f), sink.Transform, scale: .22f);
        Add(Toy.Mirror(), new(.75f, 2.3f, WallZ - .1f)).AddTapResponse(sound: "sfx_sparkle");
        return sink;
    }

    Toilet_ROOM AddToilet(CameraIntrestPoint_ROOM bathroom, RoomTottle mother, RoomTottle kid, Sink_ROOM sink)
    {
        var toilet = Add(Toy.Toilet(Palette.Poppy), new(-2.9f, 0, 1.1f), yaw: -12, scale: 1.2f).Add<Toilet_ROOM>();
        AddTapInput(toilet.Object);
        toilet.toiletAttachpoint = AddSeat<AttachPoint>("Toilet seat", new(-2.9f, .62f, .95f), yaw: 168);
        toilet.toiletAttachpoint.snapDistance = .14f;
        toilet.toiletJumpOffTransform = AddMarker("Before the toilet", new(-2.6f, 0, -.25f));
        toilet.motherWaitingPointTransform = AddMarker("Where she waits", new(1, 0, AisleZ));
        toilet.sinkMomTransform = AddMarker("Her place at the basin", new(1.75f, 0, .3f));
        toilet.sinkKidTransform = AddMarker("His place at the basin", new(.2f, 0, .15f));
        toilet.mother = mother;
        toilet.whistlingNotes = AddBurst(Radios.Notes, new(-.5f, 2.3f, 0), mother.Transform, scale: .6f);
        toilet.kid = kid;
        toilet.sink = sink;
        toilet.bathroom = bathroom;
        toilet.confetti = AddConfettiForStory();
        return toilet;
    }

    /// <summary>Adds confetti cannons, which are adjusted to the edges of the screen when the camera first arrives in their room.</summary>
    CelebrationConfetti AddConfettiForStory()
    {
        var confetti = AddConfettiCannons();
        Arrived -= confetti.HandleOnTransitionComplete;
        return confetti;
    }

    void AddBedroom()
    {
        using var _ = BuildOnStorey(2);
        var room = AddRoom("Bedroom", Toy.Person(Family.Daughter), RoomsToys.CreateStorey(pink));
        AddWallAndFloor(
            Pattern.Dots(pink, pink.Mix(Palette.Milk, .5f)),
            Pattern.Boards(new(0xF3A3BC)) with { IsRotated = true },
            Pattern.Boards(new(0xE0AE78)),
            new WallWindow(-.4f, Width: 3.4f, Height: 3.2f, SillHeight: 4.5f) { Panes = (1, 1), Curtains = Palette.Plum });
        Add(Toy.RoundRug(Palette.Plum, Palette.Milk), new(0, .01f, -.4f), scale: 1.3f).DisableColliders();
        Add(Toy.Bed(Palette.Plum, Palette.Honey, Palette.Milk), new(-2.7f, 0, 1.3f), scale: .72f).AddTapResponse(sound: "sfx_boing_small");

        var girl = AddGirl(room);
        girl.book = AddStoryBook(room, girl);
        AddTeddyBear(room);
        AddChestOfDrawers();
        Add(Toy.Picture(motif: 1), new(2.1f, 3, WallZ - .1f), scale: 1.2f)
            .AddTappableEffect<TappableEffect>(SFX.default_splash, new(0, 0, -.4f), ParticleEffect.Splash);
        Add(Toy.TableLamp(Palette.Honey), new(-3.75f, 0, .35f), scale: 1.6f)
            .AddTappableEffect<TappableEffect>(SFX.hh_brick_starlight, new(0, 1.5f, -.3f), BurstEffects.Glitter);
        var radio = AddRadio(room);
        room.mainProp = radio;
        var dog = AddDog(room);

        room.Entered += dog.GoToSleepOnCouch;
        room.Exited += radio.Stop;
        // Stops the snoring and reading when the camera leaves the room.
        room.Exited += dog.StopAllTasks;
        room.Exited += girl.StopAllTasks;
        room.Exited += dog.WakeUp;
        room.Exited += girl.ReleaseBook;
    }

    Wrenna_ROOM AddGirl(CameraIntrestPoint_ROOM bedroom)
    {
        var girl = AddResident<Wrenna_ROOM>(bedroom, Family.Daughter, -.6f, yaw: 175);
        girl.hands = girl.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        girl.besideBed = AddMarker("Beside her bed", new(-2, 0, AisleZ));
        var bed = AddSeat<AttachPoint>("On her bed", new(-2.6f, .5f, .85f));
        // The snap distance is large enough for the girl to snap to the bed while her feet are on the floor in front of it.
        bed.snapDistance = .19f;
        girl.AddAttachPoint(bed);
        return girl;
    }

    Book_ROOM AddStoryBook(CameraIntrestPoint_ROOM bedroom, Wrenna_ROOM reader)
    {
        // The table is high, so that no figure hides the book.
        Add(Toy.BedsideTable(), new(1.25f, 0, .65f), scale: .9f);
        var storyBook = new InteractiveToy("Story book", static sceneObject =>
        {
            // The book is held below the reader's face. The star on its cover faces the listeners.
            Toy.Book(Palette.Lagoon).Instantiate(sceneObject.Transform, new(0, -1, 0), yaw: 180).DisableColliders();
            sceneObject.AddTouchArea(new Vector3(1.5f, 1.7f, .6f), new(0, -.3f, 0));
        });
        return AddProp<Book_ROOM>(
            bedroom, storyBook, new(1.25f, 1.42f, .55f), yaw: 180, scale: .8f, configure: book => book.girl = reader);
    }

    void AddTeddyBear(CameraIntrestPoint_ROOM bedroom)
    {
        var teddyBear = new InteractiveToy("Teddy bear", static sceneObject =>
        {
            // The bear is small and held low, so that it does not hide the girl's face.
            Toy.TeddyBear().Instantiate(sceneObject.Transform, new(0, -1.35f, 0), yaw: 180).DisableColliders();
            sceneObject.AddTouchArea(new Vector3(1.6f, 2, 1.2f), new(0, -.4f, 0));
        });
        AddProp<RoomProp>(bedroom, teddyBear, new(-1.9f, .53f, AisleZ), yaw: 180, scale: .78f);
    }

    void AddChestOfDrawers()
    {
        var chest = Add(Toy.ChestOfDrawers(Palette.Lagoon, Palette.Milk, count: 2), new(3.2f, 0, 1.4f));
        var drawerEffect = chest.AddTappableEffect<TappableEffect>(SFX.hh_drawer_stars, new(0, 2, -1.2f), ParticleEffect.Stars);
        drawerEffect.drawer = chest.GetOrAddJointHandle(Joint.Boom);
        drawerEffect.maxOpenZ = -1.5f;
    }

    Radio_ROOM AddRadio(CameraIntrestPoint_ROOM bedroom)
    {
        var radio = AddProp<Radio_ROOM>(bedroom, Toy.Radio(Palette.Poppy), new(3.2f, 1.42f, 1.3f), scale: 1.15f);
        AddTapInput(radio.Object);
        radio.animator = radio.Add<Animator>(static animator => animator.Controller = Radios.Controller);
        radio.radioNotes = AddBurst(Radios.Notes, new(0, 1.2f, 0), radio.Transform, scale: .8f);
        return radio;
    }

    Pug_ROOM AddDog(CameraIntrestPoint_ROOM bedroom)
    {
        Vector3 cushionPosition = new(1.95f, 0, -.35f);
        Add(Toy.Cushion(Palette.Honey), cushionPosition, scale: 1.7f).DisableColliders();
        var dog = AddPet<Pug_ROOM>(bedroom, "pug", new(.75f, 0, AisleZ));
        dog.couchTransform = AddMarker("Dog's cushion", cushionPosition with { Y = .22f }, yaw: 200);
        dog.sleepingParticles = AddBurst(Snoring.SleepLetters, new(0, 1.9f, 0), dog.Transform, scale: .8f);
        return dog;
    }

    Bird_ROOM AddBird()
    {
        var toy = Add(Toy.AnimalFigure("toucan"), new(-6, BirdHeight, .6f), FacingCamera, scale: 1.3f);
        toy.Require<Animator>().Controller = birdMoves;
        AddTapInput(toy);
        return toy.Add<Bird_ROOM>(bird =>
        {
            bird.animator = toy.Require<Animator>();
            bird.skyTransform = AddMarker("In the sky", new(-7, BirdHeight, .6f));
        });
    }

    void AddClouds()
    {
        foreach (var (x, y) in new[] { (-4.2f, 3.3f), (4.4f, 2.7f) })
            Add(Toy.Cloud(), new(x, y, 7), scale: .55f).AddTapResponse(sound: "sfx_default_cloud_puff");
    }

    void AddTerrace(Bird_ROOM bird)
    {
        using var _ = BuildOnStorey(3);
        var room = AddRoom("Terrace", Toy.Person(Characters.Grandmother), RoomsToys.TerraceFloor);
        room.isOutdoors = true;
        AddFloor(Pattern.Boards(new(0xE7C08C)));
        AddClouds();
        AddResident<RoomTottle>(room, Characters.Grandmother, -.2f, yaw: 170);
        Add(new PotOfFlowers<SpinningFlowers>(Palette.Blossom, Palette.Honey), new(-3.3f, 0, .4f), scale: 1.3f)
            .WithBoxCollider(new(1.8f, 3, 1), new(0, 1.5f, 0));
        Add(Toy.Sunflower(), new(3.6f, 0, 1.1f), scale: 1.3f)
            .AddTappableEffect<TappableEffect>(SFX.hh_vine_shake_particles, new(0, 3.2f, -.5f), BurstEffects.Leaves);
        AddTomatoPlant();
        var can = AddWateringCan();
        room.baseProps.Add(can);
        room.mainProp = can;
        bird.gardenTransform = AddMarker("Perch on the hedge", new(-1.6f, 1.15f, 1.4f));
        room.Entered += bird.GoToGarden;
    }

    void AddTomatoPlant()
    {
        var stake = Add("Tomatoes", new(1.75f, 0, .5f)).WithBoxCollider(new(2, 5.4f, 1.2f), new(0, 2.7f, 0));
        stake.Transform.Sizing = Sizing.Toy;
        stake.AddPart("Stake", RoomsToys.TomatoPlant);
        var plant = stake.Add<TomatoGrowth_ROOM>();
        AddTapInput(plant.Object);
        plant.particles = AddBurst(ParticleEffect.Sparkles, new(0, 2, 0), stake.Transform, seconds: .5f);
        plant.tomatoes = [AddTomato(-.3f, 1.7f), AddTomato(.3f, 3.05f), AddTomato(-.3f, 4.4f)];

        SceneObject AddTomato(float x, float y) =>
            Add(Toy.Tomato(), new(x, y, -.4f), scale: 1.9f, parent: stake.Transform).DisableColliders();
    }

    WateringCan AddWateringCan()
    {
        var can = Add(Toy.WateringCan(Palette.Ocean), new(2.9f, 0, AisleZ - .2f), scale: 1.35f).AddWateringCan<WateringCan>();
        can.pickUpSound = SFX.hh_mobbi_wateringCan_pickUp;
        can.wateringSound = SFX.hh_mobbi_wateringCan_loop;
        can.promptSound = SFX.default_prompt_01;
        can.groundLevel = floorY;
        can.finishAutoWetIn = 2.5f;
        can.autoWaterPath = [Add("Where it waters", new(-1, 1.9f, .3f), new(0, 0, 62)).Transform];
        return can;
    }

    void AddRoof(Bird_ROOM bird)
    {
        using var _ = BuildOnStorey(4);
        var room = AddRoom("Roof", Toy.AnimalFigure("cat"), RoomsToys.Roof, isAnimal: true);
        room.isOutdoors = true;
        AddClouds();
        var cat = AddPet<Cat_ROOM>(room, "cat", new(-1.2f, 0, AisleZ), catMoves);
        Add(Toy.Bench(), new(.6f, 0, .1f), scale: 1.2f).MakeCollidersTriggers().AddTapResponse(sound: "sfx_wood_knock");
        cat.bird = bird;
        cat.roof = room;
        cat.benchAttachPoint = AddSeat<AttachPoint>("On the bench", new(.6f, .5f, .05f), triggersSit: false);
        room.attachpoints = [cat.benchAttachPoint];
        room.repeatedTapAction = () =>
        {
            // Does not interrupt a cat that is hunting.
            if (!cat.IsBusy) cat.TapReaction();
        };
        bird.rooftopTransform = AddMarker("Perch on the chimney", new(2.3f, 3.4f, 1.2f));
        room.Entered += () => bird.GoToRooftop(cat.SeekBird);
        Add(Toy.Sun(), new(-3.2f, 3.4f, 3.5f), scale: .9f)
            .AddTappableEffect<TappableEffect>(SFX.default_harp_gliss_short, new(0, 1, -1), BurstEffects.Glitter);
    }
}
