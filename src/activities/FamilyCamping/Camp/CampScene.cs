using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Camp sub-scene: a sandy river bank among birches at noon, with the family's loaded van, a pitch for a ball game, and a canoe in the
/// river.
/// </summary>
sealed class CampScene : SubScene
{
    /// <summary>Z coordinate of the ball game's pitch, and of the plane in which the player drags objects, in units.</summary>
    internal const float PitchZ = -1.7f;

    /// <summary>X coordinate of the river bank at <see cref="PitchZ"/>, in units.</summary>
    internal const float BankX = 3.5f;

    static readonly Vector3 stumpPosition = new(1.75f, 0, 1.9f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        ViewSettings.SetCamera(new(0, 4.3f, -11), new(0, 1.65f, 1));
        ViewSettings.fourToThreeScreenCamOffset = 2.4f;
        ViewSettings.ambientLoop = Sound.GetClip("sfx_tsg_ambience_countryside_loop");
        this.AddCampWoods();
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
        this.AddPeople(controller, van, seats: [stool.stoolPeg, riverPeg]);
        controller.beachBall = luggage.AddBall();
        AddPitchWalls();
        var guitar = luggage.AddGuitar(controller.parents);
        AddRucksack();
        AddStump();
        var teapot = luggage.AddTeapot(stumpPosition.Add(y: .55f));
        var people = controller.parents.Concat(controller.children).Select(static person => person.Object);
        controller.sceneObjectGOs = [stool.Object, guitar.Object, controller.beachBall.Object, teapot.Object, .. people];
        AddSquirrel();
        this.AddVisitingDeer();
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

    // Adds invisible walls in front of the pitch and behind it, so that the beach ball stays there. Children at the edge of the pitch must
    // not hold the ball beyond a wall, because nobody could throw it back from there.
    void AddPitchWalls()
    {
        const float DistanceFromLine = 1.25f;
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

    /// <summary>Adds a peg in the river, where the player can dunk characters.</summary>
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

    void AddSquirrel()
    {
        // The van drives past in front of the log.
        Add(Toy.Log(), new(-6.2f, 0, 2.8f), yaw: -8).AddTapResponse(sound: "sfx_wood_knock");
        var toy = Add(Toy.Animal("squirrel"), new(-6.1f, .48f, 2.75f), yaw: 150, scale: .9f);
        var squirrel = toy.Add<SimpleSquirrel>();
        squirrel.anim = toy.Require<Animator>();
        squirrel.anim.Controller = CamperAnimators.Woodland;
    }
}
