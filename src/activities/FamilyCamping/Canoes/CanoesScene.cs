using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Sub-scene of the canoe trip: two canoes on a teal river through a red gorge, with endlessly scrolling banks.</summary>
sealed class CanoesScene : SubScene
{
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
        GorgeScenery gorge = new(this);
        controller.scenery = gorge.Add();
        controller.scenery.activeSceneCheckObject = ViewSettings;
        controller.deerFamilyGroup = AddDeer(controller.scenery.elements.StageMidgroundElements[2]);
        AddRiverSurface(controller.campingSplashController, gorge.Sprays);
        AddCanoes(controller);
        AddPaddlers(controller);
        AddObstacles(controller);
    }

    void AddCanoes(CanoeAdventureController controller)
    {
        controller.backgroundCanoe =
            this.AddCanoe(controller, Toy.Canoe(Palette.Poppy, Palette.Milk), new(-1.75f, 0, 2.3f), "Red canoe");
        controller.foregroundCanoe =
            this.AddCanoe(controller, Toy.Canoe(Palette.Honey, Palette.Ocean), new(1.6f, 0, 1.25f), "Yellow canoe");
        controller.backgroundCanoe.alternateCanoe = controller.foregroundCanoe;
        controller.foregroundCanoe.alternateCanoe = controller.backgroundCanoe;
        controller.canoeSnapPegs = [.. controller.backgroundCanoe.canoeSnapPegs, .. controller.foregroundCanoe.canoeSnapPegs];
    }

    void AddPaddlers(CanoeAdventureController controller)
    {
        controller.riverBankEdgeSnapPegs =
        [
            this.AddPeg<BaseSnapPeg>(new(-2.5f, GorgeShores.Height, 4.4f), yaw: 155),
            this.AddPeg<BaseSnapPeg>(new(-1.35f, GorgeShores.Height, 3.9f), yaw: 205),
            this.AddPeg<BaseSnapPeg>(new(1.1f, GorgeShores.Height, 4.3f), yaw: 160),
            this.AddPeg<BaseSnapPeg>(new(2.3f, GorgeShores.Height, 3.75f), yaw: 200),
        ];
        // An adult and a child stand beside each canoe.
        var pegs = controller.riverBankEdgeSnapPegs;
        controller.canoeAdventureCharacters =
        [
            AddPaddler(controller, Family.Mom, pegs[0]),
            AddPaddler(controller, Family.Dad, pegs[2]),
            AddPaddler(controller, Family.Girl, pegs[1]),
            AddPaddler(controller, Family.Boy, pegs[3]),
        ];
    }

    void AddObstacles(CanoeAdventureController controller)
    {
        ObstacleBuilder river = new(this);
        controller.riverRockObstacles = [river.AddRock(0), river.AddRock(1), river.AddRock(2)];
        controller.rapidsRiverObstacle = river.AddRapids();
        controller.duckRiverObstacle = river.AddAnimal("duck", "duck_quack", size: 1.6f, depth: .35f, leavingHeight: 2.6f);
        controller.turtleRiverObstacle = river.AddAnimal("turtle", "sfx_water_bubbles", size: 1.4f, depth: .25f, leavingHeight: -.9f);
        controller.riverFishTemplate = river.AddFish();
    }

    Transform AddLane(float z) => Add("Lane", new(0, 0, z)).Transform;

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

    Transform AddDeer(ParallaxingElement tile)
    {
        var family = tile.Object.AddChild("Deer family", new(0, GorgeShores.Height, 4.3f)).Add<ParallaxingDeer>();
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

    void AddRiverSurface(SplashController splashes, List<ParticleSystem> sprays)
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
}
