using Mobbi.Interactions;
using Mobbi.Paths;
using Toybox.Toys.Thoughts;

namespace Mobbi.DoctorDoctor;

/// <summary>A sunny room with windows on a garden: stools at the left, horse and slide in the middle, the doctor from the right.</summary>
sealed class WaitingRoomScene : PracticeRoom
{
    const float Wall = 4.6f;
    const float TerraceHeight = 4;
    const float AisleZ = -1.6f;

    WR_SceneController room = null!;

    protected override void Build()
    {
        SetUpView(new(0, 6.7f, -18.4f), new(0, 3.65f, 0), "clock", tune: null);
        LightingZone.Lighting = LightingPresets.RoomByDay;
        room = AddController<WR_SceneController>();
        AddWalls();
        AddSeats();
        AddPlayroom();
        AddDisco();
        AddFigures();
        Garden();
    }

    void AddWalls()
    {
        WallWindow[] windows =
            [new(-6.4f, 4.6f, 3.6f, TerraceHeight + .3f) { Panes = (1, 1) }, new(7.4f, 4.6f, 3.6f, TerraceHeight + .3f) { Panes = (1, 1) }];
        // Without a solid wall, so that a finger gets at the pug through an open window.
        Add(new FloorPanel(Pattern.Boards(new(0xF0BC5E))) { Back = Wall });
        Add(new WallPanel(Pattern.Dots(new(0xF8957E), new(0xFAA892)))
        {
            LowerPattern = Pattern.Plain(new(0xFFF0D8)),
            LowerHeight = 2.8f,
            Windows = windows,
        }, new(0, 0, Wall));
        room.windows.AddRange(windows.SelectMany(window => this.Casements(window, Wall, Palette.Milk)));
        Add(Toy.WallClock(Palette.Ocean), new(3.6f, 7.2f, Wall - .1f)).Add<WR_Clock>();
        Add(Toy.Abacus(), new(8.6f, 0, 3.7f), scale: 1.3f).Add<WR_Abacus>();
        AddOrnament(Toy.PottedPlant(Palette.Lagoon), new(-10.4f, 0, 3.6f), "sfx_leaves_rustle", 1.6f);
        AddOrnament(Toy.ToyChest(), new(11.4f, 0, 3.5f), "sfx_wood_knock");
        var poster =
            AddFitting("Poster", static mesh => mesh.In(Palette.Sky).Box(0, 0, 0, new(1.9f, 2.2f, .12f), .05f), new(-2.8f, 7, Wall - .1f));
        poster.AddChild("Dog", new(0, 0, -.1f)).Add<SpriteRenderer>(static dog =>
        {
            dog.Texture = SvgPictures.RenderToy(Toy.Animal("dog"));
            dog.Size = new(1.8f);
        });
        poster.WithBox(new(1.9f, 2.2f, .3f)).Add<WR_TappablePoster>();
    }

    void AddSeats()
    {
        var parents = room.Places = Add<WaitingPlaces>();
        parents.StoolAttachPoints =
            [Stool<AttachPoint>(new(-5.9f, 0, 2.7f), Palette.Plum, 170), Stool<AttachPoint>(new(-7.9f, 0, 2.2f), Palette.Lagoon, 160)];
        parents.standPositions =
            [.. new Vector3[] { new(-4.6f, 0, -.6f), new(-2.9f, 0, 1.6f) }.Select(position => Add<StandingPlace>(position))];
    }

