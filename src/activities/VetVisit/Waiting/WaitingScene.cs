using Mobbi.Interactions;
using Mobbi.Paths;
using Toybox.Toys.Sounds;
using Toybox.Toys.Thoughts;
using static Mobbi.AtTheVet.Audio_AtTheVet;
using static Mobbi.AtTheVet.COIN_PatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>A sunny yard before the practice: owners on stools below the clock tower, and a dog whose tongue is a slide.</summary>
sealed class WaitingScene : SubScene
{
    // Where the free floor before the toys is.
    const float Aisle = -1.5f;

    static readonly Vector3 tower = new(-7.3f, 0, 6.4f);
    static readonly Vector3 dog = new(.4f, 0, 3.5f);
    static readonly Vector3 practice = new(8.7f, 0, 7);
    static readonly Vector3 tree = new(-4.45f, 0, 5.6f);

    COIN_SceneController yard = null!;
    AttachPoint[] birdPerches = [];

    protected override SoundBook Book => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 8.2f, -19), new(0, 4, 0));
        SetSoundscape("paws_yard", around: "yard");
        LightingZone.Lighting = LightingPresets.Day with { SkyBottomOffset = .35f };
        yard = AddController<COIN_SceneController>();
        yard.playsIfIdle = true;
        yard.stoolOfferDelay = 2;
        AddGround();
        AddSeats();
        AddPlaythings();
        AddPerches();
        Props();
        AddFigures();
    }

    void AddGround()
    {
        Add(new FloorPanel(Pattern.Slabs(new(0xF4E6CE))) { Back = 8.5f, Width = 80 });
        Add(new FloorPanel(Pattern.Grass(new(0xC2E39A))) { FrontZ = 8.5f, Back = 26, Width = 110, IsSolid = false }, new(0, -.02f, 0));
        Add(Skyline.Hills(new(0xB4DCA0), new(0xC4E4E0)) with { Width = 110, Height = .8f }, new(0, -.5f, 25));
        Add(YardToys.Practice, practice);
        Add(SkyPrefabs.Sun, new(-4.5f, 8.5f, 12));
        foreach (var (x, y) in ((float, float)[])[(-13, 8.6f), (9, 9)])
            Add(SkyPrefabs.WanderingCloud, new(x, y, 14), scale: .8f).Require<Cloud2022>().xMinMax = new(-34, 34);
        WallWindow window = new(6, 2.5f, 2, 4.9f);
        yard.windows.AddRange(this.Casements(window, practice.Z + .1f, Palette.Milk));
        foreach (var casement in yard.windows) casement.Add<IdleTimerExempt>();
        yard.windowOpenSound = SFX.rem_mobbi_door_open;
        yard.windowCloseSound = SFX.rem_mobbi_door_close;
    }

    void AddSeats()
    {
        var places = Add<COIN_FigsWaitingManager>();
        yard.Places = places;
        // In the shade of the tree, turned to where the pets play.
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-6.9f, 2.7f, 115), (-5.6f, 3.4f, 130), (-4.3f, 3.2f, 150)])
        {
            Add(Toy.Stool(new(0xEBD3AC)), new(x, 0, z)).WithTapResponse("sfx_wood_knock");
            places.StoolAttachPoints.Add(Seat<AttachPoint>("Stool seat", new(x, .84f, z), yaw));
        }
        places.standPositions = [Add<StandingPlace>(new(-10, 0, 1.2f)), Add<StandingPlace>(new(-5, 0, -.9f))];
    }

    void AddPlaythings()
    {
        var whole = Add(YardToys.Dog, dog);
        // Only the ears and the top of the head can be tapped: the rest lies behind those who slide.
        Add("Dog's head", dog + new Vector3(0, 6.2f, 1)).WithBox(new(6.4f, 2, 2)).WithTapResponse("vo_dog_bark").Touched +=
            () => whole.Transform.PunchRotation(new(0, 0, 3), .5f, vibrato: 2);
        var slide = Add<PlayroomSlide>();
        slide.slideSounds = [SFX.avet_playground_slide];
        slide.bumpSound = SFX.avet_playground_slide_collide;
        slide.promptSound = SFX.rem_mobbi_prompt_01;
        slide.bottomAttachpoint = Seat<AttachPoint>("Foot of the slide", dog + new Vector3(-3.7f, 0, -3.2f), yaw: 150, isSeat: false);
        slide.topAttachpoint = Seat<AttachPoint>("Top of the slide", dog + YardToys.Top, isSeat: false);
        slide.slideFirstStep = Mark("Step", dog + YardToys.Step);
        slide.startSlidePoint = Mark("Start of the tongue", dog + YardToys.Chute[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path = slide.Add<WayPath>(static path => path.points = [.. YardToys.Chute.Select(static point => dog + point)]);

        var playroom = yard.Playroom = Add<Playroom>();
        playroom.Slide = slide;
        playroom.nonDraggableProps = [slide, Ride(isFish: false, new(-7.3f, 0, -.9f)), Ride(isFish: true, new(5.2f, 0, 1))];
        playroom.standingPositions =
        [
            Mark("Before the dog", new(2.6f, 0, Aisle)),
            Mark("Before the tower", new(-5.6f, 0, Aisle)),
            Mark("Before the door", new(7.4f, 0, Aisle)),
        ];
    }

    RockingRide Ride(bool isFish, Vector3 position)
    {
        const float Spring = .9f;
        var ride = Add<RockingRide>(position, isFish ? "Fish to ride" : "Duck to ride");
        Add(YardToys.Rider(isFish), new(0, Spring, 0), parent: ride.Transform);
        ride.Add<IdleTimerExempt>();
        ride.forwardSound = SFX.avet_playground_single_bump;
        ride.backSound = SFX.avet_playground_single_bump;
        ride.AttachPoint = Seat<AttachPoint>("Saddle", position + new Vector3(-.1f, Spring + 1.05f, 0), yaw: 115);
        ride.AttachPoint.Transform.Parent = ride.Transform;
        ride.Object.WithBox(new(2.8f, 2, 1.6f), new(0, 1.2f, 0));
        ride.Add<MobbiTouchInput>().OnPlainTouch += ride.HandleTouch;
        return ride;
    }

    void AddPerches()
    {
        var bell = Add(YardToys.Tower, tower);
        yard.bigBen = bell.WithBox(new(3.2f, 9, 2.4f), new(0, 4.5f, 0)).Add<COIN_BigBen>();
        var ledges = YardToys.Ledges.Select(static (position, i) => (At: tower + position, i)).Select(ledge =>
            Seat<AttachPoint>($"Ledge {ledge.i + 1} of the tower", ledge.At, isSeat: false)).ToArray();

        var crown = Add(YardToys.Tree, tree);
        var shaker = yard.tree = crown.WithBox(new(2.9f, 3, 2.4f), new(0, 4, 0)).Add<COIN_TreeShaker>();
        shaker.leaves = crown.AddChild("Leaves", new(0, 3.6f, -.6f)).Add<ParticleSystem>(YardToys.Falling);
        var boughs =
            YardToys.Boughs.Select(static position => tree + position).Select(position =>
            Seat<AttachPoint>("Bough", position, isSeat: false)).ToArray();
        yard.treeAttachPoints = boughs;
        yard.twoPegs = [boughs[0], .. ledges];
        yard.fourPegs = [boughs[1], .. ledges];
        birdPerches = [boughs[2], Seat<AttachPoint>("Ground to land on", new(3.9f, 0, -1), isSeat: false),
            Seat<AttachPoint>("Tip of the tower", tower + YardToys.TowerTip, isSeat: false)];
    }

    void Props()
    {
        yard.FrisbeeLandingPoint = Mark("Where the disc lands", new(12, 0, Aisle));
        var frisbee = yard.frisbee = Add(Toy.Frisbee(), dog + new Vector3(2.15f, .74f, -2.55f), scale: 1.35f, name: "Frisbee")
            .Add<COIN_FrisbeeBaseProp>(static disc =>
            {
                disc.holdPosition = HoldPosition.RightHand;
                disc.draggingPlane = new(0, 0, Aisle);
                disc.dragRotation = new(-70, 0, 0);
            });
        frisbee.Transform.Angles = new(-70, 0, 0);

        var box = Add(YardToys.TreatsBox, new(9.3f, 0, .9f), yaw: -8, name: "Box of treats").WithBox(new(2.4f, 2.2f, 1.8f), new(0, 1, 0));
        var treats = box.Add<COIN_BoxOfTreats>();
        treats.decal = AddTemplate(Add(Toy.Bone(), scale: .9f));
        box.Add<MobbiTouchInput>().OnPlainTouch += treats.HandleTouch;

        var can = Add(Toy.WateringCan(Palette.Sky), new(-10.5f, 0, 2.8f), yaw: 265, scale: 1.3f)
            .WithTapResponse(SFX.avet_water_splash_small);
        var puddle = Add(ParticleEffect.Splash, new(-11, .1f, 1.7f)).Require<ParticleSystem>();
        puddle.PlaysOnStart = false;
        can.Touched += () => puddle.Play();
    }

    void AddFigures()
    {
        var floor = AddAgentBounds(new(0, 0, .6f), 60, 6);
        yard.keeperRespawnPosition = Mark("Owners' way in", new(-17, 0, -.2f), yaw: 90);
        yard.chargeRespawnPosition = Mark("Pets' way in", new(-17, 0, Aisle), yaw: 90);
        yard.doctorRespawnPoint = Mark("Behind the door", practice + new Vector3(0, 0, .7f));
        yard.doctorStandingPoint = Mark("Calling place", new(7.5f, 0, -.5f));
        yard.Aisle = Mark("Aisle", new(7.6f, 0, Aisle + .4f));
        foreach (var (kid, pet) in Pairs)
        {
            AddVisitor(Add(Toy.Person(AppearanceOf(kid))), kid, YardMoves.Owner, Hold.RightHand, floor);
            string species = SpeciesOf(pet);
            var animal = Toy.AnimalFigure(species);
            var moves = pet switch
            {
                CharacterId.Bird or CharacterId.Toucan => YardMoves.Bird,
                CharacterId.Panda or CharacterId.Sloth => RockingClips.Rider,
                _ => YardMoves.Pet,
            };
            var fig = AddVisitor(Add(animal), pet, moves, "Mouth", floor);
            fig.HasFourLegs = Species.Get(species).Has(Joint.ForelegRight);
            fig.petPicture = new Portrait(animal) { CloseUp = Joint.Head, Yaw = 180, Pitch = 0 }.Take();
        }
        var person = Add(Toy.Person(Characters.Vet), yard.doctorRespawnPoint.Position, yaw: FacingCamera);
        person.Add<MobbiTouchInput>().isDraggable = false;
        person.WithHead<TottleHeadDoctor_AVET>();
        var vet = yard.doctor = person.WithFigure<CallingDoctor>();
        vet.SpeechBubble = Add("Vet's bubble").WithSpeechBubble<CallingBubble>(3.4f, toTheLeft: true);
        vet.SpeechBubble.followTarget = vet.Object.AddChild("Above his head", new(0, 3.6f, 0)).Transform;
        vet.SpeechBubble.cloudSound = SFX.avet_thought_bubble_in;
        vet.SpeechBubble.popSound = SFX.avet_thought_bubble_out;
    }

    COIN_Tottle AddVisitor(SceneObject toy, CharacterId id, AnimatorController moves, string hand, AgentBounds floor)
    {
        toy.Name = id.ToString();
        toy.Require<Animator>().Controller = moves;
        var fig = toy.WithFigure<COIN_Tottle>();
        fig.charId = id;
        fig.dragPlaneOffset = Aisle;
        fig.collisionHandler = toy.WithAvoidance<FigureCollisionHandler>(floor);
        var place = toy.Find(hand)!;
        place.Get<PropHoldPoint>()?.Remove();
        fig.frisbeeHoldPoint = place.Add<COIN_FrisbeeHoldPoint>(point =>
        {
            point.holdPosition = HoldPosition.RightHand;
            point.tottle = fig;
        });
        if (id is CharacterId.Bird or CharacterId.Toucan)
            fig.flyingAnimal = toy.Add<COIN_FlyingAnimal>(bird =>
            {
                bird.TreeAp = birdPerches[0];
                bird.LandAp = birdPerches[1];
                bird.BigBenAp = birdPerches[2];
            });
        AddTemplate(toy);
        yard.characters.Add(fig);
        return fig;
    }
}
