namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene on a harbour quay at sunset, with a crane, its wrecking ball, and builders who build towers to wreck.</summary>
sealed class WreckScene : ConstructionSubScene
{
    protected override void Build()
    {
        SetSoundsAndCamera("ambience_beach", camera: new(0, 4.9f, -13), pivot: new(0, 3.3f, 1));
        LightingZone.Lighting =
            LightingPresets.Sunset with { SunLight = LightingPresets.Sunset.SunLight * 1.1f + new Vector3(0, .08f, .05f) };
        LightingZone.ShadowBounds = new(new(-22, -1, -9), new(22, 18, 16));
        this.AddHarbour();
        AddWalkArea(new(-16, -2.6f), new(10, Harbour.QuayEnd - .8f));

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
        site.keepOnWreckers = [.. Enumerable.Range(0, 4).Select(i => this.AddBuilder(i, seats))];
        site.hammerGuy = this.AddHammerGuy(new(6.1f, 0, 2.6f));
        site.bulldozers = [AddBulldozer(Palette.Honey, from: -1, z: 1.1f), AddBulldozer(Palette.Lime, from: 1, z: -1)];
        site.crowdSfxSource = site.Add<SoundSource>();
        site.dustParticles = Add(SiteModels.CreateDust(Palette.Milk)).Require<ParticleSystem>();
        this.AddSeagull();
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

    /// <summary>Adds a bulldozer that drives across the quay.</summary>
    /// <param name="from">Side where the bulldozer starts: -1 for left, 1 for right.</param>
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
}
