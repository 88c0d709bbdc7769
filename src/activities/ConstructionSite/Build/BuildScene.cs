namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene in which the player builds houses for a family, on an empty plot at the edge of town.</summary>
sealed class BuildScene : ConstructionSubScene
{
    /// <summary>Z coordinate of loose bricks. They are so close to the camera that they appear below the house.</summary>
    const float LooseDepth = -2.6f;

    static readonly Vector3 plotPosition = new(-.6f, .2f, 1.2f);

    protected override void Build()
    {
        SetUpView();
        this.AddYard(plotPosition);
        var site = AddController<BuildItController>(new(0, 0, LooseDepth));
        AddHouses(site);
        AddMachines(site);
        AddFamily(site);
        AddButtons(site);
    }

    void SetUpView()
    {
        SetSoundsAndCamera("ambience_city", camera: new(0, 9.4f, -14.2f), pivot: new(0, 2.2f, .6f));
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x6FBDF0), SkyMiddle = new(0xB8E2F8), SkyBottom = new(0xFFF0D4), FogColour = new(0xD8EAF4), FogRange = new(16, 90),
        };
        LightingZone.ShadowBounds = new(new(-22, -1, -9), new(22, 20, 16));
    }

    void AddHouses(BuildItController site)
    {
        var houses = new HousePrefabs(this);
        site.brickBuildingBase = AddPlot();
        site.spawnPosition = AddMarker("House", plotPosition, yaw: 0);
        site.buildBlueprints = [.. Houses.All.Select(houses.AddHouse)];
        site.highlightOptions = houses.AddHighlighters();
        site.dust = Add(SiteModels.CreateDust(Palette.Milk), scale: 2).Require<ParticleSystem>();
    }

    /// <summary>Adds the crane, and the truck that delivers the bricks.</summary>
    void AddMachines(BuildItController site)
    {
        const float TruckZ = 6.2f;
        site.buildItCrane = this.AddCrane(new(3.9f, 0, 3.4f));
        site.buildItCraneDriver = site.buildItCrane.buildItCraneDriver;
        site.buildItTruck = AddTruck(new(-3.9f, 0, TruckZ));
        site.truckBlockSpawnPoint = AddMarker("Tipper", new(-2.1f, 1.6f, TruckZ));
    }

    /// <summary>Adds the family for whom the houses are built, and the spots where its members wait.</summary>
    void AddFamily(BuildItController site)
    {
        site.familyMembers =
        [
            AddFamilyMember(Characters.Layla, size: 1.8f),
            AddFamilyMember(Characters.Leo, size: 1.5f),
            AddFamilyMember(Characters.Grandfather, size: 1.8f),
        ];
        site.walkOnPoints =
        [
            AddMarker("Stand", new(-4.4f, 0, 1.7f)),
            AddMarker("Stand", new(-4.9f, 0, -.1f)),
            AddMarker("Stand", new(-5.9f, 0, 1.3f)),
        ];
    }

    void AddButtons(BuildItController site)
    {
        site.buildItUIController = this.AddOverlays(site);
        site.buildItUIController.transitionData = ViewSettings;
        Arrived += site.OnTransitionComplete;
        Leaving += site.buildItUIController.OnTransitionAway;
    }

    KiroBrick AddPlot()
    {
        var slabShape = BrickShape.Brick(width: 6, layers: 1);
        var slab = Add(new BuildingBrick<FreeBuildBasePlate>(slabShape, Palette.Leaf), plotPosition.Add(y: -Grid.PlateHeight))
            .Require<KiroBrick>();
        slab.Interactable = false;
        var building = Add<BrickBuilding>(plotPosition);
        building.AnchoredKiroBricks.Add(slab);
        // The building uses the depth of its first figure for loose bricks. There are no figures in this sub-scene, so this figure is only
        // a marker.
        building.humanBricks = [Add<HumanBrick>(new(0, 0, LooseDepth), name: "Loose bricks")];
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        return slab;
    }

    BuildItTruck AddTruck(Vector3 stop)
    {
        var truck = MakeTemplate(Add("Delivery truck", angles: new(0, 270, 0))).Add<BuildItTruck>();
        var toy = Add(Toy.Dumper(Palette.Poppy, Palette.Ocean), scale: 1.25f, parent: truck.Transform).DisableColliders();
        var touchArea = truck.Object.WithBoxCollider(new(1.6f, 2.3f, 4.4f), new(0, 1.15f, 0), isTrigger: true);
        touchArea.Add<PointerRelay>().Down = _ => Sound.Restart(truck.truckHorn);
        truck.truckDriveOnPoint = AddMarker("Truck stop", stop, yaw: 0);
        truck.animator = toy.Require<Animator>();
        truck.animatorDriver = AddDriver(toy, SiteModels.Crew[2]);
        truck.flashingLights = FlashingLights.AddTo(toy, new(0, 4.09f, 1.8f));
        return truck;
    }

    BasicHuman AddFamilyMember(Appearance appearance, float size)
    {
        var member = AddRoundPerson<BasicHuman>(appearance, new(-30, 0, 0), yaw: 90);
        member.Transform.LocalScale = new(size);
        member.Object.MakeCollidersTriggers();
        return member;
    }
}
