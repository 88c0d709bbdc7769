using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Sub-scene of the family's camp: a sandy river bank among birches at noon, with the loaded van, a pitch for a ball game, and a canoe in
/// the river.
/// </summary>
sealed class CampScene : SubScene
{
    static readonly (float X, float Z, float Size)[] birchPlaces =
    [
        (-6.6f, 3.2f, 1.25f), (-5.2f, 4.4f, 1.05f), (-8.4f, 4.2f, 1.1f), (1.8f, 9.4f, 1), (4.2f, 8.6f, 1.15f), (7.6f, 6.4f, 1.2f),
        (9.2f, 4, 1.1f), (-2.6f, 9.8f, .95f), (-9.5f, 9.4f, 1),
    ];

    static readonly (float X, float Z, float Size)[] reedPlaces = [(2.9f, 3.4f, .8f), (7, 2, 1), (6.3f, 5.6f, .9f)];
    static readonly (float X, float Z, float Size)[] bushPlaces = [(-7.4f, 1.6f, 1.1f), (.2f, 8.8f, 1), (8.4f, 2.2f, 1)];

    /// <summary>
    /// Z coordinate of the pitch on which the children play ball, and of the plane in which the player drags objects, in units.
    /// </summary>
    internal const float PitchZ = -1.7f;

    /// <summary>X coordinate of the river bank at <see cref="PitchZ"/>, in units.</summary>
    const float BankX = 3.5f;

    static readonly Vector3 stumpPosition = new(1.75f, 0, 1.9f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        ViewSettings.SetCamera(new(0, 4.3f, -11), new(0, 1.65f, 1));
        ViewSettings.fourToThreeScreenCamOffset = 2.4f;
        ViewSettings.ambientLoop = Sound.GetClip("sfx_tsg_ambience_countryside_loop");
        AddLand();
        var controller = AddController<CampingFunController>();
        controller.personAndPropParent = Add("Unpacked").Transform;
        controller.ballGameDepth = PitchZ;
        var van = AddVan(controller);
        Luggage luggage = new(this, van);
        var stool = luggage.AddStool();
        var river = AddRiver();
        var splashes = CampingSplashController.AddTo(this);
        river.Add<CampingFunRiver>().splashController = splashes;
        controller.canoePegs = AddCanoe();
        var riverPeg = AddDunkingPeg(splashes);
        AddPeople(controller, van, seats: [stool.stoolPeg, riverPeg]);
        controller.beachBall = luggage.AddBall();
        AddPitchWalls();
        var guitar = luggage.AddGuitar(controller.parents);
        AddRucksack();
        AddStump();
        var teapot = luggage.AddTeapot(stumpPosition.Add(y: .55f));
        var people = controller.parents.Concat(controller.children).Select(static person => person.Object);
        controller.sceneObjectGOs = [stool.Object, guitar.Object, controller.beachBall.Object, teapot.Object, .. people];
        AddSquirrel();
        AddDeer();
    }

    FamilyVan AddVan(CampingFunController controller)
    {
        var model = new FamilyVan(this, new(-1.8f, 0, 1.5f));
        model.Object.IsActive = false;
        controller.van = model.Object.Add<CampingFunVan>();
        controller.van.vanTop = model.Roof;
        controller.van.celebrationParticles = this.AddParticleEffect(ParticleEffect.Confetti, new(-1.5f, 2, 1), scale: .9f);
        controller.fartParticles = this.AddExhaustCloud(model);
        controller.vanColliderSmall = model.Object.Require<Collider>();
        controller.vanColliderBig = model.Object.Add<BoxCollider>(static box =>
        {
            box.Size = new(3.6f, 7.6f, 10.8f);
            box.Centre = new(0, 3.8f, -.2f);
        });
        var wheels = model.Object.Add<SpinningWheels>();
        wheels.wheelTransforms = [.. model.Wheels];
        return model;
    }

