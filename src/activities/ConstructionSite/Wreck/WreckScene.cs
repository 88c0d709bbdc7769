using static Toybox.AnimatorState;

namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene on a harbour quay at sunset, with a crane, its wrecking ball, and builders who build towers for it.</summary>
sealed class WreckScene : ConstructionSubScene
{
    const float QuayEnd = 6.5f;
    const float CrewSize = 1.3f;

    /// <summary>
    /// Height by which the ground is raised so that towers do not lean, in units. The weight of a tower presses its loose bricks into the
    /// ground by this distance, but not its lowest brick, which is fixed.
    /// </summary>
    const float GroundRise = .0075f;

    static readonly AnimatorController gullController = AnimalControllers.Animal.WithAliases("Dance = Happy")
        .With("Seagull", WhenTriggered("Freak", AnimalFlightClips.Flying with { Name = "Flutter", Length = .4f, Loops = false }),
            While("isFlying, flySpeed > -1", AnimalFlightClips.Flying, name: "ani_cs_SeagullFlying") with { SpeedParameter = "flySpeed" });

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_beach", camera: new(0, 4.9f, -13), pivot: new(0, 3.3f, 1));
        LightingZone.Lighting =
            LightingPresets.Sunset with { SunLight = LightingPresets.Sunset.SunLight * 1.1f + new Vector3(0, .08f, .05f) };
        LightingZone.ShadowBounds = new(new(-22, -1, -9), new(22, 18, 16));
        AddHarbour();
        AddWalkArea(new(-16, -2.6f), new(10, QuayEnd - .8f));

