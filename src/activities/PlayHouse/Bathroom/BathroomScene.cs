using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Bathroom sub-scene, with a toilet and a sink on the left and a bathtub on the right.</summary>
sealed class BathroomScene : HouseRoom
{
    /// <summary>Z coordinate of the bathroom's back wall.</summary>
    const float BackWallZ = 1.5f;

    /// <summary>Z coordinate where characters stand and walk in the bathroom.</summary>
    const float AisleZ = -1.25f;

    static readonly Model cabinetModel = HouseModels.CreateChest(drawerY: .04f, Palette.Lagoon);

    protected override void Build()
    {
        SetUpView();
        AddWalls();
        var room = AddRoomController();
        var bubbleGun = BubbleGunPrefab.AddTo(this);
        AddSpots(room, bubbleGun);
        room.kid = AddFigure<BathroomKid>(room, Family.SonInBathingSuit, "Kid", new(-.6f, 0, AisleZ));
        room.parentVisits = AddParentVisits(room);
        AddCabinet(bubbleGun);
        AddWindow(room.oneShotAudio);
        AddPlant(room.oneShotAudio);
        AddOrnaments();
        Arrived += () => Preload(room.spots.Bathtub.Faucet.StartFaucetClip, room.parentVisits.knockClip);
        Arrived += room.kid.voice.Preload;
        AddBackgroundMusic().IsMuted = () => room.spots.Sink.IsWashingHands;
    }