    void AddPeople(CampingFunController controller, FamilyVan van, BaseSnapPeg[] seats)
    {
        var family = van.AddFamily(CamperAnimators.AtCamp);
        controller.parents =
        [
            AddPersonComponents<CampingFunHuman>(family[0], landingPosition: new(-3.15f, 0, -.1f), landingYaw: 150),
            AddPersonComponents<CampingFunHuman>(family[1], landingPosition: new(-.45f, 0, -.1f), landingYaw: 170),
        ];
        controller.parents[1].IsTired = true;
        controller.children =
        [
            AddChildComponents(family[2], landingX: -1.9f, landingYaw: 130),
            AddChildComponents(family[3], landingX: 1.1f, landingYaw: 230),
        ];
        foreach (var person in controller.parents.Concat(controller.children)) person.AddSnapPegs(seats);
        foreach (var child in controller.children) child.AddSnapPegs(controller.canoePegs);
    }

    static T AddPersonComponents<T>(SceneObject toy, Vector3 landingPosition, float landingYaw) where T : CampingFunHuman, new()
    {
        var body = toy.Require<CapsuleCollider>();
        var person = toy.WithCharacter<T>();
        person.tapCollider = toy.Add<CapsuleCollider>(capsule =>
        {
            capsule.Radius = .9f;
            capsule.Height = body.Height;
            capsule.Centre = body.Centre;
            capsule.IsTrigger = true;
        });
        // The collider is slim, so that the ball comes within reach of the hands before it bounces off the body.
        body.Radius = .5f;
        person.bodyCollider = body;
        toy.Add<PhysicsBody>().IsDynamic = false;
        person.holdGuitarSitting = toy.AddGuitarHold();
        person.holdGuitar = person.holdGuitarSitting;
        person.zDrag = PitchZ;
        person.maxXDrag = BankX - .4f;
        person.finalPosition = landingPosition;
        person.finalRotationEuler = new(0, landingYaw, 0);
        person.jumpDuration = Luggage.JumpTime;
        person.jumpMultiplier = 3;
        return person;
    }

    CampingFunChild AddChildComponents(SceneObject toy, float landingX, float landingYaw)
    {
        Vector3 landingPosition = new(landingX, 0, PitchZ);
        var child = AddPersonComponents<CampingFunChild>(toy, landingPosition, landingYaw);
        child.ballParent = toy.Require(HoldSockets.BothHands).AddChild("Ball hold", new(0, .1f, .65f)).Transform;
        child.throwTarget = toy.AddChild("Throw target", new(0, 1.5f, .5f)).Transform;
        child.snapRefTarget = toy.AddChild("Chest", new(0, 1, 0)).Transform;
        child.ballGameSpot = Add("Place in the game", landingPosition).Transform;
        child.agent = toy.Add<SteeredAgent>();
        child.agent.IgnoreBounds = true;
        child.agent.Behavior = SteeredAgent.SteeringBehavior.None;
        child.agent.TurnSpeed = 12;
        return child;
    }

    // Adds invisible walls in front of the pitch and behind it, so that the beach ball stays there.
    void AddPitchWalls()
    {
        const float DistanceFromLine = .85f;
        var walls = Add("Boards", new(0, 10, PitchZ));
        foreach (float side in (float[])[-1, 1]) walls.WithBoxCollider(new(60, 20, .3f), new(0, 0, side * DistanceFromLine));
    }

    void AddRucksack() =>
        Add(Toy.Rucksack(Palette.Ocean, Palette.Sky), new(-4.5f, 0, -.05f), yaw: -15, scale: 1.1f).AddTapResponse(sound: "sfx_cloth");

    void AddStump() => Add(Toy.Stump(), stumpPosition, scale: 1.3f).AddTapResponse(sound: "sfx_wood_knock");

    SceneObject AddRiver()
    {
        var river = this.AddShallows(shore: new(0xD9B37A), water: new(0x2FB4E8),
            new(BankX + .5f, -8), new(16, -8), new(16, -2), new(7.4f, 1), new(6.4f, 5), new(2, 8.2f),
            new(-20, 8.2f), new(-20, 5.4f), new(0, 5.4f), new(3.2f, 3.2f), new(BankX - .1f, -2));
        river.Tag = CampingFunBall.WaterTag;
        river.WithBoxCollider(new(10, 1, 9), new(BankX + 5.2f, -.46f, -.5f));
        return river;
    }

