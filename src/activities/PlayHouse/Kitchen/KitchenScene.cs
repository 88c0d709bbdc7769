using Toybox.Toys.Thoughts;
using static Mobbi.PlayHouse.HouseSounds;
using static Mobbi.PlayHouse.KitchenModels;

namespace Mobbi.PlayHouse;

/// <summary>
/// Sub-scene of the kitchen and its dining area, with the kitchen on the left, and the dinner table and the garden door on the right.
/// </summary>
sealed class KitchenScene : HouseRoom
{
    /// <summary>Z coordinate of the kitchen's back wall.</summary>
    const float BackWallZ = 1.7f;

    /// <summary>Z coordinate of the furniture along the kitchen's back wall.</summary>
    const float FurnitureZ = 1.15f;

    /// <summary>Z coordinate of characters who stand at the kitchen furniture and use it.</summary>
    const float WorkerZ = .1f;

    const float DoorX = 8.5f;
    const float DoorWidth = 1.7f;
    const float TableX = 5.3f;
    const float TableZ = -.65f;

    static readonly Clip bobbing = Toybox.Clip.Loop("Bobbing", seconds: 2, static (pose, t) =>
    {
        pose.Move(Joint.Root, y: .03f * Curves.SineWave(t, .5f));
        pose.Rotate(Joint.Root, z: 7 * Curves.SineWave(t, .5f, phase: .25f));
    });

    /// <summary>Animator controller for food that floats in the sink.</summary>
    static readonly AnimatorController floating =
        new("Floating", new AnimatorLayer("All", AnimatorState.Else(bobbing) with { SpeedParameter = "animSpeed" }))
        {
            Floats = ["animSpeed = 1"],
        };

    KitchenController room = null!;
    TimeOutPromptManager prompts = null!;
    SoundSource sounds = null!;

    protected override void Build()
    {
        Pantry.Preload();
        room = AddController<KitchenController>();
        room.cameraRefKitchenArea = new(new(-1.5f, 4.1f, -9.45f), new(-1.5f, 1.55f, 0));
        room.cameraRefDiningArea = room.cameraRefKitchenArea.Moved(x: 6.75f);
        LookFrom(room.cameraRefKitchenArea);
        // Keeps clear of the places where characters use the cupboard, the sink or the pot.
        room.kitchenFloorMark1 = AddMarker("Cook's place", new(-3.05f, 0, -1.4f));
        room.kitchenFloorMark2 = AddMarker("Children's place", new(.35f, 0, -.8f));
        room.prompts = Add<TimeOutPromptManager>();
        prompts = room.prompts;
        sounds = AddSoundSource("Sounds");
        AddWalls();

        var pantry = new Pantry(room);
        room.dinnerTableActivity = AddTable();
        room.KitchenActivities =
        [
            AddCupboard(pantry),
            AddSink(),
            AddCooker(),
            AddOven(pantry),
            AddFridge(pantry),
            room.dinnerTableActivity,
        ];
        room.KitchenCharacters =
        [
            AddCharacter<KitchenCharacterChild>(Family.Daughter, yaw: 200),
            AddCharacter<KitchenCharacterChild>(Family.Son, yaw: 215),
            AddCharacter<KitchenCharacterAdult>(Family.Mom, yaw: 150),
            AddCharacter<KitchenCharacterAdult>(Family.Dad, yaw: 150),
        ];
        AddFoodThought();
        room.dog = AddDog();
        AddRadioShelf();
        AddBackgroundMusic(AddRadio());
        AddOrnaments();
    }

