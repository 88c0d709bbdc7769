using Mobbi.Interactions;
using Mobbi.Paths;
using Toybox.Toys.Sounds;
using Toybox.Toys.Thoughts;
using static Mobbi.AtTheVet.Audio_AtTheVet;
using static Mobbi.AtTheVet.COIN_PatientSelector;

namespace Mobbi.AtTheVet;

/// <summary>
/// Sub-scene of the yard in front of the vet's practice. Pet owners sit on stools below a clock tower, and the tongue of a large dog is a
/// slide.
/// </summary>
sealed class WaitingScene : SubScene
{
    /// <summary>Z coordinate of the free aisle at the front of the yard, where figures can pass, in units.</summary>
    const float AisleZ = -1.5f;

    static readonly Vector3 towerPosition = new(-7.3f, 0, 6.4f);
    static readonly Vector3 dogPosition = new(.4f, 0, 3.5f);
    static readonly Vector3 practicePosition = new(8.7f, 0, 7);
    static readonly Vector3 treePosition = new(-4.45f, 0, 5.6f);

    COIN_SceneController controller = null!;

    /// <summary>Attach points for birds: on the tree, on the ground and on the clock tower.</summary>
    AttachPoint[] birdPerches = [];

    protected override SoundBook Book => VetSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 8.2f, -19), new(0, 4, 0));
        SetSoundscape("paws_yard", ambience: "yard");
        LightingZone.Lighting = LightingPresets.Day with { SkyBottomOffset = .35f };
        controller = AddController<COIN_SceneController>();
        controller.playsIfIdle = true;
        controller.stoolOfferDelay = 2;
        AddGround();
        AddSurroundings();
        AddSeats();
        AddPlaythings();
        AddPerches();
        AddFrisbee();
        AddTreats();
        AddWateringCan();
        AddFigures();
    }

    void AddGround()
    {
        // Z coordinate of the line where the paving meets the grass.
        const float PavingBackZ = 8.5f;
        Add(new FloorPanel(Pattern.Slabs(new(0xF4E6CE))) { BackZ = PavingBackZ, Width = 80 });
        Add(new FloorPanel(Pattern.Grass(new(0xC2E39A))) { FrontZ = PavingBackZ, BackZ = 26, Width = 110, IsSolid = false },
            new(0, -.02f, 0));
    }

    void AddSurroundings()
    {
        Add(Skyline.Hills(new(0xB4DCA0), new(0xC4E4E0)) with { Width = 110, Height = .8f }, new(0, -.5f, 25));
        Add(PracticeFront.Toy, practicePosition);
        Add(SkyPrefabs.Sun, new(-4.5f, 8.5f, 12));
        AddCloud(x: -13, y: 8.6f);
        AddCloud(x: 9, y: 9);
        AddPracticeWindow();
    }

    void AddCloud(float x, float y) =>
        Add(CloudPrefabs.WanderingCloud, new(x, y, 14), scale: .8f).Require<Cloud2022>().xMinMax = new(-34, 34);

    void AddPracticeWindow()
    {
        WallWindow window = new(6, Width: 2.5f, Height: 2, SillHeight: 4.9f);
        controller.windows.AddRange(this.AddCasements(window, practicePosition.Z + .1f, Palette.Milk));
        foreach (var casement in controller.windows) casement.Add<IdleTimerExempt>();
        controller.windowOpenSound = SFX.rem_mobbi_door_open;
        controller.windowCloseSound = SFX.rem_mobbi_door_close;
    }

    void AddSeats()
    {
        var places = Add<COIN_FigsWaitingManager>();
        controller.Places = places;
        // The stools are in the shade of the tree, and face the playing pets.
        AddStool(x: -6.9f, z: 2.7f, yaw: 115);
        AddStool(x: -5.6f, z: 3.4f, yaw: 130);
        AddStool(x: -4.3f, z: 3.2f, yaw: 150);
        places.standPositions = [Add<StandingPlace>(new(-10, 0, 1.2f)), Add<StandingPlace>(new(-5, 0, -.9f))];

        void AddStool(float x, float z, float yaw)
        {
            Add(Toy.Stool(new(0xEBD3AC)), new(x, 0, z)).AddTapResponse(sound: "sfx_wood_knock");
            places.StoolAttachPoints.Add(AddSeat<AttachPoint>("Stool seat", new(x, .84f, z), yaw));
        }
    }

    void AddPlaythings()
    {
        var dog = Add(DogSlide.Toy, dogPosition);
        // Only the top of the head can be tapped. The rest of the dog is behind the figures on the slide.
        var touchArea = Add("Dog's head", dogPosition + new Vector3(0, 6.2f, 1)).WithBoxCollider(new(6.4f, 2, 2));
        touchArea.AddTapResponse(sound: "vo_dog_bark").Tapped += () => dog.Transform.PunchRotation(new(0, 0, 3), seconds: .5f, vibrato: 2);
        var slide = AddSlide();
        var playroom = Add<Playroom>();
        controller.Playroom = playroom;
        playroom.Slide = slide;
        var duckRide = AddRide(SpringRiders.Duck, new(-7.3f, 0, -.9f));
        var fishRide = AddRide(SpringRiders.Fish, new(5.2f, 0, 1));
        playroom.nonDraggableProps = [slide, duckRide, fishRide];
        playroom.standingPositions =
        [
            AddMarker("Before the dog", new(2.6f, 0, AisleZ)),
            AddMarker("Before the tower", new(-5.6f, 0, AisleZ)),
            AddMarker("Before the door", new(7.4f, 0, AisleZ)),
        ];
    }

    PlayroomSlide AddSlide()
    {
        var slide = Add<PlayroomSlide>();
        slide.slideSounds = [SFX.avet_playground_slide];
        slide.bumpSound = SFX.avet_playground_slide_collide;
        slide.promptSound = SFX.rem_mobbi_prompt_01;
        slide.bottomAttachpoint =
            AddSeat<AttachPoint>("Foot of the slide", dogPosition + new Vector3(-3.7f, 0, -3.2f), yaw: 150, triggersSit: false);
        slide.topAttachpoint = AddSeat<AttachPoint>("Top of the slide", dogPosition + DogSlide.Top, triggersSit: false);
        slide.slideFirstStep = AddMarker("Step", dogPosition + DogSlide.Step);
        slide.startSlidePoint = AddMarker("Start of the tongue", dogPosition + DogSlide.Curve[0]);
        slide.slidePath = slide.Add<SlidePath>();
        slide.slidePath.path =
            slide.Add<WayPath>(static path => path.points = [.. DogSlide.Curve.Select(static point => dogPosition + point)]);
        return slide;
    }

    RockingRide AddRide(Toy rider, Vector3 position)
    {
        const float SpringHeight = .9f;
        var ride = Add<RockingRide>(position, rider.Name);
        Add(rider, new(0, SpringHeight, 0), parent: ride.Transform);
        ride.Add<IdleTimerExempt>();
        ride.forwardSound = SFX.avet_playground_single_bump;
        ride.backSound = SFX.avet_playground_single_bump;
        ride.AttachPoint = AddSeat<AttachPoint>("Saddle", position + new Vector3(-.1f, SpringHeight + 1.05f, 0), yaw: 115);
        ride.AttachPoint.Transform.Parent = ride.Transform;
        ride.Object.WithBoxCollider(new(2.8f, 2, 1.6f), new(0, 1.2f, 0));
        ride.Add<MobbiTouchInput>().OnTouchOrLenientTap += ride.HandleTouch;
        return ride;
    }

    void AddPerches()
    {
        var tower = Add(ClockTower.Toy, towerPosition);
        controller.bigBen = tower.WithBoxCollider(new(3.2f, 9, 2.4f), new(0, 4.5f, 0)).Add<COIN_BigBen>();
        AttachPoint[] ledges = [.. ClockTower.BalconyPerches.Select((offset, i) =>
            AddSeat<AttachPoint>($"Ledge {i + 1} of the tower", towerPosition + offset, triggersSit: false))];

        var tree = Add(TubTree.Toy, treePosition);
        var shaker = tree.WithBoxCollider(new(2.9f, 3, 2.4f), new(0, 4, 0)).Add<COIN_TreeShaker>();
        controller.tree = shaker;
        shaker.leaves = tree.AddChild("Leaves", new(0, 3.6f, -.6f)).Add<ParticleSystem>(TubTree.ConfigureFallingLeaves);
        var twoLeggedBough = AddBough(TubTree.TwoLeggedPerch);
        var fourLeggedBough = AddBough(TubTree.FourLeggedPerch);
        var birdBough = AddBough(TubTree.BirdPerch);
        controller.treeAttachPoints = [twoLeggedBough, fourLeggedBough, birdBough];
        controller.twoLeggedPerches = [twoLeggedBough, .. ledges];
        controller.fourLeggedPerches = [fourLeggedBough, .. ledges];
        birdPerches =
        [
            birdBough,
            AddSeat<AttachPoint>("Ground to land on", new(3.9f, 0, -1), triggersSit: false),
            AddSeat<AttachPoint>("Tip of the tower", towerPosition + ClockTower.TipPerch, triggersSit: false),
        ];

        AttachPoint AddBough(Vector3 offset) => AddSeat<AttachPoint>("Bough", treePosition + offset, triggersSit: false);
    }

    void AddFrisbee()
    {
        Vector3 frisbeeTilt = new(-70, 0, 0);
        controller.FrisbeeLandingPoint = AddMarker("Where the disc lands", new(12, 0, AisleZ));
        controller.frisbee = Add(Toy.Frisbee(), dogPosition + new Vector3(2.15f, .74f, -2.55f), scale: 1.35f, name: "Frisbee")
            .Add<COIN_FrisbeeBaseProp>(prop =>
            {
                prop.holdPosition = HoldPosition.RightHand;
                prop.draggingPlane = new(0, 0, AisleZ);
                prop.dragRotation = frisbeeTilt;
            });
        controller.frisbee.Transform.EulerAngles = frisbeeTilt;
    }

    void AddTreats()
    {
        var box = Add(TreatsBox.Toy, new(9.3f, 0, .9f), yaw: -8, name: "Box of treats")
            .WithBoxCollider(new(2.4f, 2.2f, 1.8f), new(0, 1, 0));
        var treats = box.Add<COIN_BoxOfTreats>();
        treats.decal = MakeTemplate(Add(Toy.Bone(), scale: .9f));
        box.Add<MobbiTouchInput>().OnTouchOrLenientTap += treats.HandleTouch;
    }

    void AddWateringCan()
    {
        var can = Add(Toy.WateringCan(Palette.Sky), new(-10.5f, 0, 2.8f), yaw: 265, scale: 1.3f)
            .AddTapResponse(SFX.avet_water_splash_small);
        var splash = Add(ParticleEffect.Splash, new(-11, .1f, 1.7f)).Require<ParticleSystem>();
        splash.PlaysOnStart = false;
        can.Tapped += () => splash.Play();
    }

    void AddFigures()
    {
        var floor = AddAgentBounds(new(0, 0, .6f), width: 60, depth: 6);
        controller.carerRespawnPoint = AddMarker("Owners' way in", new(-17, 0, -.2f), yaw: 90);
        controller.patientRespawnPoint = AddMarker("Pets' way in", new(-17, 0, AisleZ), yaw: 90);
        controller.doctorRespawnPoint = AddMarker("Behind the door", practicePosition + new Vector3(0, 0, .7f));
        controller.doctorStandingPoint = AddMarker("Calling place", new(7.5f, 0, -.5f));
        controller.Aisle = AddMarker("Aisle", new(7.6f, 0, AisleZ + .4f));
        foreach (var (owner, pet) in Pairs)
        {
            AddVisitor(Add(Toy.Person(GetAppearance(owner))), owner, YardAnimators.Owner, HoldSockets.RightHand, floor);
            AddPet(pet, floor);
        }
        AddVet();
    }

    void AddPet(CharacterId id, AgentBounds floor)
    {
        string species = GetSpecies(id);
        var toy = Toy.AnimalFigure(species);
        var moves = id switch
        {
            CharacterId.Bird or CharacterId.Toucan => YardAnimators.Bird,
            CharacterId.Panda or CharacterId.Sloth => RockingClips.Rider,
            _ => YardAnimators.Pet,
        };
        var pet = AddVisitor(Add(toy), id, moves, "Mouth", floor);
        pet.HasFourLegs = AnimalCatalogue.GetModel(species).HasJoint(Joint.ForelegRight);
        pet.petPicture = new Portrait(toy) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();
    }

    void AddVet()
    {
        var person = Add(Toy.Person(Characters.Vet), controller.doctorRespawnPoint.Position, yaw: FacingCamera);
        person.Add<MobbiTouchInput>().isDraggable = false;
        person.AddHeadController<TottleHeadDoctor_AVET>();
        var vet = person.AddFigure<CallingDoctor>();
        controller.doctor = vet;
        vet.SpeechBubble = Add("Vet's bubble").AddSpeechBubble<CallingBubble>(width: 3.4f, toTheLeft: true);
        vet.SpeechBubble.followTarget = vet.Object.AddChild("Above his head", new(0, 3.6f, 0)).Transform;
        vet.SpeechBubble.cloudSound = SFX.avet_thought_bubble_in;
        vet.SpeechBubble.popSound = SFX.avet_thought_bubble_out;
    }

    /// <summary>Adds the prefab of a pet owner or a pet.</summary>
    /// <param name="frisbeeHolder">Name of the child object, a hand or a mouth, that can hold the frisbee.</param>
    /// <param name="moves">Animator controller of the figure.</param>
    /// <param name="floor">Area in which the figure can walk.</param>
    COIN_Tottle AddVisitor(SceneObject toy, CharacterId id, AnimatorController moves, string frisbeeHolder, AgentBounds floor)
    {
        toy.Name = id.ToString();
        toy.Require<Animator>().Controller = moves;
        var figure = toy.AddFigure<COIN_Tottle>();
        figure.charId = id;
        figure.dragPlaneOffset = AisleZ;
        figure.collisionHandler = toy.AddCollisionAvoidance<FigureCollisionHandler>(floor);
        var holder = toy.Find(frisbeeHolder)!;
        holder.Get<PropHoldPoint>()?.Remove();
        figure.frisbeeHoldPoint = holder.Add<COIN_FrisbeeHoldPoint>(point =>
        {
            point.holdPosition = HoldPosition.RightHand;
            point.tottle = figure;
        });
        if (id is CharacterId.Bird or CharacterId.Toucan)
            figure.flyingAnimal = toy.Add<COIN_FlyingAnimal>(bird =>
            {
                bird.TreeAp = birdPerches[0];
                bird.LandAp = birdPerches[1];
                bird.BigBenAp = birdPerches[2];
            });
        MakeTemplate(toy);
        controller.characters.Add(figure);
        return figure;
    }
}