    void SetUpView()
    {
        LookFrom(new(new(.05f, 3.4f, -8.85f), new(.05f, 1.74f, 0)));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Sunset);
        ViewSettings.ambientLoop = GetClip("ambience_house_loop");
    }

    void AddWalls() =>
        Add(new RoomBackdrop(Pattern.Checks(new(0xEAF6F6), new(0xBFE4EA)), Pattern.Waves(new(0xE4F6F4), new(0xCDEEF0)))
        {
            WallZ = BackWallZ / ToyScale,
            LowerPattern = Pattern.Tiles(new(0x68CCD8), Palette.Milk),
            LowerHeight = 3.8f,
            Windows = [new(6, Width: 3.6f, Height: 3.4f, SillHeight: 4.6f) { Panes = (1, 1) }],
            View = Skyline.Town(),
        });

    BathroomController AddRoomController()
    {
        var room = AddController<BathroomController>();
        room.oneShotAudio = AddSoundSource("Sounds");
        room.loopAudio = AddSoundSource("Loop");
        room.waterLoopAudio = AddSoundSource("Running water", volume: .6f);
        room.Dimensions = new(-3.7f, 3.8f);
        room.cameraPosPrivacy = AddMarker("Privacy", new(2.7f, 1.6f, .3f));
        return room;
    }

    void AddSpots(BathroomController room, BathroomBubbleGun bubbleGun)
    {
        var bathroom = new BathroomBuilder(this, room);
        var sink = WashstandPrefab.AddTo(bathroom);
        var canvas = AddCanvas("Hand washing", new(2000, 1500), distance: 2.5f);
        sink.handwashingActivity = HandwashingPrefab.Build(canvas, AddInstrument("Washing song"));
        var toilet = ToiletPrefab.AddTo(bathroom, standbyZ: AisleZ);
        var stool = AddStool(bathroom);
        var bathtub = BathtubPrefab.AddTo(bathroom, bubbleGun);
        room.toiletEffects = ToiletPrefab.AddEffects(this);
        room.spots = new(sink, toilet, stool, bathtub, AddBathMat(bathroom));
    }

    BathroomStool AddStool(BathroomBuilder bathroom)
    {
        var stool = AddOrnament(Toy.Stool(Palette.Lime), new(.45f, 0, .35f), sound: "creak", scale: 1.15f);
        return bathroom.AddSpot<BathroomStool>(stool, travel: new(.55f, 0, -.75f), peg: new(.45f, .48f, .3f), yaw: 150);
    }

    BathroomRug AddBathMat(BathroomBuilder bathroom)
    {
        Vector3 centre = new(1.5f, 0, AisleZ);
        var mat = AddRug(Toy.BathMat(Palette.Honey), new(1.7f, 0, AisleZ - .05f), scale: 1.5f);
        mat.Name = "Rug";
        var rug = bathroom.AddSpot<BathroomRug>(mat, travel: centre, peg: centre, yaw: 180, isSeat: false);
        rug.WaterSplash = [mat.AddSplash(new(-1.1f, .05f, -.1f), size: .45f), mat.AddSplash(new(.8f, .05f, .1f), size: .45f)];
        return rug;
    }

    T AddFigure<T>(BathroomController room, Appearance appearance, string name, Vector3 position) where T : BathroomCharacter, new()
    {
        var figure = AddPerson<T>(appearance, position, name: name);
        figure.room = room;
        figure.voice = new(appearance);
        var seatPegs = room.spots.List().Where(spot => spot != room.spots.Rug).Select(spot => spot.OccupyPeg);
        figure.AddSnapPegs(seatPegs);
        figure.BathtubOccupantFocalPoint = AddMarker("Bather", new(2.4f, 1.4f, .1f));
        figure.CameraFocalPoint = OwnCamera.Transform;
        figure.splashes = [figure.Object.AddSplash(new(0, .1f, 0), size: 1.7f), figure.Object.AddSplash(new(0, 2.5f, 0), size: 1.2f)];
        return figure;
    }

    ParentVisitController AddParentVisits(BathroomController room)
    {
        var visits = Add<ParentVisitController>();
        visits.room = room;
        visits.parentStageRight = AddMarker("Stage right", new(7.4f, 0, AisleZ - .25f), yaw: 270);
        visits.mom = AddFigure<BathroomParent>(room, Family.Mom, "Mom", visits.parentStageRight.Position);
        visits.dad = AddFigure<BathroomParent>(room, Family.Dad, "Dad", visits.parentStageRight.Position);
        visits.dad.Object.IsActive = false;
        visits.mom.Object.IsActive = false;
        visits.knockClip = GetClipVariants("knock_door")[0];
        visits.urgentKnockClip = GetClip("urgent_knock");
        return visits;
    }

    void AddCabinet(BathroomBubbleGun bubbleGun)
    {
        var cabinetObject = AddFurniture("Cabinet", cabinetModel, new(.75f, 2.05f, BackWallZ - .4f))
            .WithBoxCollider(new(1.2f, .65f, .8f), new(0, .3f, 0));
        var cabinet = cabinetObject.Add<BathroomCabinet>();
        cabinet.drawer = cabinetObject.AddDrawer(new(0, .04f, -.38f), Palette.Blossom);
        cabinet.bubbleGun = bubbleGun;
    }

    void AddWindow(SoundSource sounds)
    {
        const float Width = 1.8f;
        const float Height = 1.7f;
        var sash = AddFurniture("Window", HouseModels.CreateSash(Width, Height, rows: 2, Palette.Honey), new(3.9f, 2.3f, BackWallZ - .12f))
            .WithBoxCollider(new(Width, Height, .15f), new(-Width / 2, Height / 2, 0));
        var window = sash.Add<BathroomWindow>();
        window.hingeTransform = sash.Transform;
        window.aSource = sounds;
        window.openClip = GetClip("window_open");
        window.closeClip = GetClip("window_close");
        window.openRotation = new(0, -100, 0);
        window.autoCloseDelay = 4;
    }

    void AddPlant(SoundSource sounds)
    {
        var plant = Add("Plant", new(1, 2.66f, BackWallZ - .45f)).Add<BathroomPlant>();
        Add(Toy.PottedPlant(), scale: .75f, parent: plant.Transform);
        plant.aSource = sounds;
        plant.aClip = GetClipVariants("leaves_rustle");
    }

    void AddOrnaments()
    {
        Add("Lamp", new(-.55f, 3.6f, -.2f)).AddHangingLamp<BathroomLight>(Palette.Carrot);
        AddOrnament(Toy.Mirror(), new(-1.75f, 2.05f, BackWallZ - .08f), sound: "sparkle", scale: 1.1f);
        AddOrnament(Toy.Shampoo(), new(.45f, 2.66f, BackWallZ - .45f), sound: "squeeze");
        AddOrnament(Toy.HungTowel(Palette.Plum), new(-3.45f, 3.05f, BackWallZ - .15f), sound: "cloth");
        AddOrnament(Toy.ToiletPaper(), new(-4.3f, 0, .5f), sound: "paper");
        AddOrnament(Toy.LaundryBasket(), new(5.1f, 0, .9f), sound: "cloth");
        AddOrnament(Toy.RubberDuck(), new(-1.2f, 0, -1.85f), sound: "squeak", yaw: -30, scale: .8f);
        AddOrnament(Toy.WashingMachine(), new(-5.4f, 0, 1), sound: "rattle");
    }
}