        var site = AddController<KeepOnWreckingActivityController>();
        site.wreckTower = Add<WreckTower>(new(-1.1f, 0, 1.2f));
        site.wreckTower.Add<Obstacle>().Size = new(1.8f);
        // Limits the height, so that the seagull on top of the tower stays in view.
        site.wreckTower.maxUnitHeight = 9;
        site.wreckTower.towerBrickPrefabs = [.. TowerBrickTypes.All.Select(AddBrick)];
        site.wreckingCrane = this.AddWreckingCrane(new(3.5f, 0, 2.95f));
        BaseSnapPeg[] seats =
            [site.wreckingCrane.RequireInChildren<SnapPegCabin>(), site.wreckingCrane.wreckingBall.RequireInChildren<SnapPegBall>()];
        site.observeRef = AddMarker("Watching spot", new(-4.65f, 0, 4.75f));
        site.keepOnWreckers = [.. Enumerable.Range(0, 4).Select(i => AddBuilder(i, seats))];
        site.hammerGuy = AddHammerGuy(new(6.1f, 0, 2.6f));
        site.bulldozers = [AddBulldozer(Palette.Honey, from: -1, z: 1.1f), AddBulldozer(Palette.Lime, from: 1, z: -1)];
        site.crowdSfxSource = site.Add<SoundSource>();
        site.dustParticles = Add(SiteModels.CreateDust(Palette.Milk)).Require<ParticleSystem>();
        AddSeagull();
    }

    void AddHarbour()
    {
        var slabs = Pattern.Slabs(new(0xC4A4B8));
        Add(new LandBackdrop(slabs, Skyline.Sea(new Colour(0x8C78D0), new Colour(0xB080C0))) { BackZ = QuayEnd / ToyScale, Width = 110 });
        AddQuay(slabs);
        // The wall is thick, because the fast ball could pass through a thin wall and get stuck behind it.
        Add("Back wall", new(0, 0, QuayEnd)).WithBoxCollider(new(60, 40, 12), new(0, 20, 5.5f)).Add<SwipeSurface>();
        AddShipAndCloud();
        AddInvisibleWalls();
    }

    void AddQuay(Pattern slabs)
    {
        var quay = Add("Quay");
        quay.AddPart("Kerb", WreckModels.Kerb, new(0, 0, QuayEnd - .2f));
        foreach (float x in new[] { -3.4f, 1, 7.6f }) quay.AddPart("Bollard", WreckModels.Bollard, new(x, 0, QuayEnd - .7f));
        AddWarehouse(x: -10.6f, new(0x9878C8));
        AddWarehouse(x: 11.2f, new(0x8870C0));
        // The floor is thick, because a bulldozer could press a brick through a thin floor.
        quay.WithBoxCollider(new(70, 8, 40), new(0, GroundRise - 4, 0));
        quay.Add<ParticleFloor>().pattern = slabs;

        void AddWarehouse(float x, Colour colour) =>
            quay.AddPart("Warehouses", WreckModels.CreateWarehouse(colour), new(x, 0, QuayEnd - .6f));
    }

    void AddShipAndCloud()
    {
        Add(Toy.Ship(Palette.Lagoon, Palette.Milk), new(-4.9f, .3f, 9), yaw: 100, scale: .7f).AddTapResponse(sound: "ship_horn")
            .Add<DistantBGElement>();
        Add(Toy.Cloud(kind: 1, colour: new Colour(0xFFC8C0)), new(7, 8, 15), scale: 1.3f).AddTapResponse(sound: "cloud_puff")
            .Add<DistantBGElement>();
    }

    // Adds panes directly in front of the ship and the cloud, so that touches on closer figures do not reach them.
    void AddInvisibleWalls()
    {
        AddInvisibleWall(-4.1f, 1.9f, width: 3.8f, height: 2.6f);
        AddInvisibleWall(4.8f, 7, width: 3.2f, height: 1.8f);

        void AddInvisibleWall(float x, float y, float width, float height)
        {
            var pane = Add("Pane", new(x, y, QuayEnd - .6f));
            pane.AddTouchArea(new Vector3(width, height, .1f));
            pane.Add<InvisibleWall>();
            pane.Add<SwipeSurface>();
        }
    }

    TowerBrick AddBrick(TowerBrickType type)
    {
        var size = type.Size * TowerBrick.Unit;
        // The collider is slightly narrower than the model, so that there is no friction between neighbouring bricks.
        var sceneObject = MakeTemplate(Add("Tower brick")).WithBoxCollider(size - new Vector3(.03f, 0, .03f), new(0, size.Y / 2, 0));
        var brick = sceneObject.Add<TowerBrick>();
        brick.unitSize = type.Size;
        brick.isCap = type.IsRoof;
        brick.isImportant = type.IsLandmark;
        brick.canBeDoubled = type.IsHalfPlatform;
        brick.modelRenderer = sceneObject.AddPart("Look", type.Model).Require<Renderer>();
        brick.rigidBody = sceneObject.Add<PhysicsBody>();
        brick.rigidBody.IsDynamic = false;
        // With half this mass, a tap on a brick would make the bricks above it fall.
        brick.rigidBody.Mass = 1.6f + .9f * size.X * size.Y * size.Z;
        brick.rigidBody.Drag = 1;
        brick.rigidBody.AngularDrag = 2;
        return brick;
    }

    T AddWorker<T>(Appearance appearance, Vector3 position, AnimatorController controller) where T : SiteWorker, new()
    {
        var worker = AddRoundPerson<T>(appearance, position, yaw: 170, moves: controller);
        worker.Transform.LocalScale = new(CrewSize);
        worker.zPos = -.6f;
        worker.walkMaxSpeed = 2.6f;
        worker.Add<Walker>().Radius = .55f;
        worker.Object.MakeCollidersTriggers();
        return worker;
    }

    /// <summary>Adds one of the builders of the towers, who stand side by side at the start of the scene.</summary>
    KeepOnWrecker AddBuilder(int index, BaseSnapPeg[] seats)
    {
        Vector3 position = new(-5.6f + 1.1f * index, 0, index % 2 - .5f);
        var builder = AddWorker<KeepOnWrecker>(SiteModels.Crew[index], position, SiteAnimators.Rider);
        builder.itemHoldParent = builder.Object.AddChild("Load", new(0, .8f, 1.5f), new(-81.15f, 0, 0)).Transform;
        builder.itemHoldParent.RestoreUnitScale();
        builder.screamSource = builder.Object.AddChild("Scream").AddSoundLoop("vo_character_weee_loop");
        builder.AddSnapPegs(seats);
        return builder;
    }

    HammerGuy AddHammerGuy(Vector3 position)
    {
        var guy = AddWorker<HammerGuy>(SiteModels.Crew[5], position, SiteAnimators.Driller);
        guy.Object.GiveJackhammer();
        guy.drillLoopSource = guy.Object.AddChild("Noise").AddSoundLoop("site_jackhammer_loop");
        guy.dustParticles = Add(SiteModels.CreateDust(Palette.Straw), new(0, 0, 1), parent: guy.Transform).Require<ParticleSystem>();
        return guy;
    }

    /// <summary>Adds a bulldozer that drives across the quay.</summary>
    /// <param name="from">-1 to start on the left side, 1 to start on the right side.</param>
    WreckingBulldozer AddBulldozer(Colour colour, int from, float z)
    {
        const float OffscreenX = 16;
        Vector3 start = new(from * OffscreenX, 0, z);
        Vector3 end = new(-from * OffscreenX, 0, z);
        var toy = Add(Toy.Bulldozer(colour, SiteModels.Steel), start, yaw: -90 * from).DisableColliders();
        toy.WithBoxCollider(new(4.1f, 1.7f, 5.6f), new(0, .9f, .9f)).Add<PhysicsBody>().IsDynamic = false;
        var bulldozer = toy.Add<WreckingBulldozer>();
        bulldozer.wayPoints = [AddMarker("Way point", start), AddMarker("Way point", end)];
        bulldozer.loopSource = toy.AddSoundLoop("tractor_engine_loop");
        bulldozer.flashingLights = FlashingLights.AddTo(toy, new(0, 4.6f, -.77f));
        AddDriver(toy, SiteModels.Crew[4]).SetBool("isDriving", true);
        return bulldozer;
    }

    void AddSeagull()
    {
        var toy = Add(Toy.Animal("seagull"), new(-4, 12, 3), yaw: 160, scale: 1.4f);
        toy.Require<Animator>().Controller = gullController;
        toy.AddCharacter<Seagull>().safetyRefPos = AddMarker("Safe height", new(-3.6f, 6.2f, 3));
        toy.MakeCollidersTriggers();
    }
}
