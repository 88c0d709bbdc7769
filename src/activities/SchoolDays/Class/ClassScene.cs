namespace Mobbi.SchoolDays;

/// <summary>
/// Sub-scene of the classroom, with a cupboard and a plinth for counting, a rug for stories, a rocking horse and a toilet.
/// </summary>
sealed class ClassScene : SchoolSubScene
{
    const float WallZ = 4.2f;
    const float CupboardScale = 1.18f;

    // Indices of the plinth's spots that are used in each round of the counting game, arranged symmetrically. Spots 0 to 4 are on the back
    // tier.
    static readonly int[][] spotIndicesByRound =
    [
        [2],
        [6, 7],
        [2, 6, 7],
        [1, 3, 6, 7],
        [1, 2, 3, 6, 7],
        [1, 3, 5, 6, 7, 8],
        [1, 2, 3, 5, 6, 7, 8],
        [0, 1, 3, 4, 5, 6, 7, 8],
        [0, 1, 2, 3, 4, 5, 6, 7, 8],
    ];

    SceneController_CLAS controller = null!;

    Tottle_CLAS Teacher => controller.figs[0];

    IEnumerable<Tottle_CLAS> Children => [.. controller.figs.Skip(1), controller.wheelChairFig];

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 5.6f, -11), new(0, 1.25f, .2f));
        SetSoundscape("counting", ambience: "class");
        controller = AddController<SceneController_CLAS>();
        AddRoom();
        AddCountingGame();
        AddPeople();
        AddStory(new(-.6f, 0, 1.7f));
        AddRockingHorse(new(2.45f, 0, 2.5f));
        AddBathroom(new(4.45f, 0, 2.9f));
        controller.confetti = AddConfettiCannons();
    }

    void AddRoom()
    {
        WallWindow view = new(-2.7f, Width: 4.1f, Height: 4, SillHeight: 3.4f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Boards(new(0xE9B878)), Pattern.Plain(new(0xB9E6D0)))
        {
            WallZ = 2 * WallZ, Windows = [view],
            LowerPattern = Pattern.Boards(new(0xF4D8A4)) with { IsRotated = true }, LowerHeight = 2.4f,
        });
        AddWindow();
        Add(Toy.Bunting(width: 6), new(1.4f, 3.35f, WallZ - .15f)).AddTapResponse(sound: "sfx_paper_rustle");
    }

    void AddWindow()
    {
        const float Width = 4;
        const float Height = 3.4f;
        var window = Add("Window", new(-2.35f, 2.05f, WallZ - .1f));
        window.Transform.Sizing = Sizing.Toy;
        window.AddPart("Casement", ClassToys.CreateWindowFrame(Width, Height));
        window.AddTouchArea(new Vector3(Width, Height, .5f), new(Width / 2, Height / 2, 0));
        controller.window = window.Add<PassageDoor>(door =>
        {
            door.swingingTransform = window.Require("Casement").Transform;
            door.openRotation = new(0, 70, 0);
        });
    }

    void AddCountingGame()
    {
        Vector3 cupboardPosition = new(-4.1f, 0, 2.7f);
        var cupboard = AddCupboard(cupboardPosition);
        AddDrawer(cupboard);

        var game = Add<CountingGame>(name: "Counting game");
        controller.counting = game;
        game.door = controller.door;
        game.jumpDuration = 1.2f;
        game.jumpMultiplier = 1.4f;
        game.templateOriginalPoint = AddSeat<AttachPoint>("Place in the cupboard", new(0, 1.4f, -.07f), yaw: 0, triggersSit: false,
            parent: cupboard.Transform);
        game.sparkles = [AddBurst(BurstEffects.Glitter, new(0, 2.2f, -1.4f), cupboard.Transform)];
        float cupboardTop = CupboardScale * ClassToys.CupboardHeight / 2;
        game.numberCallingBlock = AddNumberBlock(cupboardPosition + new Vector3(.02f, cupboardTop + .01f, 0));
        AddPlinth(game, new(0, 0, -2.65f));
        AddSpotMarker(game);
        game.countingObjects = [.. CreateProps()];
    }

    SceneObject AddCupboard(Vector3 position)
    {
        var cupboard = Add("Cupboard", position, new(0, -8, 0));
        cupboard.Transform.Sizing = Sizing.Toy;
        cupboard.Transform.LocalScale = new(CupboardScale);
        cupboard.AddPart("Frame", ClassToys.Cupboard);
        var doorPanel = cupboard.AddPart("Leaf", ClassToys.CupboardDoor, new(-ClassToys.CupboardDoorWidth / 2, 2.75f, -1));
        doorPanel.WithBoxCollider(new(ClassToys.CupboardDoorWidth, ClassToys.CupboardDoorHeight, .3f),
            new(ClassToys.CupboardDoorWidth / 2, 0, 0));
        controller.door = doorPanel.Add<PassageDoor>(door =>
        {
            door.swingingTransform = doorPanel.Transform;
            door.openRotation = new(0, 112, 0);
        });
        return cupboard;
    }

    void AddDrawer(SceneObject cupboard)
    {
        var slide = cupboard.AddChild("Drawer", new(0, .2f, .261f));
        var box = slide.AddPart("Box", ClassToys.Drawer, new(0, 0, -.261f)).WithBoxCollider(new(3, .9f, .4f), new(0, .45f, .75f));
        box.Transform.LocalEulerAngles = new(0, FacingCamera, 0);
        controller.drawer = box.Add<Drawer_CLAS>(drawer => drawer.drawer = box.Transform);
        controller.drawer.drawerConfetti = AddBurst(ParticleEffect.Confetti, new(0, .6f, .2f), box.Transform, seconds: .5f);
    }

    NumberCaller_CLAS AddNumberBlock(Vector3 position)
    {
        var block = Add("Number block", position, new(0, 6, 0));
        block.Transform.Sizing = Sizing.Toy;
        block.Transform.LocalScale = new(CupboardScale);
        block.AddPart("Block", ClassToys.NumberBlock);
        block.WithBoxCollider(new(1.9f, 1.9f, 1.9f), new(0, .95f, 0));
        return block.Add<NumberCaller_CLAS>(numberCaller =>
        {
            numberCaller.numbers = ClassToys.Numbers;
            numberCaller.face = block.AddChild("Number").AddRenderer(ClassToys.Numbers[0]);
        });
    }

    void AddPlinth(CountingGame game, Vector3 position)
    {
        var plinth = Add("Plinth", position);
        plinth.Transform.Sizing = Sizing.Toy;
        plinth.AddPart("Steps", ClassToys.Plinth);
        plinth.AddTouchArea(new Vector3(11.8f, ClassToys.BackTierHeight, 3), new(0, ClassToys.BackTierHeight / 2, 0));
        plinth.AddTapResponse(sound: "wood_knock");
        var backTier = AddTier(plinth, spotCount: 5, ClassToys.BackTierHeight, z: .75f);
        var frontTier = AddTier(plinth, spotCount: 4, ClassToys.FrontTierHeight, z: -.7f);
        AttachPoint[] spots = [.. backTier, .. frontTier];
        game.spotsByRound = [.. spotIndicesByRound.Select(indices => indices.Select(i => spots[i]).ToList())];
    }

    void AddSpotMarker(CountingGame game)
    {
        game.marker = MakeTemplate(Add("Mark"));
        game.marker.Transform.Sizing = Sizing.Toy;
        game.marker.AddRenderer(ClassToys.SpotMarker);
    }

    List<AttachPoint> AddTier(SceneObject plinth, int spotCount, float height, float z)
    {
        const float SpotDistance = 2.3f;
        List<AttachPoint> spots = [];
        for (int i = 0; i < spotCount; i++)
        {
            float x = (i - (spotCount - 1) / 2f) * SpotDistance;
            spots.Add(AddSeat<AttachPoint>("Spot on the plinth", new(x, height, z), yaw: 0, triggersSit: false, parent: plinth.Transform));
        }
        return spots;
    }

    /// <summary>Creates the prefabs of the objects to count in the counting game.</summary>
    IEnumerable<BaseProp> CreateProps()
    {
        Toy[] toys =
        [
            Toy.Apple(), Toy.RubberDuck(), Toy.TeddyBear(), Toy.Cupcake(), Toy.BeachBall(), Toy.SpinningTop(), Toy.Robot(),
            Toy.Strawberry(), Toy.AlarmClock(), Toy.SoftRabbit(), Toy.Car(),
        ];
        foreach (var toy in toys)
        {
            var sceneObject = Add(toy, name: toy.Name);
            FitIntoCupboard(sceneObject);
            yield return MakeTemplate(sceneObject).Add<BaseProp>(static prop => prop.draggingPlane = new(0, 0, -1.65f));
        }
    }

    /// <summary>Scales an object of the counting game to a common size, so that it fits behind the closed door of the cupboard.</summary>
    static void FitIntoCupboard(SceneObject sceneObject)
    {
        const float MaxFrontSize = .92f;
        const float MaxDepth = 1.2f;
        var bounds = sceneObject.RequireInChildren<Renderer>().Bounds;
        var size = bounds.Max - bounds.Min;
        float frontSize = MathF.Max(size.Y, size.X);
        sceneObject.Transform.LocalScale = new(MathF.Min(MaxFrontSize / frontSize, MaxDepth / size.Z));
    }

    void AddPeople()
    {
        controller.figs =
        [
            AddPerson(Characters.Teacher, new(-3.9f, 0, -1.2f), yaw: 140),
            AddPerson(Characters.Mei, new(-2.2f, 0, .1f), yaw: 215),
            AddPerson(Characters.Ravi, new(-1, 0, 1.1f), yaw: 140),
            AddPerson(Characters.Zuri, new(0, 0, .8f), yaw: 220),
        ];
        Teacher.TottleType = Tottle_CLAS.FigType.Adult;
        AddWheelchairKid();
    }

    Tottle_CLAS AddPerson(Appearance appearance, Vector3 position, float yaw)
    {
        var figure = AddFigure<Tottle_CLAS>(appearance, position, yaw);
        figure.Require<Animator>().Controller = RockingClips.Rider;
        return figure;
    }

    void AddWheelchairKid()
    {
        var kid = AddFigure<WheelChairKid_CLAS>(Characters.Kito, new(1.3f, 0, .3f), yaw: 195);
        controller.wheelChairFig = kid;
        kid.rider = AddPerson(Characters.Kito with { WheelchairColour = null }, default, FacingCamera);
        kid.rider.Object.IsActive = false;
        kid.fakeWheelChair = Add(Toy.Wheelchair()).AddTapResponse(sound: "sfx_wheelchair_squeak");
        kid.fakeWheelChair.Object.IsActive = false;
    }

    void AddStory(Vector3 position)
    {
        Add(Toy.RoundRug(Palette.Carrot, Palette.Honey, radius: 4.3f), position.Add(y: -.02f));
        Add(Toy.Stool(Palette.Lagoon), position.Add(z: 1));
        Teacher.assemblePoint = AddSeat<AttachPoint>("Teacher's stool", position + new Vector3(0, .47f, 1));
        AddListenerSeats(position);
        var book = AddStoryBook();

        var story = Add<StoryTime>(name: "Story");
        controller.story = story;
        story.book = book.Add<BaseProp>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
        });
        story.TeacherBookHoldPoint = Teacher.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        story.book.AddAttachPoint(story.TeacherBookHoldPoint);
        story.listeners = [.. controller.figs, controller.wheelChairFig];
    }

    void AddListenerSeats(Vector3 rugPosition)
    {
        (float X, float Z, float Yaw)[] seats = [(-1.75f, .55f, 140), (-1.05f, -.7f, 125), (1.05f, -.7f, 235), (1.75f, .5f, 215)];
        Tottle_CLAS[] listeners = [.. Children];
        for (int i = 0; i < listeners.Length; i++)
        {
            var (x, z, yaw) = seats[i];
            bool hasWheelchair = listeners[i] == controller.wheelChairFig;
            var seatPosition = rugPosition + new Vector3(x, 0, z);
            string name = "Seat on the rug";
            listeners[i].assemblePoint =
                hasWheelchair ? AddWheelchairPlace(name, seatPosition, yaw) : AddSeat<AttachPoint>(name, seatPosition, yaw);
        }
    }

    AttachPoint AddWheelchairPlace(string name, Vector3 position, float yaw) =>
        AddSeat<AttachPoint>(name, position, yaw, triggersSit: false);

    /// <summary>Adds the story book on its shelf in the classroom, with the cover towards the camera.</summary>
    SceneObject AddStoryBook()
    {
        // The pivot of the book is its centre. In the teacher's hands, the book is then below his face.
        var book = Add("Story book", new(1.15f, 2.18f, WallZ - .55f), new(0, 180, 0));
        book.Transform.Sizing = Sizing.Toy;
        Add(Toy.Book(Palette.Poppy), new(0, -.95f, 0), yaw: 180, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.4f, 1.7f, .6f));
        Add(Toy.BookShelf(), new(.95f, 1.5f, WallZ - .35f)).DisableColliders();
        return book;
    }

    void AddRockingHorse(Vector3 position)
    {
        const float PivotHeight = .25f;
        var root = Add("Rocking horse", position.Add(y: PivotHeight));
        Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -PivotHeight, 0), yaw: 100, parent: root.Transform);
        var horse = root.Add<RockingHorse_CLAS>();
        controller.rockingHorse = horse;
        horse.attachPoint = AddSeat<AttachPoint>("Saddle", new(0, .89f - PivotHeight, 0), yaw: 125, parent: root.Transform);
        foreach (var figure in controller.figs) figure.AddAttachPoint(horse.attachPoint);
        var wheelchairKid = controller.wheelChairFig;
        wheelchairKid.RockingHorseAP = horse.attachPoint;
        wheelchairKid.WheelChairSpot = AddWheelchairPlace("Place for the wheelchair", position + new Vector3(-1, 0, -.95f), yaw: 200);
        wheelchairKid.AddAttachPoint(wheelchairKid.WheelChairSpot);
    }

    void AddBathroom(Vector3 position)
    {
        Add("Screen", position + new Vector3(-.95f, 0, .3f)).AddRenderer(ClassToys.Partition).Transform.Sizing = Sizing.Toy;
        var toiletObject = Add(Toy.Toilet(Palette.Sky), position);
        var basin = Add(Toy.WashBasin(Palette.Milk), position + new Vector3(.82f, 0, -.4f), yaw: -12);
        basin.Add<WaterStream_CLAS>().water = AddBurst(ParticleEffect.Fountain, new(0, 1.7f, .1f), basin.Transform, scale: .36f);
        var soap = Add(Toy.SoapBottle(), position + new Vector3(.27f, 1.09f, .475f));

        var toilet = Add<ToiletVisits>(name: "Toilet");
        controller.toilet = toilet;
        toilet.visitors = controller.figs;
        toilet.wheelChairFig = controller.wheelChairFig;
        toilet.toiletSeat = toiletObject.AddTapResponse(SFX.sd_bathroom_toilet_splash);
        toilet.soapBox = soap.AddTapResponse(SFX.default_bubbles_short);
        toilet.flushEffect = AddBurst(ParticleEffect.Splash, new(0, 1.1f, -.2f), toiletObject.Transform, seconds: .5f);
        toilet.soapParticles = AddBurst(ParticleEffect.Bubbles, new(0, 1, 0), soap.Transform, seconds: 1);
        toilet.toiletAttachPoint = AddSeat<AttachPoint>("Toilet seat", position + new Vector3(0, .5f, -.1f));
        // The snap distance is short, because the toilet is small and in a corner.
        toilet.toiletAttachPoint.snapDistance = .15f;
        toilet.wheelChairToiletSpot = AddWheelchairPlace("Place before the toilet", position.Add(z: -1), yaw: 0);
        AddToiletPicture(toilet);
        AddPlacesBesideToilet();
    }

    /// <summary>
    /// Adds the picture on the wall that the camera shows while a figure is on the toilet, and the particle effects in front of it.
    /// </summary>
    void AddToiletPicture(ToiletVisits toilet)
    {
        // The picture is high enough for the toilet to be off the screen while the camera shows the picture.
        var picture = Add(Toy.Picture(), new(3.6f, 3.3f, WallZ - .1f), scale: 1.3f);
        toilet.cameraToiletTransform = picture.AddTapResponse(sound: "sfx_wood_knock").Transform;
        var effectMarker = AddMarker("Signs", new(4.05f, 3, WallZ - .8f));
        toilet.stepEffects =
        [
            AddBurst(Radios.Notes, default, effectMarker, scale: .3f, seconds: 1.6f),
            AddBurst(ParticleEffect.Splash, default, effectMarker, scale: .7f, seconds: 1),
            AddBurst(ParticleEffect.Bubbles, default, effectMarker, scale: .35f, seconds: 1.8f),
        ];
    }

    void AddPlacesBesideToilet()
    {
        Tottle_CLAS[] visitors = [.. controller.figs, controller.wheelChairFig];
        for (int i = 0; i < visitors.Length; i++)
        {
            Vector3 position = new(2.35f + .54f * i, 0, i % 2 == 0 ? -.45f : .45f);
            visitors[i].toiletJumpPoint = AddSeat<AttachPoint>("Place beside the toilet", position, yaw: 195, triggersSit: false);
        }
    }
}
