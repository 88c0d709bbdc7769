namespace Mobbi.SchoolDays;

/// <summary>A warm room with mint walls and honey wood, a round rug for stories, and a plinth to count on in front.</summary>
sealed class ClassScene : SchoolSubScene
{
    const float Wall = 4.2f;
    const float PeopleZ = -.4f;

    SceneController_CLAS room = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 5.6f, -11), new(0, 1.25f, .2f));
        SetSoundscape("counting", around: "class");
        room = AddController<SceneController_CLAS>();
        AddRoom();
        AddCountingGame();
        AddPeople();
        AddStory(new(-.6f, 0, 1.7f));
        Horse(new(2.45f, 0, 2.5f));
        Bathroom();
        room.confetti = Confetti();
    }

    void AddRoom()
    {
        WallWindow view = new(-2.7f, 4.1f, 4, 3.4f) { Panes = (1, 1) };
        Add(new RoomBackdrop(Pattern.Boards(new(0xE9B878)), Pattern.Plain(new(0xB9E6D0)))
        {
            Back = 2 * Wall, LowerPattern = Pattern.Boards(new(0xF4D8A4)) with { IsRotated = true }, LowerHeight = 2.4f, Windows = [view],
        });
        var leaf = Add("Window", new(-2.35f, 2.05f, Wall - .1f));
        leaf.Transform.Sizing = Sizing.Toy;
        leaf.AddPart("Casement", ClassToys.Casement(4, 3.4f));
        leaf.Touchable(new Vector3(4, 3.4f, .5f), new(2, 1.7f, 0));
        room.window = leaf.Add<PassageDoor>(window =>
        {
            window.swingingTransform = leaf.Require("Casement").Transform;
            window.openRotation = new(0, 70, 0);
        });
        Add(Toy.Bunting(width: 6), new(1.4f, 3.35f, Wall - .15f)).WithTapResponse("sfx_paper_rustle");
    }

    void AddCountingGame()
    {
        const float Size = 1.18f;
        Vector3 cupboard = new(-4.1f, 0, 2.7f);
        var body = Add("Cupboard", cupboard, new(0, -8, 0));
        body.Transform.Sizing = Sizing.Toy;
        body.Transform.LocalScale = new(Size);
        body.AddPart("Frame", ClassToys.Cupboard);
        var leaf = body.AddPart("Leaf", ClassToys.Leaf, new(-ClassToys.LeafWidth / 2, 2.75f, -1));
        leaf.WithBox(new(ClassToys.LeafWidth, ClassToys.LeafHeight, .3f), new(ClassToys.LeafWidth / 2, 0, 0));
        room.door = leaf.Add<PassageDoor>(door =>
        {
            door.swingingTransform = leaf.Transform;
            door.openRotation = new(0, 112, 0);
        });

        var slide = body.AddChild("Drawer", new(0, .2f, .261f));
        var drawer = slide.AddPart("Box", ClassToys.Drawer, new(0, 0, -.261f)).WithBox(new(3, .9f, .4f), new(0, .45f, .75f));
        drawer.Transform.LocalAngles = new(0, FacingCamera, 0);
        room.drawer = drawer.Add<Drawer_CLAS>(it => it.drawer = drawer.Transform);
        room.drawer.drawerConfetti = Burst(ParticleEffect.Confetti, new(0, .6f, .2f), drawer.Transform, seconds: .5f);

        var game = room.counting = Add<CountingGame>(name: "Counting game");
        game.door = room.door;
        game.jumpDuration = 1.2f;
        game.jumpMultiplier = 1.4f;
        game.templateOriginalPoint = Seat<AttachPoint>("Place in the cupboard", new(0, 1.4f, -.07f), yaw: 0, isSeat: false,
            parent: body.Transform);
        game.sparkles = [Burst(BurstEffects.Glitter, new(0, 2.2f, -1.4f), body.Transform)];

        var block = Add("Number block", cupboard + new Vector3(.02f, Size * ClassToys.CupboardHeight / 2 + .01f, 0), new(0, 6, 0));
        block.Transform.Sizing = Sizing.Toy;
        block.Transform.LocalScale = new(Size);
        block.AddPart("Block", ClassToys.Block);
        block.WithBox(new(1.9f, 1.9f, 1.9f), new(0, .95f, 0));
        game.numberCallingBlock = block.Add<NumberCaller_CLAS>(it =>
        {
            it.numbers = ClassToys.Numbers;
            it.face = block.AddChild("Number").AddRenderer(ClassToys.Numbers[0]);
        });

        AddPlinth(game, new(0, 0, -2.65f));
        game.countingObjects = [.. CreateProps()];
    }

    void AddPlinth(CountingGame game, Vector3 position)
    {
        var plinth = Add("Plinth", position);
        plinth.Transform.Sizing = Sizing.Toy;
        plinth.AddPart("Steps", ClassToys.Plinth);
        plinth.Touchable(new Vector3(11.8f, ClassToys.BackTierHeight, 3), new(0, ClassToys.BackTierHeight / 2, 0));
        plinth.WithTapResponse("wood_knock");
        List<AttachPoint> back = Tier(5, ClassToys.BackTierHeight, .75f);
        List<AttachPoint> front = Tier(4, ClassToys.FrontTierHeight, -.7f);
        AttachPoint[] all = [.. back, .. front];
        // Each round is as even as a die.
        int[][] rounds = [[2], [6, 7], [2, 6, 7], [1, 3, 6, 7], [1, 2, 3, 6, 7], [1, 3, 5, 6, 7, 8], [1, 2, 3, 5, 6, 7, 8],
            [0, 1, 3, 4, 5, 6, 7, 8], [0, 1, 2, 3, 4, 5, 6, 7, 8]];
        game.roundPoints = [.. rounds.Select(round => round.Select(i => all[i]).ToList())];
        game.marker = AddTemplate(Add("Mark"));
        game.marker.Transform.Sizing = Sizing.Toy;
        game.marker.AddRenderer(ClassToys.Mark);

        List<AttachPoint> Tier(int count, float height, float depth) => [.. Enumerable.Range(0, count).Select(i =>
            Seat<AttachPoint>("Spot on the plinth", new((i - (count - 1) / 2f) * 2.3f, height, depth), yaw: 0, isSeat: false,
                parent: plinth.Transform))];
    }

    IEnumerable<BaseProp> CreateProps()
    {
        Toy[] toys =
        [
            Toy.Apple(), Toy.RubberDuck(), Toy.TeddyBear(), Toy.Cupcake(), Toy.BeachBall(), Toy.SpinningTop(), Toy.Robot(),
            Toy.Strawberry(),
            Toy.AlarmClock(), Toy.SoftRabbit(), Toy.Car(),
        ];
        foreach (var toy in toys)
        {
            var sceneObject = Add(toy, name: toy.Name);
            // All are about as large, whatever they are, and the door of the cupboard shuts before each.
            var box = sceneObject.RequireBelow<Renderer>().Bounds;
            var size = box.Max - box.Min;
            sceneObject.Transform.LocalScale = new(MathF.Min(.92f / MathF.Max(size.Y, size.X), 1.2f / size.Z));
            yield return AddTemplate(sceneObject).Add<BaseProp>(static prop => prop.draggingPlane = new(0, 0, -1.65f));
        }
    }

    void AddPeople()
    {
        (Appearance Look, Vector3 At, float Yaw)[] pupils =
            [(Characters.Mei, new(-2.2f, 0, .1f), 215), (Characters.Ravi, new(-1, 0, 1.1f), 140), (Characters.Zuri, new(0, 0, .8f), 220)];
        room.figs = [Pupil(Characters.Teacher, new(-3.9f, 0, -1.2f), 140),
            .. pupils.Select(pupil => Pupil(pupil.Look, pupil.At, pupil.Yaw))];
        room.figs[0].TottleType = Tottle_CLAS.FigType.Adult;

        var child = room.wheelChairFig = AddFigure<WheelChairKid_CLAS>(Characters.Kito, new(1.3f, 0, .3f), 195);
        child.rider = Pupil(Characters.Kito with { Wheelchair = null }, default, FacingCamera);
        child.rider.Object.IsActive = false;
        child.fakeWheelChair = Add(Toy.Wheelchair()).WithTapResponse("sfx_wheelchair_squeak");
        child.fakeWheelChair.Object.IsActive = false;

        Tottle_CLAS Pupil(Appearance appearance, Vector3 position, float yaw)
        {
            var figure = AddFigure<Tottle_CLAS>(appearance, position, yaw);
            figure.Require<Animator>().Controller = RockingClips.Rider;
            return figure;
        }
    }

    void AddStory(Vector3 position)
    {
        Add(Toy.RoundRug(Palette.Carrot, Palette.Honey, radius: 4.3f), position.Add(y: -.02f));
        Add(Toy.Stool(Palette.Lagoon), position.Add(z: 1));
        var teacher = room.figs[0];
        teacher.assemblePoint = Seat<AttachPoint>("Teacher's stool", position + new Vector3(0, .47f, 1));
        (float X, float Z, float Yaw)[] seats = [(-1.75f, .55f, 140), (-1.05f, -.7f, 125), (1.05f, -.7f, 235), (1.75f, .5f, 215)];
        Tottle_CLAS[] listeners = [.. room.figs.Skip(1), room.wheelChairFig];
        for (int i = 0; i < listeners.Length; i++)
            listeners[i].assemblePoint =
                Seat<AttachPoint>("Seat on the rug", position + new Vector3(seats[i].X, 0, seats[i].Z), seats[i].Yaw,
                isSeat: i < 3);

        // Below the face of whoever reads, and with its star for those who listen.
        var book = Add("Story book", new(1.15f, 2.18f, Wall - .55f), new(0, 180, 0));
        book.Transform.Sizing = Sizing.Toy;
        Add(Toy.Book(Palette.Poppy), new(0, -.95f, 0), yaw: 180, parent: book.Transform).Untouchable();
        book.Touchable(new Vector3(1.4f, 1.7f, .6f));
        Add(Toy.BookShelf(), new(.95f, 1.5f, Wall - .35f)).Untouchable();
        var story = room.story = Add<StoryTime>(name: "Story");
        story.book = book.Add<BaseProp>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
        });
        story.TeacherBookHoldPoint = teacher.Object.Require(Hold.BothHands).Require<PropHoldPoint>();
        story.book.AddAttachPoint(story.TeacherBookHoldPoint);
        story.listeners = [.. room.figs, room.wheelChairFig];
    }

    void Horse(Vector3 position)
    {
        const float Pivot = .25f;
        var root = Add("Rocking horse", position.Add(y: Pivot));
        Add(Toy.RockingHorse(Palette.Milk, Palette.Cocoa), new(0, -Pivot, 0), yaw: 100, parent: root.Transform);
        room.rockingHorse = root.Add<RockingHorse_CLAS>();
        room.rockingHorse.attachPoint = Seat<AttachPoint>("Saddle", new(0, .89f - Pivot, 0), yaw: 125, parent: root.Transform);
        foreach (var figure in room.figs) figure.AddAttachPoint(room.rockingHorse.attachPoint);
        var child = room.wheelChairFig;
        child.RockingHorseAP = room.rockingHorse.attachPoint;
        child.WheelChairSpot = Seat<AttachPoint>("Place for the wheelchair", position + new Vector3(-1, 0, -.95f), 200, isSeat: false);
        child.AddAttachPoint(child.WheelChairSpot);
    }

    void Bathroom()
    {
        Vector3 corner = new(4.45f, 0, 2.9f);
        Add("Screen", corner + new Vector3(-.95f, 0, .3f)).AddRenderer(ClassToys.Screen).Transform.Sizing = Sizing.Toy;
        var seat = Add(Toy.Toilet(Palette.Sky), corner);
        var basin = Add(Toy.WashBasin(Palette.Milk), corner + new Vector3(.82f, 0, -.4f), yaw: -12);
        basin.Add<WaterStream_CLAS>().water = Burst(ParticleEffect.Fountain, new(0, 1.7f, .1f), basin.Transform, scale: .36f);
        var soap = Add(Toy.SoapBottle(), corner + new Vector3(.27f, 1.09f, .475f));

        var toilet = room.toilet = Add<ToiletVisits>(name: "Toilet");
        toilet.figs = room.figs;
        toilet.wheelChairFig = room.wheelChairFig;
        toilet.toiletSeat = seat.WithTapResponse(SFX.sd_bathroom_toilet_splash);
        toilet.soapBox = soap.WithTapResponse(SFX.default_bubbles_short);
        toilet.flushEffect = Burst(ParticleEffect.Splash, new(0, 1.1f, -.2f), seat.Transform, seconds: .5f);
        toilet.soapParticles = Burst(ParticleEffect.Bubbles, new(0, 1, 0), soap.Transform, seconds: 1);
        toilet.toiletAttachPoint = Seat<AttachPoint>("Toilet seat", corner + new Vector3(0, .5f, -.1f));
        // It is small, and far off in its corner.
        toilet.toiletAttachPoint.snapDistance = .15f;
        toilet.wheelChairToiletSpot = Seat<AttachPoint>("Place before the toilet", corner.Add(z: -1), 0, isSeat: false);
        // High enough that whoever sits there is not in the picture any more.
        toilet.cameraToiletTransform = Add(Toy.Picture(), new(3.6f, 3.3f, Wall - .1f), scale: 1.3f)
            .WithTapResponse("sfx_wood_knock").Transform;
        var aside = Mark("Signs", new(4.05f, 3, Wall - .8f));
        toilet.effects = [Burst(Radios.Notes, default, aside, .3f, seconds: 1.6f),
            Burst(ParticleEffect.Splash, default, aside, .7f, seconds: 1),
            Burst(ParticleEffect.Bubbles, default, aside, .35f, seconds: 1.8f)];
        Tottle_CLAS[] visitors = [.. room.figs, room.wheelChairFig];
        for (int i = 0; i < visitors.Length; i++)
            visitors[i].toiletJumpPoint =
                Seat<AttachPoint>("Place beside the toilet", new(2.35f + .54f * i, 0, i % 2 == 0 ? -.45f : .45f), 195, isSeat: false);
    }
}
