using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Sub-scene of the canoe trip: two canoes on a teal river in a red gorge. The scenery on the banks scrolls endlessly.</summary>
sealed class CanoesScene : SubScene
{
    /// <summary>Width of a tile of the scrolling scenery, in units.</summary>
    const float TileWidth = 24;

    /// <summary>Z coordinate of the river's far bank, in units.</summary>
    const float BankZ = 3.5f;

    /// <summary>Height of the river's far bank, in units.</summary>
    const float BankHeight = .3f;

    /// <summary>Maximum speed of the scenery and the obstacles, in units per second.</summary>
    const float MaxCurrentSpeed = 2.7f;

    static readonly Colour sand = new(0xF0B878);
    static readonly Colour stone = new(0xA86858);

    static readonly Toy crag = OutdoorScenery.CreateCrag(new(0xC8573A), new(0xE0804C), new(0xB84C3C), new(0xEC9C60));

    // Particle systems of the spray at the rocks along the river's far bank.
    readonly List<ParticleSystem> sprays = [];

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day with { Vignette = .25f };
        ViewSettings.SetCamera(new(0, 5.8f, -5.5f), new(0, .72f, 2.4f));
        ViewSettings.fourToThreeScreenCamOffset = 2;
        ViewSettings.ambientLoop = CampingSounds.Book.GetClip("river_loop");
        var controller = AddController<CanoeAdventureController>();
        controller.cameraRefRiverPoint = new(new(0, 8.6f, -9.1f), new(0, .4f, 1.1f));
        controller.campingSplashController = CampingSplashController.AddTo(this);
        controller.riverLanePositions = [AddLane(z: 2.3f), AddLane(z: .5f), AddLane(z: -1.3f)];
        controller.scenery = AddScenery();
        controller.deerFamilyGroup = AddDeer(controller.scenery.elements.StageMidgroundElements[2]);
        AddRiverSurface(controller.campingSplashController);
        AddCanoes(controller);
        AddPaddlers(controller);
        AddObstacles(controller);
    }

    void AddCanoes(CanoeAdventureController controller)
    {
        controller.backgroundCanoe = AddCanoe(controller, Toy.Canoe(Palette.Poppy, Palette.Milk), new(-1.75f, 0, 2.3f), "Red canoe");
        controller.foregroundCanoe = AddCanoe(controller, Toy.Canoe(Palette.Honey, Palette.Ocean), new(1.6f, 0, 1.25f), "Yellow canoe");
        controller.backgroundCanoe.alternateCanoe = controller.foregroundCanoe;
        controller.foregroundCanoe.alternateCanoe = controller.backgroundCanoe;
        controller.canoeSnapPegs = [.. controller.backgroundCanoe.canoeSnapPegs, .. controller.foregroundCanoe.canoeSnapPegs];
    }

    void AddPaddlers(CanoeAdventureController controller)
    {
        controller.riverBankEdgeSnapPegs =
        [
            this.AddPeg<BaseSnapPeg>(new(-2.5f, BankHeight, 4.4f), yaw: 155),
            this.AddPeg<BaseSnapPeg>(new(-1.35f, BankHeight, 3.9f), yaw: 205),
            this.AddPeg<BaseSnapPeg>(new(1.1f, BankHeight, 4.3f), yaw: 160),
            this.AddPeg<BaseSnapPeg>(new(2.3f, BankHeight, 3.75f), yaw: 200),
        ];
        // An adult and a child stand beside each canoe.
        int[] pegOrder = [0, 2, 1, 3];
        controller.canoeAdventureCharacters =
            [.. Family.All.Select((appearance, i) => AddPaddler(controller, appearance, controller.riverBankEdgeSnapPegs[pegOrder[i]]))];
    }

    void AddObstacles(CanoeAdventureController controller)
    {
        controller.riverRockObstacles = [AddRock(0), AddRock(1), AddRock(2)];
        controller.rapidsRiverObstacle = AddRapids();
        controller.duckRiverObstacle = AddAnimal("duck", "duck_quack", size: 1.6f, depth: .35f, leavingHeight: 2.6f);
        controller.turtleRiverObstacle = AddAnimal("turtle", "sfx_water_bubbles", size: 1.4f, depth: .25f, leavingHeight: -.9f);
        controller.riverFishTemplate = AddFish();
    }

    Transform AddLane(float z) => Add("Lane", new(0, 0, z)).Transform;

    CanoeController AddCanoe(CanoeAdventureController controller, Toy toy, Vector3 position, string name)
    {
        var canoeObject = Add(toy, position, yaw: 90, name: name);
        canoeObject.Add<PhysicsBody>().IsDynamic = false;
        canoeObject.Require<BoxCollider>().SetTouchBox(new(2.2f, 1.3f, 7), new(0, .45f, 0));
        var canoe = canoeObject.Add<CanoeController>();
        canoe.controller = controller;
        canoe.animator = canoeObject.Require<Animator>();
        canoe.animator.Controller = RiverAnimators.Canoe;
        canoe.boardingPoint = Add("Boarding point", position).Transform;
        canoe.canoeSnapPegs = [.. canoeObject.GetAllInChildren<SocketMarker>(includeInactive: true).Select(AddSeatPeg)];
        AddWake(canoe);
        return canoe;
    }

    static BaseSnapPeg AddSeatPeg(SocketMarker seat) =>
        seat.Object.AddChild("Peg", angles: new(0, 40, 0)).Add<BaseSnapPeg>(static peg => peg.IsSitPegForHuman = true);

    void AddWake(CanoeController canoe)
    {
        var wake = canoe.Object.Add<CanoeWake>();
        wake.canoe = canoe;
        wake.rippleMesh = canoe.Object.AddRipple(new(0, .12f, 0), default);
        wake.canoeParticleSystems = [AddDrops(new(.3f, .2f, 2.9f), canoe.Transform), AddDrops(new(0, .2f, -3.1f), canoe.Transform)];
    }

    CanoeAdventureCharacter AddPaddler(CanoeAdventureController controller, Appearance appearance, BaseSnapPeg startPeg)
    {
        var paddler = this.AddSwimmer<CanoeAdventureCharacter>(appearance.WithLifejacket(), CamperAnimators.InCanoe, startPeg,
            [.. controller.canoeSnapPegs, .. controller.riverBankEdgeSnapPegs], controller.campingSplashController);
        // The camera looks down. If the figures looked straight ahead, hats and hair would cover their faces.
        var head = paddler.Require<MobbiCharacterHead>();
        head.lookRangeMin = head.lookRangeMin with { Y = 3.4f };
        head.lookRangeMax = head.lookRangeMax with { Y = 4.4f };
        paddler.boardingDraggablePlane = new(0, 0, .05f);
        paddler.riverDraggablePlane = new(0, 0, -2.5f);
        paddler.paddle = Add(RiverToys.Paddle, new(0, .15f, .2f), parent: paddler.Object.Require(HoldSockets.BothHands).Transform);
        paddler.paddle.IsActive = false;
        return paddler;
    }

    /// <summary>Adds an inactive prefab of an obstacle in the river.</summary>
    /// <param name="size">Size of the obstacle's collider, in units.</param>
    /// <param name="yaw">Rotation about the vertical axis, in degrees.</param>
    T AddObstacle<T>(string name, Vector3 size, float yaw = 0) where T : RiverObstacle, new()
    {
        var sceneObject = Add(name, new(0, 25, 0), new(0, yaw, 0));
        sceneObject.IsActive = false;
        sceneObject.Layer = RiverObstacle.Layer;
        sceneObject.AddTouchArea(size, new(0, size.Y / 2 - .3f, 0));
        return sceneObject.Add<T>(static obstacle => obstacle.paralaxSpeed = -MaxCurrentSpeed);
    }

    RiverObstacle AddRock(int variant)
    {
        var rock = AddObstacle<RiverObstacle>("Rock", new(1.1f, 1.2f, 1));
        Add(Toy.Boulder(new(0x8C8498), variant), new(0, -.2f, 0), variant * 20, scale: 1.1f, rock.Transform).DisableColliders();
        rock.Object.AddRipple(new(0, -.06f, 0), new(2.1f, 1.7f));
        return rock;
    }

    RapidsObstacle AddRapids()
    {
        var rapids = AddObstacle<RapidsObstacle>("Rapids", new(2.2f, .8f, 1.8f));
        rapids.rapidsMeshes = [AddBand(-1), AddBand(0), AddBand(1)];
        rapids.rapidsScrollDirection = [1, -1, 1];
        rapids.Object.AddRipple(new(0, -.06f, 0), new(3.8f, 2.3f));
        var drops = AddDrops(default, rapids.Transform);
        drops.Shape = EmissionShape.Box(new(4, 2, 0));
        drops.Rate = 30;
        return rapids;

        Transform AddBand(int row) => Add(RiverToys.Waves, new(row * .25f, 0, row * .45f), parent: rapids.Transform).Transform;
    }

    AnimalObstacle AddAnimal(string species, string call, float size, float depth, float leavingHeight)
    {
        // The collider is low enough for a canoe to pass over an animal that has dived.
        var animal = AddObstacle<AnimalObstacle>(species, new(1, .95f, 1), yaw: -90);
        var toy = Add(Toy.Animal(species), new(0, -depth, 0), yaw: -25, size, animal.Transform).DisableColliders();
        animal.animator = toy.Require<Animator>();
        animal.animator.Controller = RiverAnimators.Swimmer;
        animal.paralaxSpeed = MaxCurrentSpeed;
        animal.leavingHeight = leavingHeight;
        animal.callSound = call;
        return animal;
    }

    RiverFish AddFish()
    {
        var fish = Add("Fish").Add<RiverFish>();
        fish.Object.IsActive = false;
        var toy = Add(Toy.Animal("fish"), yaw: 90, scale: 1.1f, parent: fish.Transform).DisableColliders();
        toy.Add<SplashAnimationEvent>();
        fish.animator = toy.Require<Animator>();
        fish.animator.Controller = RiverAnimators.Fish;
        toy.Require<ProceduralAnimation>().IsEnabled = false;
        return fish;
    }

    Transform AddDeer(ParallaxingElement tile)
    {
        var family = tile.Object.AddChild("Deer family", new(0, BankHeight, 4.3f)).Add<ParallaxingDeer>();
        var doe = Add(Toy.Animal("deer"), new(-.6f, 0, 0), yaw: 110, parent: family.Transform);
        var fawn = Add(Toy.Animal("fawn"), new(.6f, 0, 0), yaw: 250, parent: family.Transform);
        family.deerAnimator = doe.Require<Animator>();
        family.babyDeerAnimator = fawn.Require<Animator>();
        family.babyDeerAnimator.Controller = CamperAnimators.Woodland;
        family.deerAnimator.Controller = CamperAnimators.Woodland;
        family.deerAnimatorHead = doe.AddHeadController<MobbiCharacterHead>();
        family.babyDeerAnimatorHead = fawn.AddHeadController<MobbiCharacterHead>();
        family.deerKiss = RisingHeart.AddTo(family.Transform, new(.1f, 1, -.6f));
        return family.Transform;
    }

    void AddRiverSurface(SplashController splashes)
    {
        var surface = BackdropParts.CreateModel(static mesh => mesh.AddBoxTop(width: 30, depth: 9, edgeRadius: .01f));
        var water = this.AddWater(surface, new(0x14B4B0), opacity: .72f, new(0, .02f, -.5f));
        water.AddTouchArea(new(30, .1f, 7), new(0, -.1f, .3f));
        var river = water.Add<RiverController>();
        river.splashController = splashes;
        river.rockParticleSystems = [.. sprays];
        river.streaks = water.AddChild("Streaks", new(0, .01f, .5f)).Transform;
        var streaks = RiverToys.CreateStreaks(river.repeat);
        for (int i = -2; i <= 1; i++) river.streaks.Object.AddModel("Streaks", streaks, new(i * river.repeat, 0, 0));
    }

    ParallaxingController AddScenery()
    {
        const float ParallaxMultiplier = .15f;
        var scenery = Add<ParallaxingController>(name: "Scenery");
        scenery.activeSceneCheckObject = ViewSettings;
        var layers = scenery.elements;
        layers.GeneralParallaxMultiplier = ParallaxMultiplier;
        layers.ElementSpriteWidth = TileWidth;
        layers.MaxZDepth = MaxCurrentSpeed / ParallaxMultiplier;
        layers.StageMidgroundLayer = Add("Banks").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(TileWidth, AddBanks);
        layers.BackgroundLayer = Add("Gorge", new(0, 0, 6.6f)).Transform;
        layers.BackgroundElements = layers.BackgroundLayer.Object.AddTiles(TileWidth, (tile, _) => AddCrags(tile));
        return scenery;
    }

    void AddCrags(ParallaxingElement tile)
    {
        const float Spacing = 3;
        const float SinkDepth = .3f;
        const float DepthStep = .22f;
        int[] depthSteps = [0, 3, 2, 1];
        float[] yaws = [-9, 0, 9];
        for (int i = 0; i < 8; i++)
        {
            bool isLower = i % 2 == 1;
            Vector3 position = new((i - 3.5f) * Spacing, isLower ? -SinkDepth : 0, depthSteps[i % depthSteps.Length] * DepthStep);
            Add(crag, position, yaws[i % yaws.Length], parent: tile.Transform);
        }
    }

    void AddBanks(ParallaxingElement tile, int number)
    {
        var parent = tile.Transform;
        AddRiverBed(parent);
        parent.Object.AddModel("Shores", BackdropParts.CreateModel(DrawShores));
        foreach (float x in (float[])[-10, -5.2f, 5, 9.4f])
        {
            AddOptional(x < 0 ? Toy.Cactus() : Toy.Fir(), new(x, BankHeight, 4.7f), yaw: x * 20, scale: .75f, OutdoorScenery.RustleSound);
            AddOptional(Toy.Bush(), new(x + 1.3f, BankHeight, 4.5f), yaw: 0, scale: .6f, OutdoorScenery.RustleSound);
            AddOptional(Toy.Stone(stone, number), new(x * .8f, BankHeight / 2, -3.7f), yaw: x * 30, scale: 1,
                OutdoorScenery.StoneKnockSound);
            AddOptional(OutdoorScenery.Reeds, new(x * .8f + 1.1f, BankHeight / 2, -3.5f), yaw: x * 25, scale: 1.1f,
                OutdoorScenery.RustleSound);
        }
        this.AddCopies(Toy.Boulder(stone, number), OutdoorScenery.StoneKnockSound, parent: parent, y: -.1f,
            (X: -7.6f, Z: BankZ - .1f, Size: .6f), (X: 7.2f, Z: BankZ - .1f, Size: .7f));
        sprays.Add(AddDrops(new(7.7f, 0, BankZ - .3f), parent));

        void AddOptional(Toy toy, Vector3 position, float yaw, float scale, string sound) =>
            tile.AddOptional(Add(toy, position, yaw, scale).AddTapResponse(sound).Object);
    }

    void AddRiverBed(Transform tile)
    {
        FloorPanel riverBed = new(Pattern.Cobbles(new(0x1C8C98), new(0x2CA0A0)))
        {
            Width = 2 * TileWidth,
            FrontZ = -9,
            BackZ = 8,
            IsSolid = false,
        };
        Add(riverBed, new(0, -1.1f, 0), parent: tile);
    }

    static void DrawShores(MeshBuilder mesh)
    {
        mesh.AddFlatLayer(GetShoreOutline(BankZ, 9), margin: 0, BankHeight, sand, thickness: 1.5f);
        mesh.AddFlatLayer(GetShoreOutline(-3.3f, -8).Reversed(), margin: 0, BankHeight / 2, sand, thickness: 1.3f);
    }

    /// <summary>
    /// Returns the outline of a river bank with a wavy edge. Both ends overlap the next scenery tile, and recede from the water to hide the
    /// seam.
    /// </summary>
    /// <param name="edge">Z coordinate of the edge at the water.</param>
    /// <param name="inland">Z coordinate of the back.</param>
    static Outline GetShoreOutline(float edge, float inland)
    {
        const int Steps = 48;
        const int Overlap = 3;
        const float HalfWidth = TileWidth / 2 + 1.5f;
        var wavyEdge = Enumerable.Range(-Overlap, Steps + 1 + 2 * Overlap).Select(GetEdgePoint);
        return Outline.SmoothClosed([.. wavyEdge, new(HalfWidth, inland), new(-HalfWidth, inland)]);

        Vector2 GetEdgePoint(int step)
        {
            float stepsBeyondTile = MathF.Max(MathF.Max(-step, step - Steps), 0);
            float wave = .14f * MathF.Sin(step * MathF.Tau / 8);
            float recession = .1f * stepsBeyondTile * stepsBeyondTile * MathF.Sign(inland - edge);
            return new((step / (float)Steps - .5f) * TileWidth, edge + wave + recession);
        }
    }

    ParticleSystem AddDrops(Vector3 position, Transform parent)
    {
        var drops = this.AddParticleEffect(ParticleEffect.Splash, position, parent);
        drops.Bursts.Clear();
        drops.StartColourChoices = [Palette.Milk, Palette.Sky.Mix(Palette.Milk, .6f)];
        drops.PlaysOnStart = true;
        drops.Loops = true;
        drops.Speed = (2, 3.6f);
        drops.Size = (.25f, .5f);
        drops.Lifetime = (.4f, .6f);
        return drops;
    }
}