    void AddPlayroom()
    {
        const float Pivot = .5f;
        Vector3 stable = new(-1.5f, 0, .5f);
        Add(Toy.RoundRug(Palette.Leaf, Palette.Lime, radius: 3), new(.4f, -.04f, .6f));
        var horse = room.rockingHorse = Add<RockingRide>(stable.Add(y: Pivot), "Rocking horse");
        horse.forwardSound = WR_SceneController.AudioId.RockingHorseRight;
        horse.backSound = WR_SceneController.AudioId.RockingHorseLeft;
        Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -Pivot, 0), yaw: 100, parent: horse.Transform);
        horse.AttachPoint = Seat<AttachPoint>("Saddle", stable.Add(y: 1.78f), yaw: 125);
        horse.AttachPoint.Transform.Parent = horse.Transform;
        horse.Add<MobbiTouchInput>().OnPlainTouch += horse.HandleTouch;

        var visual = AddFitting("Slide", ElephantSlide.Draw).WithBox(new(3.8f, 2.7f, 2), ElephantSlide.Top with { Y = 1.4f });
        visual.WithBox(new(1.6f, 1.6f, 1.4f), new(3.6f, .8f, 1.4f));
        visual.WithTapResponse("vo_elephant");
        var slide = Add<PlayroomSlide>();
        slide.slideSounds = [WR_SceneController.AudioId.Slide, WR_SceneController.AudioId.KidWee];
        slide.bumpSound = WR_SceneController.AudioId.KidDoink;
        slide.promptSound = WR_SceneController.AudioId.Prompt;
        slide.bottomAttachpoint = Seat<AttachPoint>("Foot of the slide", new(.9f, 0, 1.6f), yaw: 160, isSeat: false);
        slide.topAttachpoint = Seat<AttachPoint>("Top of the slide", ElephantSlide.Top, isSeat: false);
        slide.slideFirstStep = Mark("Step", ElephantSlide.Step);
        slide.startSlidePoint = Mark("Start of the chute", ElephantSlide.Chute[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path = slide.Add<WayPath>(static path => path.points = ElephantSlide.Chute);

        var playroom = room.Playroom = Add<Playroom>();
        playroom.nonDraggableProps = [horse, slide];
        playroom.Slide = slide;
        playroom.standingPositions = [Mark("Place to watch from", new(1.7f, 0, AisleZ))];
    }

    void AddDisco()
    {
        Vector3 shelf = new(.3f, 5.2f, Wall - .5f);
        Vector3 hanging = new(-2.4f, 7.3f, 0);
        AddFitting("Shelf", static mesh => mesh.In(Palette.Milk).Block(0, -.2f, 0, new(4, .2f, 1.1f), .08f), shelf);
        // Whoever reads holds it in the middle, with the cover to the child.
        var book = Add("Book", shelf.Add(x: -1.35f, y: .8f), new(0, FacingCamera, 0));
        Add(Toy.Book(Palette.Leaf), new(0, -.8f, 0), yaw: 180, scale: .85f, parent: book.Transform).Untouchable();
        book.Touchable(new Vector3(1.1f, 1.4f, .7f), new(0, -.2f, 0));
        room.bookBrickProp = book.Add<BaseProp>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
            prop.dragRotation = new(0, FacingCamera, 0);
            prop.groundLevel = .8f;
            prop.OnTap += static book =>
            {
                Sound.Restart("sfx_default_swish_small", book.transform);
                book.transform.Wobble();
            };
        });

        var ball = room.discoBall = Add("Disco ball", hanging).WithMirrorBall<DiscoBall>();
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        var light = room.discoLight = Add<DiscoLight>(hanging, "Disco light");
        light.stage = LightingZone;
        light.defaultColor = LightingZone.Lighting;
        light.colors = [.. ball.colourVariations
            .Select(static colour => LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .5f) with { SunLight = colour.LinearRgb })];
        light.spots = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spots = light.spots;

        var box = Add(Toy.Radio(Palette.Ocean), shelf.Add(x: .7f), scale: 1.1f);
        var radio = room.radio = box.Add<WR_NDRadio>();
        radio.animator = box.WithAnimator(Radios.Controller);
        radio.discoBall = ball;
        radio.musicNotes = Add(Radios.Notes, shelf.Add(x: .6f, y: 1.2f, z: -.6f)).Require<ParticleSystem>();
        radio.audioSource = box.Add<SoundSource>(static source => source.Loops = true);
        radio.mainLoop = DoctorSounds.Book.Clip("mus_tiptoe_loop");
        radio.discoLoops = [DoctorSounds.Book.Clip("mus_wiggle_loop"), DoctorSounds.Book.Clip("mus_disco_loop")];
    }

    void AddFigures()
    {
        var floor = AddFloorBounds(new(0, 0, .6f), 36, 7);
        room.keeperRespawnPosition = Mark("Parents' way in", new(-14, 0, -.2f), yaw: 90);
        room.chargeRespawnPosition = Mark("Kids' way in", new(-13, 0, AisleZ), yaw: 90);
        room.doctorRespawnPoint = Mark("Doctor's door", new(14.5f, 0, AisleZ - .6f));
        room.doctorStandingPoint = Mark("Calling place", new(5, 0, AisleZ - .6f));
        room.Aisle = Mark("Aisle", new(-2.6f, 0, AisleZ - .4f));
        foreach (var id in DDPatientSelector.Parents.Concat(DDPatientSelector.Children))
        {
            var fig = AddFigure<WR_Tottle>(id, default);
            fig.Require<Animator>().Controller = RockingClips.Rider;
            fig.dragPlaneOffset = AisleZ;
            fig.collisionHandler = fig.Object.WithAvoidance<FigureCollisionHandler>(floor);
            fig.BookHoldPoint = fig.Object.Require(Hold.BothHands).Require<PropHoldPoint>();
            if (fig.isKid) fig.KidPicture =
                new Portrait(Toy.Person(PracticeCharacters.AppearanceOf(id))) { CloseUp = Joint.Head, Yaw = 180, Pitch = 0 }.Take();
            fig.SetShown(false);
            room.characters.Add(fig);
        }
        room.doctor = AddFigure<CallingDoctor>(CharacterId.Wennet, room.doctorRespawnPoint.Position, isDraggable: false);
        room.doctor.SpeechBubble = Add("Doctor's bubble").WithSpeechBubble<CallingBubble>(3.2f, toTheLeft: true);
        room.doctor.SpeechBubble.followTarget = room.doctor.Object.AddChild("Above her head", new(0, 3.8f, 0)).Transform;
    }

    void Garden()
    {
        const float Near = Wall + 1.4f;
        Add(new FloorPanel(Pattern.Grass()) { FrontZ = Wall + .3f, Back = Wall + 12, Width = 80, IsSolid = false },
            new(0, TerraceHeight, 0));
        Add(Skyline.Trees() with { Width = 96 }, new(0, TerraceHeight - 2, Wall + 14));
        var pug = Add(Toy.AnimalFigure("pug"), new(0, TerraceHeight, Near + 1), name: "Pug").WithFigure<DDLostSnuffet>();
        pug.groundLevel = TerraceHeight;
        pug.windowSpots =
            [Mark("At the left window", new(-8, TerraceHeight, Near)), Mark("At the right window", new(7, TerraceHeight, Near))];
        pug.hidingSpots =
            [Mark("Behind the wall", new(-1, TerraceHeight, Near + 1)), Mark("Behind the clock", new(2, TerraceHeight, Near + 2))];
        pug.Object.AddSteering(AddFloorBounds(new(0, TerraceHeight, Near + 1.8f), 22, 4));
        pug.Require<SteeredAiAgent>().GroundY = TerraceHeight;
    }
}
