using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Kitchen sub-scene, with the kitchen area on the left, and the dinner table and garden door on the right.</summary>
sealed class KitchenScene : HouseRoom
{
    /// <summary>Z coordinate of the kitchen's back wall.</summary>
    const float BackWallZ = 1.7f;

    const float FurnitureZ = KitchenBuilder.FurnitureZ;

    static readonly Model smallCounter = Model.Create(static mesh => mesh.AddCounter(width: .95f, Palette.Lagoon));

    protected override void Build()
    {
        FoodFactory.Preload();
        var room = AddController<KitchenController>();
        // In front of the family, so that nobody hides the food that the player is dragging.
        room.foodDraggingZPos = -2.9f;
        room.cameraRefKitchenArea = new(new(-1.5f, 4.1f, -9.45f), new(-1.5f, 1.55f, 0));
        room.cameraRefDiningArea = room.cameraRefKitchenArea.Moved(x: 6.75f);
        LookFrom(room.cameraRefKitchenArea);
        // Keeps clear of the places where characters use the cupboard, the sink or the pot.
        room.kitchenFloorMark1 = AddMarker("Cook position", new(-3.05f, 0, -1.4f));
        room.kitchenFloorMark2 = AddMarker("Child position", new(.35f, 0, -.8f));
        room.prompts = Add<TimeOutPromptManager>();
        var kitchen = new KitchenBuilder(this, room, AddSoundSource("Sounds"));
        AddWalls();
        kitchen.AddHingedWindow("Window", new(-1.7f, 2.05f, BackWallZ - .12f), width: 1.8f, height: 1.5f, Palette.Poppy);
        AddWalkArea();

        AddFurniture(kitchen);
        room.KitchenCharacters = KitchenFamily.AddTo(kitchen);
        KitchenFamily.AddFoodThought(kitchen);
        room.dog = GardenDog.AddTo(kitchen, BackWallZ);
        AddRadioShelf();
        AddBackgroundMusic(AddRadio(kitchen.Sounds));
        AddOrnaments();
    }

    void AddWalls()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        ViewSettings.ambientLoop = GetClip("ambience_loop");
        Add(new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xF0C8A0)), Pattern.Plain(new(0xFCECB8)))
        {
            Width = 80,
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Tiles(new(0xA0DCC4)),
            Windows =
            [
                new(-5.2f, Width: 3.6f, Height: 3, SillHeight: 4.1f) { Panes = (1, 1) },
                new(2 * GardenDoor.X, Width: 2 * GardenDoor.Width, Height: 5.6f, SillHeight: 0) { Panes = (1, 1) },
            ],
        });
    }

    void AddWalkArea()
    {
        const float DoorX = GardenDoor.X;
        var floor = Add<WalkArea>();
        floor.Margin = .1f;
        floor.CellSize = .15f;
        floor.Outline =
        [
            new(-7, -2.55f), new(14, -2.55f), new(14, 1.3f), new(DoorX + .5f, 1.3f), new(DoorX + .5f, 2.1f), new(13, 2.1f), new(13, 3.4f),
            new(DoorX - .5f, 3.4f), new(DoorX - .5f, 1.45f), new(2.9f, 1.45f), new(2.9f, .3f), new(-7, .3f),
        ];
        Add<Obstacle>(DiningTable.Position.Add(z: .2f), name: "Table and chairs").Size = new(3.7f, 1.9f);
    }

    static void AddFurniture(KitchenBuilder kitchen)
    {
        var foodFactory = new FoodFactory(kitchen.Room);
        var table = DiningTable.AddTo(kitchen);
        kitchen.Room.dinnerTableActivity = table;
        kitchen.Room.KitchenActivities =
        [
            KitchenCupboard.AddTo(kitchen, foodFactory),
            KitchenSink.AddTo(kitchen),
            KitchenCooker.AddTo(kitchen),
            KitchenOven.AddTo(kitchen, foodFactory),
            KitchenFridge.AddTo(kitchen, foodFactory),
            table,
        ];
    }

    void AddRadioShelf()
    {
        AddFurniture("Counter", smallCounter, new(.69f, 0, FurnitureZ));
        AddFurniture("Shelf", HouseModels.CreateShelf(2.2f), new(.1f, 2.75f, BackWallZ - .27f));
    }

    /// <summary>Adds the kitchen radio and returns the sound source for its songs.</summary>
    SoundSource AddRadio(SoundSource sounds)
    {
        var radioToy = Add(Toy.Radio(Palette.Plum), new(.55f, 2.75f, BackWallZ - .3f), scale: .8f, name: "Radio");
        var radio = radioToy.Add<KitchenRadio>();
        radio.songs = [new(GetClip("mus_pizza_loop"), 108), new(GetClip("mus_spring_loop"), 112)];
        radio.loopAudioSource = AddInstrument("Songs");
        radio.sfxAudioSource = sounds;
        radio.clickOnClip = GetClip("switch_on");
        radio.clickOffClip = GetClip("switch_off");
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
        Add("Lamp", DiningTable.Position with { Y = 3.25f }).AddHangingLamp<KitchenLight>(Palette.Poppy);
        AddRug(Toy.RoundRug(Palette.Lagoon, Palette.Honey, radius: 4.3f), DiningTable.Position.Add(z: -.1f));
        AddRug(Toy.Rug(Palette.Lagoon, Palette.Milk, width: 7, depth: 2.6f), new(-2, 0, -.9f));
        AddOrnament(Toy.WateringCan(Palette.Poppy), new(-5.3f, 0, -.7f), sound: "splash", yaw: 160);
        AddOrnament(Toy.Kettle(Palette.Honey), new(.69f, CabinetParts.WorktopHeight, FurnitureZ), sound: "kettle_whistle", scale: .9f);
        AddOrnament(Toy.Jar(), new(-.55f, 2.75f, BackWallZ - .3f), sound: "click", scale: 1.3f);
        AddOrnament(Toy.Teapot(), new(-4.85f, 2.45f, FurnitureZ), sound: "chime", scale: 1.3f);
        AddOrnament(Toy.WallClock(Palette.Lagoon), new(3.3f, 3.05f, BackWallZ - .02f), sound: "clock");
        AddOrnament(Toy.Picture(PictureMotif.Flower), new(6.6f, 2.6f, BackWallZ - .08f), sound: "knock");
        AddOrnament(Toy.PetFood(), new(8.9f, 0, -1.2f), sound: "rattle");
        AddOrnament(Toy.PottedPlant(), new(10.4f, 0, 1.1f), sound: "leaves_rustle", scale: 1.7f);
        AddOrnament(Toy.Bin(), new(-6.1f, 0, FurnitureZ), sound: "bin");
    }
}