    void AddWalls()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        ViewSettings.ambientLoop = HouseSounds.GetClip("ambience_loop");
        Add(new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xF0C8A0)), Pattern.Plain(new(0xFCECB8)))
        {
            Width = 80,
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Tiles(new(0xA0DCC4)),
            Windows =
            [
                new(-5.2f, Width: 3.6f, Height: 3, SillHeight: 4.1f) { Panes = (1, 1) },
                new(2 * DoorX, Width: 2 * DoorWidth, Height: 5.6f, SillHeight: 0) { Panes = (1, 1) },
            ],
        });
        AddSash("Window", new(-1.7f, 2.05f, BackWallZ - .12f), width: 1.8f, height: 1.5f, Palette.Poppy);
        AddWalkArea();
    }

    void AddWalkArea()
    {
        var floor = Add<WalkArea>();
        floor.Margin = .1f;
        floor.CellSize = .15f;
        floor.Outline =
        [
            new(-7, -2.55f), new(14, -2.55f), new(14, 1.3f), new(DoorX + .5f, 1.3f), new(DoorX + .5f, 2.1f), new(13, 2.1f), new(13, 3.4f),
            new(DoorX - .5f, 3.4f), new(DoorX - .5f, 1.45f), new(2.9f, 1.45f), new(2.9f, .3f), new(-7, .3f),
        ];
        Add<Obstacle>(new(TableX, 0, TableZ + .2f), name: "Table and chairs").Size = new(3.7f, 1.9f);
    }

    /// <summary>Adds a hinged sash that opens when tapped: a window or the glazed garden door.</summary>
    /// <param name="hinge">Position of the sash's lower corner at the hinge.</param>
    KitchenWindow AddSash(string name, Vector3 hinge, float width, float height, Colour colour)
    {
        var sash = AddFurniture(name, HouseModels.CreateSash(width, height, rows: 2, colour), hinge)
            .WithBoxCollider(new(width, height, .2f), new(-width / 2, height / 2, 0));
        var window = AddHingedDoor<KitchenWindow>(sash);
        window.fullyOpenAngle = new(0, -100, 0);
        return window;
    }

    T AddHingedDoor<T>(SceneObject leaf) where T : HingedDoor, new() => leaf.Add<T>(door =>
    {
        door.aSource = sounds;
        door.openClip = HouseSounds.GetClip("door_open");
        door.closeClip = HouseSounds.GetClip("door_close");
    });

    /// <summary>Adds a piece of furniture that can hold food.</summary>
    /// <param name="sound">Sound that is played when the furniture is tapped.</param>
    /// <param name="height">Height of the collider, in units. The food is above the collider.</param>
    T AddActivity<T>(string name, Model model, string sound, float x, float width, float height, Vector3 foodAt)
        where T : KitchenActivity, new()
    {
        var sceneObject = AddFurniture(name, model, new(x, 0, FurnitureZ))
            .WithBoxCollider(new(width, height, 1), new(0, height / 2, 0)).WithRattle(sound);
        var activity = sceneObject.Add<T>();
        activity.room = room;
        activity.aSource = sounds;
        // Characters stand beside the furniture, so that the player can see the food.
        activity.floorMark = AddMarker($"Before the {name}", new(x - .72f, 0, WorkerZ), yaw: 0);
        activity.foodItemSnapParent = sceneObject.AddChild($"In the {name}", foodAt).Transform;
        return activity;
    }

    CupboardActivity AddCupboard(Pantry pantry)
    {
        var cupboard = AddActivity<CupboardActivity>("Cupboard", KitchenModels.Cupboard, sound: "knock",
            x: -4.85f, width: 1.3f, height: CupboardShelf, foodAt: new(0, CupboardShelf, -.2f));
        cupboard.floorMark.Position = new(-4.3f, 0, WorkerZ);
        cupboard.respawningFoodPrefabs = pantry.CreateCupboardFood();
        cupboard.IsRespawningFood = true;
        return cupboard;
    }

    SinkActivity AddSink()
    {
        var sink = AddActivity<SinkActivity>("Sink", KitchenModels.Sink, sound: "splash",
            x: -3.4f, width: 1.6f, height: WorktopHeight + .1f, foodAt: new(0, WorktopHeight + .08f, -.15f));
        sink.IsProcessingFood = true;
        sink.animator = sink.foodItemSnapParent.Object.AddAnimator(floating);
        sink.loopSource = AddSoundSource("Running water", loop: "water_loop", volume: .6f);
        sink.suds = sink.Object.AddSuds<SudsMaster>(new(0, WorktopHeight + .12f, -.4f), columnCount: 4, width: .8f, bubbleSize: .3f);
        sink.faucets = [AddFaucet(sink, x: -.4f, Palette.Poppy), AddFaucet(sink, x: .4f, Palette.Ocean)];
        return sink;
    }

    static Faucet AddFaucet(SinkActivity sink, float x, Colour knob)
    {
        var (tap, jet) = sink.Object.AddTap("Faucet", new(x, WorktopHeight + .2f, .36f), knob, jetLength: .42f, yaw: x * 50);
        tap.AddChild("Foot", new(0, -.2f, 0)).WithModel(TapFoot);
        var faucet = tap.Add<Faucet>();
        faucet.animator = jet;
        faucet.suds = sink.suds;
        return faucet;
    }

    CookerActivity AddCooker()
    {
        var cooker = AddActivity<CookerActivity>("Cooker", KitchenModels.Cooker, sound: "pot",
            x: -1.85f, width: 1.5f, height: WorktopHeight + .45f, foodAt: default);
        cooker.IsProcessingFood = true;
        cooker.IsExecutableByChild = false;
        cooker.rotationGimbal = cooker.Object.AddChild("Hob", new(.1f, WorktopHeight + .07f, -.05f)).Transform;
        cooker.bobGimbal = cooker.rotationGimbal.Object.AddChild("Pot").WithModel(Pot).Transform;
        cooker.bobMaxHeight = .12f;
        var spoon = Add(Toy.WoodenSpoon(), new(-.25f, .2f, 0), scale: 1.4f, parent: cooker.bobGimbal);
        spoon.Transform.LocalEulerAngles = new(0, 0, 24);
        cooker.foodItemSnapParent.Parent = cooker.bobGimbal;
        cooker.foodItemSnapParent.LocalPosition = new(0, .48f, 0);
        cooker.steam = cooker.Object.AddSteam(new(.1f, WorktopHeight + .6f, .25f), size: .38f);
        cooker.loopSource = AddSoundSource("Simmering", loop: "bubbles_loop", volume: .6f);
        cooker.addFoodClip = HouseSounds.GetClip("plop");
        cooker.stirClip = HouseSounds.GetClip("pot");
        return cooker;
    }

    OvenActivity AddOven(Pantry pantry)
    {
        const float DoorBottom = OvenShelf - .1f;
        var oven = AddActivity<OvenActivity>("Oven", KitchenModels.Oven, sound: "knock",
            x: -.45f, width: 1.3f, height: DoorBottom, foodAt: new(0, OvenShelf, -.08f));
        AddDoor(oven, OvenDoor, hinge: new(.63f, DoorBottom, -.56f), width: 1.26f, height: .98f);
        oven.Object.AddTouchArea(new Vector3(1.3f, .4f, 1), new(0, OvenKnobsHeight, 0));
        // While the camera shows the dining area, only the open door of the oven is visible. Characters who use the oven have to stay in
        // view.
        oven.floorMarkForDiner.SetPose(new(1.4f, 0, WorkerZ - .3f), Angle.Euler(0, -60, 0));
        oven.IsProcessingFood = true;
        oven.IsExecutableByChild = false;
        oven.respawningFoodPrefabs = pantry.CreateOvenFood();
        oven.foodReadyDingClip = HouseSounds.GetClip("ding");
        oven.loopSource = AddSoundSource("Baking", loop: "oven_hum_loop");
        oven.steam = oven.Object.AddSteam(new(0, OvenShelf + .75f, -.55f), size: .3f);
        oven.glow = oven.Object.AddChild("Glow", new(0, OvenShelf + .4f, .33f)).WithModel(OvenGlow);
        oven.glow.IsActive = false;
        return oven;
    }

    FridgeActivity AddFridge(Pantry pantry)
    {
        const float DoorBottom = FridgeShelf - .12f;
        var fridge = AddActivity<FridgeActivity>("Fridge", KitchenModels.Fridge, sound: "rattle",
            x: 1.85f, width: 1.35f, height: DoorBottom, foodAt: new(0, FridgeShelf, -.08f));
        AddDoor(fridge, FridgeDoor, hinge: new(.66f, DoorBottom, -.56f), width: 1.32f, height: 1.32f);
        fridge.respawningFoodPrefabs = pantry.CreateFridgeFood();
        return fridge;
    }

    void AddDoor(DoorActivity appliance, Model model, Vector3 hinge, float width, float height)
    {
        var sceneObject = appliance.Object.AddChild($"{appliance.Name} door", hinge).WithModel(model)
            .WithBoxCollider(new(width, height, .18f), new(-width / 2, height / 2, 0));
        sceneObject.Add<PointerRelay>().Down = _ => appliance.HandleDoorPressed();
        appliance.door = AddHingedDoor<HingedDoor>(sceneObject);
        appliance.activeInArea = Area.Both;
        appliance.respawnDelay = 0;
        appliance.floorMarkForDiner = AddMarker("From the table", appliance.Transform.Position with { Z = WorkerZ - .3f }, yaw: 0);
        AddPrompt(sceneObject, appliance.NodAndClose);
    }

    void AddPrompt(SceneObject sceneObject, Action prompt) => sceneObject.Add<TimeOutPromptElement>(element =>
    {
        element.manager = prompts;
        element.Renderer = sceneObject.Require<Renderer>();
        element.DoPrompt = prompt;
    });

    DinnerTableActivity AddTable()
    {
        var sceneObject = Add(Toy.Table(FurnitureExtensions.Wood, width: 4.2f, depth: 2.3f), new(TableX, 0, TableZ), name: "Table")
            .WithRattle("knock");
        var table = sceneObject.Add<DinnerTableActivity>();
        table.room = room;
        table.aSource = sounds;
        table.activeInArea = Area.Dining;
        table.floorMark = AddMarker("Before the table", new(TableX - .9f, 0, TableZ - 1.1f), yaw: 40);
        table.foodItemSnapParent = table.Object.AddChild("On the table", new(0, 1.52f, -.3f)).Transform;
        Add(Toy.Plate(), new(0, 1.4f, -.3f), scale: 1.2f, parent: table.Transform);
        table.SitPegs =
        [
            AddChair(table, x: -.55f, z: .9f, yaw: 180, floorMark: new(-.7f, 0, 1.6f), priority: 1),
            AddChair(table, x: .55f, z: .9f, yaw: 180, floorMark: new(.7f, 0, 1.6f), priority: 1),
            AddChair(table, x: -1.5f, z: -.1f, yaw: 125, floorMark: new(-2.2f, 0, -.6f), priority: 2),
            AddChair(table, x: 1.5f, z: -.1f, yaw: 235, floorMark: new(2.2f, 0, -.6f), priority: 2),
        ];
        return table;
    }

    /// <summary>Adds a chair to the table and returns the peg on its seat. Positions are relative to the table.</summary>
    /// <param name="floorMark">Point from which characters hop onto the chair.</param>
    /// <param name="priority">See <see cref="SnapPegDinnerTable.Priority"/>.</param>
    SnapPegDinnerTable AddChair(DinnerTableActivity table, float x, float z, float yaw, Vector3 floorMark, int priority)
    {
        var position = table.Transform.Position.Add(x: x, z: z);
        Add(Toy.Chair(Palette.Milk, Palette.Poppy), position, yaw - 180, scale: 1.15f);
        var peg = AddSnapPeg<SnapPegDinnerTable>("Seat", position with { Y = .49f }, yaw);
        peg.table = table;
        peg.Priority = priority;
        peg.FloorMark = AddMarker("Beside the chair", table.Transform.Position + floorMark);
        return peg;
    }

    void AddFoodThought()
    {
        var foodThought = Add<FoodThought>(name: "Wish");
        foodThought.room = room;
        foodThought.thought = Add("Thought").AddThoughtBubble<PictureBubble>(width: 1.5f, cloudOffset: new(.55f, .75f));
        foodThought.thought.Picture = CreatePictureOfFullPlate();
    }

    static Texture CreatePictureOfFullPlate()
    {
        Portrait portrait = new()
        {
            Width = 256,
            Yaw = 0,
            Pitch = 24,
            Margin = .04f,
            Customise = static sceneObject =>
            {
                var plate = Toy.Plate();
                var apple = Toy.Apple();
                sceneObject.WithModel(plate.Model!, plate.Colour);
                sceneObject.AddChild("Apple", new(0, .08f, 0), scale: 2.6f).WithModel(apple.Model!, apple.Colour);
            },
        };
        return portrait.CreateTexture();
    }

    KitchenCharacter AddCharacter<T>(Appearance appearance, float yaw) where T : KitchenCharacter, new()
    {
        var character = AddPerson<T>(appearance, default, yaw);
        character.Require<Animator>().Controller = HouseAnimators.Hungry;
        character.room = room;
        character.voice = new(appearance);
        character.zPos = -1.9f;
        // The small radius lets characters pass each other in front of the table.
        character.Add<Walker>(static walker =>
        {
            walker.Speed = 2.4f;
            walker.Radius = .12f;
        });
        character.ItemHoldParent = character.Object.AddChild("Hands").Transform;
        var hands = character.ItemHoldParent.Add<HandsFollower>();
        hands.left = character.Object.Require(HoldSockets.LeftHand).Transform;
        hands.right = character.Object.Require(HoldSockets.RightHand).Transform;
        character.eatingParticles = character.Object.AddCrumbs();
        AddPrompt(character.Object, character.Prompt);
        return character;
    }

    KitchenDog AddDog()
    {
        var hiddenPoint = AddMarker("In the garden", new(DoorX + 3.8f, 0, 2.8f));
        var dog = AddPugFigure<KitchenDog>(hiddenPoint.Position, yaw: 270);
        dog.room = room;
        dog.zPos = -2.2f;
        dog.refOutsideHidden = hiddenPoint;
        dog.refOutsideBehindDoor = AddMarker("Behind the door", new(DoorX + .1f, 0, BackWallZ + .75f), yaw: 195);
        AddGardenDoor(dog);
        dog.tapColliders = [.. dog.Object.GetAllInChildren<Collider>()];
        dog.Add<Walker>(static walker =>
        {
            walker.Speed = 3;
            walker.Radius = .3f;
        });
        SetVoice(dog);
        dog.eatingParticles = dog.Object.AddCrumbs();
        return dog;
    }

    void AddGardenDoor(KitchenDog dog)
    {
        dog.door = AddSash("Garden door", new(DoorX + DoorWidth / 2, 0, BackWallZ - .12f), DoorWidth, height: 2.8f, Palette.Lagoon);
        dog.door.Pressed += dog.KitchenDoorTapped;
    }

    static void SetVoice(KitchenDog dog)
    {
        dog.whineClips = GetClipVariants("pug_whine");
        dog.barkClips = GetClipVariants("pug_bark");
        dog.gruntClips = GetClipVariants("pug_sniff");
        dog.munchClips = GetClipVariants("munch");
    }

    void AddRadioShelf()
    {
        AddFurniture("Counter", SmallCounter, new(.69f, 0, FurnitureZ));
        AddFurniture("Shelf", HouseModels.CreateShelf(2.2f), new(.1f, 2.75f, BackWallZ - .27f));
    }

    /// <summary>Adds the kitchen's radio and returns the sound source of its songs.</summary>
    SoundSource AddRadio()
    {
        var radioToy = Add(Toy.Radio(Palette.Plum), new(.55f, 2.75f, BackWallZ - .3f), scale: .8f, name: "Radio");
        var radio = radioToy.Add<KitchenRadio>();
        radio.songs = [new(HouseSounds.GetClip("mus_pizza_loop"), 108), new(HouseSounds.GetClip("mus_spring_loop"), 112)];
        radio.loopAudioSource = AddInstrument("Songs");
        radio.sfxAudioSource = sounds;
        radio.clickOnClip = HouseSounds.GetClip("switch_on");
        radio.clickOffClip = HouseSounds.GetClip("switch_off");
        radio.animator = radioToy.AddAnimator(Radios.Controller);
        radio.particles = Add(Radios.Notes).Require<ParticleSystem>();
        radio.particles.Add<Satelite>(satellite =>
        {
            satellite.pivot = radioToy.Transform;
            satellite.radius = .6f;
        });
        return radio.loopAudioSource;
    }

    void AddOrnaments()
    {
        Add("Lamp", new(TableX, 3.25f, TableZ)).AddHangingLamp<KitchenLight>(Palette.Poppy);
        AddRug(Toy.RoundRug(Palette.Lagoon, Palette.Honey, radius: 4.3f), new(TableX, 0, TableZ - .1f));
        AddRug(Toy.Rug(Palette.Lagoon, Palette.Milk, width: 7, depth: 2.6f), new(-2, 0, -.9f));
        AddOrnament(Toy.WateringCan(Palette.Poppy), new(-5.3f, 0, -.7f), sound: "splash", yaw: 160);
        AddOrnament(Toy.Kettle(Palette.Honey), new(.69f, WorktopHeight, FurnitureZ), sound: "kettle_whistle", scale: .9f);
        AddOrnament(Toy.Jar(), new(-.55f, 2.75f, BackWallZ - .3f), sound: "click", scale: 1.3f);
        AddOrnament(Toy.Teapot(), new(-4.85f, 2.45f, FurnitureZ), sound: "chime", scale: 1.3f);
        AddOrnament(Toy.WallClock(Palette.Lagoon), new(3.3f, 3.05f, BackWallZ - .02f), sound: "clock");
        AddOrnament(Toy.Picture(motif: 2), new(6.6f, 2.6f, BackWallZ - .08f), sound: "knock");
        AddOrnament(Toy.PetFood(), new(8.9f, 0, -1.2f), sound: "rattle");
        AddOrnament(Toy.PottedPlant(), new(10.4f, 0, 1.1f), sound: "leaves_rustle", scale: 1.7f);
        AddOrnament(Toy.Bin(), new(-6.1f, 0, FurnitureZ), sound: "bin");
    }
}
