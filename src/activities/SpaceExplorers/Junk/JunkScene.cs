using Toybox.Toys.Effects;
using Toybox.Toys.Household;

namespace Mobbi.SpaceExplorers;

/// <summary>Lost cargo sub-scene, in which the shuttle's cargo floats in space.</summary>
sealed class JunkScene : SubScene
{
    /// <summary>World-space z coordinate of the plane in front of the shuttle where the astronaut and the lost cargo items move.</summary>
    const float PlayZ = -1.7f;

    SJ_Controller game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetUpView();
        game = AddController<SJ_Controller>();
        AddPlanets();
        AddShuttle();
        game.markAstronautStart = AddMarker("Astronaut start position", new(1.9f, .3f, PlayZ));
        AddCargoTrigger();
        AddRock();
        AddSpacewalkers();
        AddLostCargo();
        game.photoEffect = PhotoPrefab.AddTo(this);
        SkyEffects.AddFlybys(this, z: 12);
        SkyEffects.AddStardust(this);
    }

    void SetUpView()
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x0B0820), SkyMiddle = new(0x2A1250), SkyBottom = new(0x5B2478),
            SkyGlow = new(.28f, .06f, .24f), SkyGlowPosition = new(.35f, .25f),
            SkyLight = new(.3f, .27f, .5f), SideLight = new(.36f, .3f, .5f), GroundLight = new(.3f, .16f, .3f),
        };
        LookFrom(new(0, 1, -36), new(0, .3f, 0));
        ViewSettings.overrideFOV = 12.5f;
        SetSoundscape("space", ambience: "orbit");
    }

    void AddSpacewalkers()
    {
        var spacewalkers = new SpacewalkerPrefab(this, game, PlayZ);
        game.maleAstronaut = spacewalkers.Build(PilotType.Male);
        game.femaleAstronaut = spacewalkers.Build(PilotType.Female);
    }

    /// <summary>Adds the lost cargo items and the hiding places that they drift to.</summary>
    void AddLostCargo()
    {
        game.cargos = [.. Enum.GetValues<CargoType>().Select(AddCargo)];
        game.hidingPlaces =
        [
            new(-.4f, 2.9f, PlayZ),
            new(2.6f, 2.5f, PlayZ),
            new(4.4f, .2f, PlayZ),
            new(3, -2.1f, PlayZ),
            new(-.9f, -2.3f, PlayZ),
        ];
    }

    void AddPlanets()
    {
        var ringedPlanet = Add(Toy.Planet(new(0x7A3C8E), new(0x9A5AA8)), new(5.2f, -8.6f, 22), scale: 7.2f);
        ringedPlanet.DisableColliders();
        ringedPlanet.Transform.LocalEulerAngles = new(-8, 0, -16);
        Add(Toy.Planet(new(0x4FA8C8), new(0x8FD8D0), hasRing: false), new(-6.8f, 4.2f, 24), scale: .8f).DisableColliders();
    }

    void AddShuttle()
    {
        game.shuttle = Add(ShuttleToy.Shuttle, new(-2.4f, .6f, 0)).Require<SpaceShuttle>().WithoutShadows();
        var shuttle = game.shuttle.Object;
        game.shuttle.confetti = SkyEffects.AddConfetti(this, new(0, -3, -4), shuttle.Transform);
        game.cargoTargetPoint = game.shuttle.cargoThrowTarget;
        game.astronautSeat = shuttle.AddChild("Seat", new(ShuttleModels.DoorX, .35f, -.1f), new(0, 180, 0)).Transform;
        Vector3 rewardPosition = new(ShuttleModels.DoorX, 0, -2.4f);
        game.rewardParticles = [AddBurst(ParticleEffect.Stars, rewardPosition, shuttle.Transform, scale: 1.4f, seconds: .5f)];
    }

    /// <summary>Adds the trigger around the cargo bay that detects returning cargo items.</summary>
    void AddCargoTrigger()
    {
        game.cargoTrigger = Add<SpaceBoundry>(new(-3.2f, .6f, -1), name: "Cargo bay trigger");
        game.cargoTrigger.Object.WithBoxCollider(new(2.5f, 2, 6), isTrigger: true);
    }

    void AddRock()
    {
        game.rock = Add("Rock", new(2.1f, .7f, 0)).Transform;
        game.rock.Sizing = Sizing.Toy;
        game.rock.Object.AddChild("Look", scale: 1.5f).WithModel(SkyModels.Rock).Add<ZeroG>();
    }

    Cargo AddCargo(CargoType type)
    {
        var sceneObject = CargoToys.AddCargo(this, type, game.cargoTargetPoint.Position);
        sceneObject.Transform.LocalScale = new(1.2f);
        sceneObject.Require("Look").Add<ZeroG>();
        var cargo = sceneObject.Add<Cargo>();
        cargo.type = type;
        cargo.zPlane = PlayZ;
        cargo.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        cargo.holdInHandsRef = sceneObject.AddChild("Grip").Transform;
        cargo.wrap = sceneObject.Add<ScreenWrap>();
        cargo.tapParticles = AddBurst(BurstEffects.Glitter, default, sceneObject.Transform);
        cargo.draggable = sceneObject.Add<DraggableItem>();
        cargo.draggable.snappableItem = cargo;
        cargo.draggable.snapHole = cargo.SnapHole;
        sceneObject.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.Drag = 0;
            body.FrozenAxes = Axes.Rotate;
        });
        sceneObject.IsActive = false;
        return cargo;
    }
}