    /// <summary>Adds the peg in the river onto which the player can dunk figures.</summary>
    BaseSnapPeg AddDunkingPeg(CampingSplashController splashes)
    {
        var peg = this.AddPeg<CampingFurRiverSnapPeg>(new(BankX + .7f, -.35f, PitchZ), yaw: 200);
        peg.splash = splashes;
        return peg;
    }

    // Adds the canoe to the river, and returns the pegs on its seats.
    CampingFunSnapPeg[] AddCanoe()
    {
        var canoe = Add(Toy.Canoe(), new(4.45f, 0, 1.7f), yaw: 152, scale: .9f).DisableColliders();
        return [AddSeatPeg(z: -1.25f), AddSeatPeg(z: 1.05f)];

        CampingFunSnapPeg AddSeatPeg(float z) =>
            this.AddPeg<CampingFunSnapPeg>(canoe.Transform.PointToWorld(new(0, .58f, z)), yaw: 185, isSeat: true);
    }

    void AddLand()
    {
        Add(new FloorPanel(Pattern.Sand(new(0xF3DBA2))) { BackZ = 14 }).Tag = CampingFunBall.GroundTag;
        Add(new FloorPanel(Pattern.Grass(new(0x9AD25E))) { FrontZ = 14, BackZ = 24, Width = 96, IsSolid = false });
        Add(Skyline.Trees(new(0xA4D878), new(0x8CCCB0)) with { Height = .75f }, new(0, 0, 12));
        this.AddCopies(OutdoorScenery.Birch, OutdoorScenery.RustleSound, birchPlaces);
        this.AddCopies(OutdoorScenery.Reeds, OutdoorScenery.RustleSound, reedPlaces);
        this.AddCopies(Toy.Bush(), OutdoorScenery.RustleSound, bushPlaces);
        this.AddCopies(Toy.Daisy(), OutdoorScenery.BoingSound, (X: -5.3f, Z: -2.9f, Size: .6f), (X: -4.8f, Z: -3.2f, Size: .5f));
        this.AddCopies(Toy.Stone(), OutdoorScenery.StoneKnockSound, (X: 3.1f, Z: -3.1f, Size: .6f), (X: 2.7f, Z: -3.3f, Size: .4f));
        Add(CloudPrefabs.WanderingCloud, new(4, 4.3f, 16));
    }

    void AddSquirrel()
    {
        Add(Toy.Log(), new(-5.7f, 0, 1.2f), yaw: 20).AddTapResponse(sound: "sfx_wood_knock");
        var toy = Add(Toy.Animal("squirrel"), new(-5.6f, .48f, 1.15f), yaw: 150, scale: .9f);
        var squirrel = toy.Add<SimpleSquirrel>();
        squirrel.anim = toy.Require<Animator>();
        squirrel.anim.Controller = CamperAnimators.Woodland;
    }

    void AddDeer()
    {
        var toy = Add(Toy.Animal("deer"), new(14, 0, 8), scale: 1.25f);
        var deer = Add<BackgroundAnimal>(name: "Deer's way");
        deer.animal = toy.Transform;
        deer.animator = toy.Require<Animator>();
        deer.animator.Controller = CamperAnimators.Woodland;
        deer.walkMaxSpeed = 1.4f;
        deer.enterPositions = AddPath((14, 8), (5, 8));
        deer.exitPositions = AddPath((5, 8), (1.5f, 10.6f), (-16, 10.8f));
        toy.AddTapResponse(sound: "vo_deer", movement: "TapReact").Tapped += deer.TapReaction;
        var visitController = deer.Object.Add<DeerVisitController>();
        visitController.deer = deer;
        visitController.heart = RisingHeart.AddTo(deer.Transform, new(4.3f, 1.2f, 7.4f));
    }

    Transform[] AddPath(params (float X, float Z)[] waypoints) =>
        [.. waypoints.Select(waypoint => Add("Point", new(waypoint.X, 0, waypoint.Z)).Transform)];
}
