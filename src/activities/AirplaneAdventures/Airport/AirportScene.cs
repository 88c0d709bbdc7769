using Toybox.Toys.Sounds;
using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Scene of the airport: a terminal with a toilet, an X-ray machine, three seats and a moving walkway, and an airliner outside.
/// </summary>
sealed class AirportScene : SubScene
{
    // Z coordinate of the airport's moving walkway, and of all dragged objects.
    const float FrontZ = -.7f;

    // Z coordinate of the terminal's back wall.
    const float WallZ = 4.2f;

    // Scale of the airport visitors, and of the seats, cabins and plane that they use.
    const float TravellerScale = 1.15f;

    static readonly Colour teal = new(0x2FB5B0);

    AtTheAirportController airport = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        AddAirportController();
        AddTerminal();
        AddAirfield();
        AddStations();
        AddWalkway();
        AddPrefabs();
        AddAirliner();
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.Day with
        {
            SkyBottomOffset = .42f, FogRange = new(16, 110), GroundLight = new(.3f, .33f, .3f), Vignette = .12f,
        };
        LightingZone.ShadowBounds = new(new(-20, -1, -8), new(20, 13, 26));
        ViewSettings.cameraRef.LocalPosition = new(.05f, 5.3f, -9);
        ViewSettings.gyroPivotRef.LocalPosition = new(.05f, 1.65f, 3);
        ViewSettings.overrideFOV = 37;
        ViewSettings.fourToThreeScreenCamOffset = 3.6f;
        ViewSettings.musicLoop = AirplaneSounds.Book.GetClip("mus_takeoff_loop");
        ViewSettings.ambientLoop = AirplaneSounds.Book.GetClip("ambience_terminal_loop");
    }

    void AddAirportController()
    {
        airport = AddController<AtTheAirportController>();
        airport.audioAsset = new SoundBank(this, AirplaneSounds.Book).WithIds<AudioId>().WithIds("Jump_Generic")
            .Map(nameof(AudioId.XRay_On), sound: "scan_on").MapLoop(nameof(AudioId.XRay_Loop), sound: "scan");
        airport.voAudioAsset = new SoundBank(this, AirplaneSounds.Book, name: "Voices").WithIds(nameof(AudioId.RandomFart))
            .WithIds(AirplaneSounds.GetIdsInAllVoices("Gazzle", "Freak", "KnockDown", "Celebrate", "Laugh", "Sing", "LooseBalance",
                "Scream", "NeedToPee"));
        airport.aSourceOther = airport.Object.Add<SoundSource>();
    }

    // Adds the templates of the visitors, suitcases and airliners that are copied during play.
    void AddPrefabs()
    {
        Appearance[] travellers =
        [
            Characters.Amara, Characters.Leo, Characters.Grandmother, Characters.Singh, Characters.Zuri, Characters.Explorer,
            Characters.Layla, Characters.Grandfather,
        ];
        airport.adultVisitorsPrefabs = Array.ConvertAll(travellers, AddVisitorTemplate);
        airport.suitcasePrefab = AddSuitcaseTemplate();
        var planeTemplate = AddAirliner();
        planeTemplate.IsActive = false;
        airport.planesPrefabs = [planeTemplate];
        airport.planeTopTextures = [Palette.Honey, Palette.Plum, Palette.Leaf, Palette.Carrot, Palette.Poppy];
    }

    void AddTerminal()
    {
        Add(new FloorPanel(Pattern.Checks(new(0xD2E6DE), new(0xB4DAD4)) with { Size = 1.3f }) { Width = 64, BackZ = 2 * WallZ });
        Add(new WallPanel(Pattern.Plain(teal.Mix(Palette.Milk, .3f)))
        {
            LowerPattern = Pattern.Tiles(teal),
            Windows = [new(10.4f, Width: 26, Height: 12, SillHeight: 0) { Panes = (1, 1) },
                new(-17, Width: 7, Height: 6, SillHeight: 5) { Panes = (2, 2) }],
        }, new(0, 0, WallZ));
        Add(TerminalModels.GlassWall, new(-1.3f, 0, WallZ));
        Add(TerminalModels.DeparturesBoard, new(-3.6f, 4.35f, WallZ - .1f)).AddTapResponse(sound: "tannoy");
        Add(Toy.PottedPlant(), new(-6.4f, 0, 3.2f), scale: 1.5f).MakeCollidersTriggers().AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.PottedPlant(Palette.Honey), new(7.1f, 0, 2.8f), scale: 1.5f).MakeCollidersTriggers()
            .AddTapResponse(sound: "sfx_leaves_rustle");
        this.AddInvisibleWall(FrontZ - 1.1f);
        this.AddInvisibleWall(WallZ + .3f);
        var floor = Add<WalkArea>();
        floor.Outline = [new(-12, FrontZ - 1), new(12, FrontZ - 1), new(12, WallZ), new(-12, WallZ)];
        floor.Margin = .3f;
    }

    void AddAirfield()
    {
        Add(new FloorPanel(Pattern.Slabs(new(0x9FAAC0))) { Width = 80, FrontZ = 2 * WallZ, BackZ = 18, IsSolid = false });
        Add(new FloorPanel(Pattern.Plain(new(0x76809C))) { Width = 96, FrontZ = 18, BackZ = 25, IsSolid = false });
        Add(AirfieldModels.RunwayMarks, new(0, 0, 10.8f));
        Add(new FloorPanel(Pattern.Grass()) { Width = 112, FrontZ = 25, BackZ = 38, IsSolid = false });
        Add(Skyline.Hills() with { Height = .45f }, new(0, 0, 19));
        Add(Toy.AirportTower(), new(9.3f, 0, 16), scale: .8f).AddTapResponse(sound: "radar");
        AddFunfair();
        AddWindsock();
        AddFarPlane();
    }

    void AddFunfair()
    {
        var funfair = Add("Funfair", new(-.2f, 0, 18));
        funfair.AddTapResponse(sound: "ferris_wheel_on_tap");
        var model = Add(Toy.FerrisWheel(), scale: .72f, parent: funfair.Transform);
        model.Require<Animator>().IsEnabled = false;
        var ferrisWheel = model.Add<FerrisWheel>();
        ferrisWheel.wheel = model.Require(Joint.Rotor);
        ferrisWheel.cabins = [.. ferrisWheel.wheel.Children];
    }

    void AddWindsock()
    {
        var pole = Add(AirfieldModels.WindsockPole, new(5.8f, 0, 17));
        pole.AddTapResponse(sound: "flag_flutter");
        var sock = pole.AddChild("Sock", new(0, 4.8f, 0)).AddRenderer(AirfieldModels.Windsock).Transform;
        sock.LocalEulerAngles = new(0, 0, 100);
        pole.Add<Windsock>().windsockPivot = sock;
    }

    void AddFarPlane()
    {
        var cameo = Add<BackgroundPlaneCameo>();
        cameo.transitionData = ViewSettings;
        cameo.planeGroup = Add("Far plane", angles: new(-22, 90, 0)).Transform;
        cameo.planeRenderer = cameo.planeGroup.Object.AddChild("Picture", angles: new(0, -90, 0)).Add<SpriteRenderer>();
        cameo.planeRenderer.Texture = new Portrait(Toy.Airliner()) { Yaw = 100, Width = 128 }.CreateTexture();
        cameo.planeRenderer.Size = new(1.5f);
        cameo.centerXPosition = 4.5f;
        cameo.spawnYPosition = 3;
        cameo.zDepthPosition = 19;
    }

    void AddStations()
    {
        airport.gateSpawnStation = OpenToVisitors(Add<Station>(name: "Gate"), new(-9.8f, 0, .7f));
        airport.planeBoardingStation = OpenToVisitors(Add<Station>(name: "Boarding"), new(.9f, 0, 3.4f), yaw: 0);
        airport.gateArriveStation = OpenToVisitors(Add<WaitingArea>(), default);
        airport.gateArriveStation.waitingSpots =
        [
            AddWaitingSpot(1.9f, 1.4f, yaw: 220),
            AddWaitingSpot(.6f, 1.3f, yaw: 140),
            AddWaitingSpot(-2.6f, -.9f, yaw: 215),
            AddWaitingSpot(-3.9f, -.8f, yaw: 140),
            AddWaitingSpot(-.8f, 1.6f, yaw: 160),
        ];
        airport.toiletStation = AddToilet();
        airport.xRayStation = AddXRay();
        airport.seatStations = [AddSeat(3.1f), AddSeat(4.3f), AddSeat(5.5f)];
    }

    Transform AddWaitingSpot(float x, float z, float yaw) => Add("Spot", new(x, 0, z), new(0, yaw, 0)).Transform;

    Toilet AddToilet()
    {
        var toilet = AddCabin<Toilet>(CabinModels.Toilet, -4.55f, Palette.Blossom.Mix(Palette.Berry, .3f));
        AddPeg(toilet, CabinModels.ToiletHeight, isSeat: true);
        toilet.doorTransform.Object.AddChild("Heart", new(1.4f, 1.15f, .12f)).AddRenderer(CabinModels.ToiletDoorHeart);
        return toilet;
    }

    Station AddSeat(float x)
    {
        var model = Add(TerminalModels.Seat, new(x, 0, 2.3f), yaw: 180, TravellerScale);
        var seat = OpenToVisitors(model.Add<Station>(), new(x, 0, 1.2f));
        model.Add<Obstacle>().Size = new(2, 1.4f);
        // Only the backrest is touchable, so that touches on a seated visitor reach the visitor.
        model.AddTouchArea(new Vector3(1.9f, 1.9f, .3f), new(0, TerminalModels.SeatHeight + .5f, -.85f));
        model.AddTapResponse();
        AddPeg(seat, TerminalModels.SeatHeight, isSeat: true);
        seat.OnItemAssign += AtTheAirportController.ItemAssignedToStation;
        return seat;
    }

    XRayMachine AddXRay()
    {
        var machine = AddCabin<XRayMachine>(CabinModels.XRay, -2.4f, Palette.Sky);
        machine.airport = airport;
        AddPeg(machine, CabinModels.PlatformHeight + .35f, isSeat: false).OnItemAssign += machine.HandleItemOnPeg;
        AddXRayScreen(machine);
        machine.gazzlePoints = [AddGazePoint(-3, 4), AddGazePoint(0, 0), AddGazePoint(3, 4)];
        return machine;

        Transform AddGazePoint(float x, float y) => machine.Object.AddChild("Gaze point", new(x, y, 3)).Transform;
    }

    static void AddXRayScreen(XRayMachine machine)
    {
        var door = machine.doorTransform.Object;
        machine.doorRenderer = door.AddChild("Screen", new(1.35f, 1.08f, .12f), new(0, 180, 0)).Add<SpriteRenderer>();
        machine.doorRenderer.Texture = XRayPictures.Blank;
        machine.doorRenderer.Size = new(2.25f, 2);
        machine.adultXRayTex = XRayPictures.Adult;
        machine.childXRayTex = XRayPictures.Child;
        machine.luggageXRayTexs = XRayPictures.Luggage;
        machine.Animator = door.AddChild("Bar", new(1.35f, .16f, .2f)).WithModel(CabinModels.ScanBar).Add<Animator>();
        machine.Animator.Controller = AirportAnimators.Scanner;
    }

    T AddCabin<T>(Toy model, float x, Colour doorColour) where T : Cabin, new()
    {
        var cabin = OpenToVisitors(Add(model, new(x, 0, 3), yaw: 180, TravellerScale).Add<T>(), new(x, 0, 1.5f));
        cabin.Object.Add<Obstacle>().Size = new(3.5f, 2.6f);
        cabin.audioSourceAsset = airport.audioAsset;
        cabin.openSxfID = nameof(AudioId.Door_Cabin_Open);
        cabin.closeSfxID = nameof(AudioId.Door_Cabin_Close);
        var door = cabin.Object.AddChild("Door", new(-1.4f, .32f, 1.3f)).AddRenderer(CabinModels.Door);
        door.Colour = doorColour;
        door.Object.AddTouchArea(new(2.8f, 2.2f, .3f), new(1.4f, 1.1f, 0));
        cabin.doorTransform = door.Transform;
        cabin.Object.AddTouchArea(new(3.4f, 5.8f, .3f), new(0, 2.9f, -1.2f));
        cabin.Object.AddTapHandler(cabin.OnDoorTap);
        return cabin;
    }

    static StationSnapPeg AddPeg(Station station, float height, bool isSeat)
    {
        var peg = station.Object.AddChild("Peg", new(0, height, 0)).Add<StationSnapPeg>();
        peg.parentStation = station;
        peg.IsSitPegForHuman = isSeat;
        station.StationPeg = peg;
        return peg;
    }

    T OpenToVisitors<T>(T station, Vector3 position, float yaw = 180) where T : Station
    {
        station.FloorMark = Add("Floor mark", position, new(0, yaw, 0)).Transform;
        station.OnCharacterArrive += AtTheAirportController.VisitorArrivedToStation;
        return station;
    }

    void AddWalkway()
    {
        var model = Add(WalkwayModels.Walkway, new(1.2f, 0, FrontZ));
        var belt = model.AddChild("Moving walkway", angles: new(0, -90, 0)).Add<HumanConveyorBelt>();
        belt.airport = airport;
        belt.beltCollider =
            belt.Object.AddTouchArea(new(WalkwayModels.Width - .6f, .7f, WalkwayModels.Length), new(0, .3f, 0));
        belt.beltRenderer = model.AddChild("Slats").WithModel(WalkwayModels.Slats).Add<BeltSlats>();
        belt.beltRenderer.slatSpacing = WalkwayModels.SlatSpacing;
        airport.conveyorBelt = belt;
    }

    SceneObject AddVisitorTemplate(Appearance appearance)
    {
        var person = AddVisitorBody(appearance);
        var visitor = person.AddCharacter<AirportVisitor>();
        visitor.airport = airport;
        visitor.isChild = appearance.Age.IsChild;
        visitor.dragZPos = FrontZ;
        visitor.ItemHoldParent = person.Require(HoldSockets.BothHands).AddChild("Hands").Transform;
        visitor.snapRefTransform = person.AddChild("Chest", new(0, 1, 0)).Transform;
        SetVoice(visitor, AirplaneSounds.GetVoicePrefix(appearance));
        return person;
    }

    SceneObject AddVisitorBody(Appearance appearance)
    {
        var person = Add(Toy.RoundPerson(appearance), scale: TravellerScale);
        person.IsActive = false;
        person.Require<Animator>().Controller = AirportAnimators.Visitor;
        person.Add<PhysicsBody>().IsDynamic = false;
        var walker = person.Add<Walker>();
        // The walking radius is narrower than the body, so that visitors can pass through a crowd.
        walker.Radius = .25f;
        // Walking visitors do not collide. This trigger detects when two of them are close to each other.
        person.AddChild("Elbow room").AddTouchArea(new(1.7f, 1.4f, 1.5f), new(0, 1.5f, 0));
        return person;
    }

    static void SetVoice(AirportVisitor visitor, string voice)
    {
        visitor.hiClip = Sound.GetClip($"{voice}_Hello");
        visitor.gazzleAudoID = $"{voice}_Gazzle";
        visitor.freakAudioID = $"{voice}_Freak";
        visitor.knockDownAudioID = $"{voice}_KnockDown";
        visitor.celebrateAudioID = $"{voice}_Celebrate";
        visitor.laughAudioID = $"{voice}_Laugh";
        visitor.singAudioID = $"{voice}_Sing";
        visitor.loosingBalanceAudioID = $"{voice}_LooseBalance";
        visitor.screamAudioID = $"{voice}_Scream";
        visitor.needToPeeAudioID = $"{voice}_NeedToPee";
    }

    SceneObject AddSuitcaseTemplate()
    {
        var item = Add(TerminalModels.Suitcase);
        item.IsActive = false;
        item.Add<Obstacle>().Size = new(1.3f, .5f);
        var suitcase = item.Add<Suitcase>();
        suitcase.airport = airport;
        suitcase.textures = [Palette.Poppy, Palette.Plum, Palette.Ocean, Palette.Leaf, Palette.Carrot];
        suitcase.MakeThrowable(grip: new(0, .85f, -.3f), FrontZ);
        return item;
    }

    SceneObject AddAirliner()
    {
        var root = Add(AirlinerModel.Toy, new(2.5f, 0, 6.9f), scale: TravellerScale).MakeCollidersTriggers();
        var plane = root.Add<BigAirplane>();
        plane.airport = airport;
        plane.animator = root.Require<Animator>();
        plane.hullRenderer = root.Require<ModelRenderer>();
        plane.lid = PlaneParts.AddLid(root, openAngle: 31, out plane.planeTopRenderer);
        plane.SetTopTexture(Palette.Poppy);
        plane.sitPegs =
        [
            .. PlaneParts.AddSeats(root),
            root.AddPeg("Back seat", new(3.6f, 3.7f, 0), PlaneParts.SeatYaw, isSeat: true),
            root.AddPeg("Back seat", new(5.2f, 3.7f, 0), PlaneParts.SeatYaw, isSeat: true),
        ];
        plane.luggagePegs = [root.AddPeg("Luggage spot", new(1.4f, 1.5f, -2)), root.AddPeg("Luggage spot", new(2.5f, 1.5f, -3.3f))];
        foreach (var peg in plane.sitPegs) peg.OnItemAssign += plane.ItemAssignedToPassengerPeg;
        foreach (var peg in plane.luggagePegs) peg.OnItemAssign += BigAirplane.ItemAssignedToLuggagePeg;
        root.AddTapHandler(plane.LidTapped);
        return root;
    }
}
