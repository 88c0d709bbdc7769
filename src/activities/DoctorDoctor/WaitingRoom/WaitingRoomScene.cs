using Mobbi.Interactions;
using Mobbi.Paths;
using Toybox.Toys.Thoughts;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Sub-scene of the waiting room: a sunny room with windows to the garden. There are stools on the left, a rocking horse and a slide in the
/// middle, and the doctor enters from the right.
/// </summary>
sealed class WaitingRoomScene : PracticeRoom
{
    const float BackWallZ = 4.6f;
    const float TerraceHeight = 4;

    /// <summary>Z coordinate of the aisle at the front of the room, where figures can pass the furniture.</summary>
    const float AisleZ = -1.6f;

    WR_SceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 6.7f, -18.4f), new(0, 3.65f, 0), ambience: "clock", tune: null);
        LightingZone.Lighting = LightingPresets.RoomByDay;
        room = AddController<WR_SceneController>();
        AddFloor();
        AddWalls();
        AddOrnaments();
        AddSeats();
        AddPlayroom();
        AddShelfAndDiscoBall();
        AddFigures();
        AddGarden();
    }

    void AddFloor() => Add(new FloorPanel(Pattern.Boards(new(0xF0BC5E))) { BackZ = BackWallZ });

    void AddWalls()
    {
        WallWindow[] windows =
        [
            new(-6.4f, Width: 4.6f, Height: 3.6f, TerraceHeight + .3f) { Panes = (1, 1) },
            new(7.4f, Width: 4.6f, Height: 3.6f, TerraceHeight + .3f) { Panes = (1, 1) },
        ];
        // The back wall has no collider, so that the player can tap the pug through an open window.
        Add(new WallPanel(Pattern.Dots(new(0xF8957E), new(0xFAA892)))
        {
            LowerPattern = Pattern.Plain(new(0xFFF0D8)),
            LowerHeight = 2.8f,
            Windows = windows,
        }, new(0, 0, BackWallZ));
        room.windows.AddRange(windows.SelectMany(window => this.AddCasements(window, BackWallZ, Palette.Milk)));
    }

    void AddOrnaments()
    {
        Add(Toy.WallClock(Palette.Ocean), new(3.6f, 7.2f, BackWallZ - .1f)).Add<WR_Clock>();
        Add(Toy.Abacus(), new(8.6f, 0, 3.7f), scale: 1.3f).Add<WR_Abacus>();
        AddOrnament(Toy.PottedPlant(Palette.Lagoon), new(-10.4f, 0, 3.6f), sound: "sfx_leaves_rustle", scale: 1.6f);
        AddOrnament(Toy.ToyChest(), new(11.4f, 0, 3.5f), sound: "sfx_wood_knock");
        AddPoster();
    }

    void AddPoster()
    {
        const float Width = 1.9f;
        const float Height = 2.2f;
        var poster = AddModel("Poster", static mesh => mesh.SetPaint(Palette.Sky)
            .AddBox(0, 0, 0, new(Width, Height, .12f), edgeRadius: .05f), new(-2.8f, 7, BackWallZ - .1f));
        poster.AddChild("Dog", new(0, 0, -.1f)).Add<SpriteRenderer>(static dog =>
        {
            dog.Texture = SvgPictures.Render(Toy.Animal("dog"));
            dog.Size = new(1.8f);
        });
        poster.WithBoxCollider(new(Width, Height, .3f)).Add<WR_TappablePoster>();
    }

    void AddSeats()
    {
        var places = Add<WaitingPlaces>();
        room.Places = places;
        places.StoolAttachPoints =
        [
            AddStool<AttachPoint>(new(-5.9f, 0, 2.7f), Palette.Plum, yaw: 170),
            AddStool<AttachPoint>(new(-7.9f, 0, 2.2f), Palette.Lagoon, yaw: 160),
        ];
        places.standPositions =
        [
            Add<StandingPlace>(new Vector3(-4.6f, 0, -.6f)),
            Add<StandingPlace>(new Vector3(-2.9f, 0, 1.6f)),
        ];
    }

    void AddPlayroom()
    {
        Add(Toy.RoundRug(Palette.Leaf, Palette.Lime, radius: 3), new(.4f, -.04f, .6f));
        var horse = AddRockingHorse();
        room.rockingHorse = horse;
        var slide = AddSlide();
        var playroom = Add<Playroom>();
        room.Playroom = playroom;
        playroom.nonDraggableProps = [horse, slide];
        playroom.Slide = slide;
        playroom.standingPositions = [AddMarker("Place to watch from", new(1.7f, 0, AisleZ))];
    }

    RockingRide AddRockingHorse()
    {
        const float PivotHeight = .5f;
        Vector3 position = new(-1.5f, 0, .5f);
        var horse = Add<RockingRide>(position.Add(y: PivotHeight), name: "Rocking horse");
        horse.forwardSound = WR_SceneController.AudioId.RockingHorseRight;
        horse.backSound = WR_SceneController.AudioId.RockingHorseLeft;
        Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -PivotHeight, 0), yaw: 100, parent: horse.Transform);
        horse.AttachPoint = AddSeat<AttachPoint>("Saddle", position.Add(y: 1.78f), yaw: 125);
        horse.AttachPoint.Transform.Parent = horse.Transform;
        horse.Add<MobbiTouchInput>().OnTouchOrLenientTap += horse.HandleTouch;
        return horse;
    }

    PlayroomSlide AddSlide()
    {
        var model = AddModel("Slide", ElephantSlide.Draw).WithBoxCollider(new(3.8f, 2.7f, 2), ElephantSlide.Top with { Y = 1.4f });
        model.WithBoxCollider(new(1.6f, 1.6f, 1.4f), new(3.6f, .8f, 1.4f));
        model.AddTapResponse(sound: "vo_elephant");
        var slide = Add<PlayroomSlide>();
        slide.slideSounds = [WR_SceneController.AudioId.Slide, WR_SceneController.AudioId.KidWee];
        slide.bumpSound = WR_SceneController.AudioId.KidDoink;
        slide.promptSound = WR_SceneController.AudioId.Prompt;
        slide.bottomAttachpoint = AddSeat<AttachPoint>("Foot of the slide", new(.9f, 0, 1.6f), yaw: 160, triggersSit: false);
        slide.topAttachpoint = AddSeat<AttachPoint>("Top of the slide", ElephantSlide.Top, triggersSit: false);
        slide.slideFirstStep = AddMarker("Step", ElephantSlide.Step);
        slide.startSlidePoint = AddMarker("Start of the chute", ElephantSlide.Chute[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path = slide.Add<WayPath>(static path => path.points = ElephantSlide.Chute);
        return slide;
    }

    void AddShelfAndDiscoBall()
    {
        Vector3 shelf = new(.3f, 5.2f, BackWallZ - .5f);
        AddModel("Shelf",
            static mesh => mesh.SetPaint(Palette.Milk).AddStandingBox(0, -.2f, 0, new(4, .2f, 1.1f), edgeRadius: .08f), shelf);
        room.bookBrickProp = AddBook(shelf.Add(x: -1.35f, y: .8f));
        AddDiscoBall(new(-2.4f, 7.3f, 0));
        AddRadio(shelf);
    }

    BaseProp AddBook(Vector3 position)
    {
        // The origin is the centre of the book, where a reader holds it. The cover faces the player.
        var book = Add("Book", position, new(0, FacingCamera, 0));
        Add(Toy.Book(Palette.Leaf), new(0, -.8f, 0), yaw: 180, scale: .85f, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.1f, 1.4f, .7f), new(0, -.2f, 0));
        return book.Add<BaseProp>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
            prop.dragRotation = new(0, FacingCamera, 0);
            prop.groundLevel = .8f;
            prop.OnTap += HandleBookTap;
        });
    }

    static void HandleBookTap(ITouchable book)
    {
        Sound.Restart("sfx_default_swish_small", book.transform);
        book.transform.Wobble();
    }

    void AddDiscoBall(Vector3 position)
    {
        var ball = Add("Disco ball", position).AddMirrorBall<DiscoBall>();
        room.discoBall = ball;
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        var light = Add<DiscoLight>(position, name: "Disco light");
        room.discoLight = light;
        light.lightingZone = LightingZone;
        light.defaultColor = LightingZone.Lighting;
        var dimRoom = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .5f);
        light.colors = [.. ball.colourVariations.Select(colour => dimRoom with { SunLight = colour.LinearRgb })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spotProjector = light.spotProjector;
    }

    void AddRadio(Vector3 shelf)
    {
        var model = Add(Toy.Radio(Palette.Ocean), shelf.Add(x: .7f), scale: 1.1f);
        var radio = model.Add<WR_NDRadio>();
        room.radio = radio;
        radio.animator = model.AddCanvasAnimator(Radios.Controller);
        radio.discoBall = room.discoBall;
        radio.musicNotes = Add(Radios.Notes, shelf.Add(x: .6f, y: 1.2f, z: -.6f)).Require<ParticleSystem>();
        radio.audioSource = model.Add<SoundSource>(static source => source.Loops = true);
        radio.mainLoop = DoctorSounds.Book.GetClip("mus_tiptoe_loop");
        radio.discoLoops = [DoctorSounds.Book.GetClip("mus_wiggle_loop"), DoctorSounds.Book.GetClip("mus_disco_loop")];
    }

    void AddFigures()
    {
        var floor = AddFloorBounds(new(0, 0, .6f), width: 36, depth: 7);
        room.carerRespawnPoint = AddMarker("Parents' way in", new(-14, 0, -.2f), yaw: 90);
        room.patientRespawnPoint = AddMarker("Kids' way in", new(-13, 0, AisleZ), yaw: 90);
        room.doctorRespawnPoint = AddMarker("Doctor's door", new(14.5f, 0, AisleZ - .6f));
        room.doctorStandingPoint = AddMarker("Calling place", new(5, 0, AisleZ - .6f));
        room.Aisle = AddMarker("Aisle", new(-2.6f, 0, AisleZ - .4f));
        foreach (var id in DDPatientSelector.Parents.Concat(DDPatientSelector.Children)) room.characters.Add(AddWaitingFigure(id, floor));
        var doctor = AddFigure<CallingDoctor>(CharacterId.Wennet, room.doctorRespawnPoint.Position, isDraggable: false);
        room.doctor = doctor;
        doctor.SpeechBubble = Add("Doctor's bubble").AddSpeechBubble<CallingBubble>(width: 3.2f, toTheLeft: true);
        doctor.SpeechBubble.followTarget = doctor.Object.AddChild("Above her head", new(0, 3.8f, 0)).Transform;
    }

    WR_Tottle AddWaitingFigure(CharacterId id, AgentBounds floor)
    {
        var figure = AddFigure<WR_Tottle>(id, default);
        figure.Require<Animator>().Controller = RockingClips.Rider;
        figure.dragPlaneOffset = AisleZ;
        figure.collisionHandler = figure.Object.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        figure.BookHoldPoint = figure.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        if (figure.isKid) figure.KidPicture = CreateHeadPortrait(id);
        figure.SetShown(false);
        return figure;
    }

    static Texture CreateHeadPortrait(CharacterId id) =>
        new Portrait(Toy.Person(PracticeCharacters.GetAppearance(id))) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();

    void AddGarden()
    {
        const float WindowZ = BackWallZ + 1.4f;
        FloorPanel grass = new(Pattern.Grass()) { FrontZ = BackWallZ + .3f, BackZ = BackWallZ + 12, Width = 80, IsSolid = false };
        Add(grass, new(0, TerraceHeight, 0));
        Add(Skyline.Trees() with { Width = 96 }, new(0, TerraceHeight - 2, BackWallZ + 14));
        var pug = Add(Toy.AnimalFigure("pug"), new(0, TerraceHeight, WindowZ + 1), name: "Pug").AddFigure<DDLostSnuffet>();
        pug.groundLevel = TerraceHeight;
        pug.windowSpots =
        [
            AddMarker("At the left window", new(-8, TerraceHeight, WindowZ)),
            AddMarker("At the right window", new(7, TerraceHeight, WindowZ)),
        ];
        pug.hidingSpots =
        [
            AddMarker("Behind the wall", new(-1, TerraceHeight, WindowZ + 1)),
            AddMarker("Behind the clock", new(2, TerraceHeight, WindowZ + 2)),
        ];
        pug.Object.AddSteering(AddFloorBounds(new(0, TerraceHeight, WindowZ + 1.8f), width: 22, depth: 4));
        pug.Require<SteeredAiAgent>().GroundY = TerraceHeight;
    }
}
