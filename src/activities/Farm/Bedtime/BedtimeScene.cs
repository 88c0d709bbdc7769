using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;
using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Scene of the farm at bedtime. From front to back, there are the loose bricks, the tractor lane, the base plate in the light of a
/// lantern, and the path of the sheep to the fence. The sky above is reserved for the stars.
/// </summary>
sealed class BedtimeScene : SubScene
{
    // Z coordinate of the row of loose bricks at the front of the scene.
    const float BrickRowZ = -2.8f;
    const float LaneZ = -.9f;
    const float PlateRowZ = 1;
    const float SheepPathZ = 6.2f;
    const float SkyZ = 9;

    const int StarCount = 5;

    static readonly Vector3 plateTop = new(-1.2f, Grid.LayerHeight, PlateRowZ);

    TimeForBedSceneController controller = null!;

    // Larger than in the other scenes, because bricks have a fixed size.
    public override float ToyScale => .7f;

    protected override void Build()
    {
        // High enough for the sheep to be visible above the tallest loose brick.
        LookFrom(new(0, 8.2f, -20), new(0, 2.9f, 1));
        ViewSettings.overrideFOV = 26;
        var sky = this.AddLand(new(Pattern.Grass(), Skyline.Firs() with { Height = .5f }), LightingPresets.Sunset);
        SetSoundscape("bedtime", ambience: "night");
        AddScenery();

        var sleepers = SleeperDefinition.All.ToList();
        controller = AddController<TimeForBedSceneController>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds(AudioSFX.All)
            .WithIds(sleepers.SelectMany(sleeper => new[] { sleeper.Footsteps, sleeper.DreamAudio }));
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds(AudioVO.All)
            .WithIds(sleepers.SelectMany(sleeper => new[] { sleeper.Yawn, sleeper.Settle, sleeper.Snore }));
        controller.animalChoices = [.. sleepers.Select(sleeper => sleeper.CreatePrefab())];
        // The animal waits behind all bricks that the player drops beside the base plate, because it would otherwise receive taps on them.
        controller.idlePosition = AddMarker("Waiting place", new(-5.5f, 0, PlateRowZ + 2.7f));
        controller.cameraRefPosition = ViewSettings.cameraRef;
        controller.view = Add<NightView>();
        controller.view.sky = sky;

        AddField();
        AddBuilding();
        AddTractor();
        AddThought();
        AddDream();
        AddStars();
    }

    void AddScenery()
    {
        Add(Weather.Fireflies);
        Add(Quilt.Toy, new(0, 0, BrickRowZ));
        Scatter(Toy.Tree(), sound: "sfx_leaves_rustle", scale: 1.2f, (-8.6f, 9.5f), (12.5f, 10));
        Add(Toy.Stump(), new(2.6f, 0, PlateRowZ), scale: 1).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.Lantern(Palette.Honey), new(2.6f, .57f, PlateRowZ), scale: 1.4f).AddTapResponse(sound: "sfx_bell");

        // Light of the lantern, at a position that illuminates the bricks well.
        var light = Add<Glow>(new(-1, 5.5f, -4.5f), name: "Lamplight");
        light.Radius = 0;
        light.Range = 24;
        light.Intensity = 1.15f;
    }

    void AddField()
    {
        const float FenceX = 4.6f;
        for (int i = -1; i <= 1; i++)
        {
            Vector3 position = new(FenceX + i * .62f, 0, SheepPathZ + 1.4f - i * 2.7f);
            Add(Toy.Fence(Palette.Milk, lastPost: true), position, yaw: 77, scale: 1).AddTapResponse(sound: "sfx_wood_knock");
        }

        var farmer = AddFarmer();
        var field = Add<SecondaryCharacterController>();
        controller.secondaryCharacterController = field;
        field.sleepinngFarmer = farmer;
        field.fencePosition = AddMarker("Fence", new(FenceX, 0, SheepPathZ));
        field.fenceJumpPoint = AddMarker("Before the fence", new(FenceX - 1.1f, 0, SheepPathZ));
        field.eatingPositions =
        [
            AddMarker("Clover", new(6.6f, 0, 8.6f)),
            AddMarker("Clover", new(9.8f, 0, 8.2f)),
            AddMarker("Clover", new(8.4f, 0, 9.8f)),
        ];
        field.secondaryPugPrefab = new InteractiveToy("Pug", toy => AddRoaming<SecondaryPug>(toy, "pug", AnimalControllers.Animal));
        field.secondarySheepPrefab = new InteractiveToy("Sheep", toy =>
        {
            var sheep = AddRoaming<SecondarySheep>(toy, "sheep", BedtimeAnimators.Sheep);
            sheep.eatingParticle = toy.AddChildAtMouth("Crumbs").AddCrumbs(Palette.Leaf, Palette.Lime);
            sheep.jumpRingParticle = FarmEffects.Ring.Instantiate(toy.Transform, new(0, 1, 0)).Require<ParticleSystem>();
            sheep.glitterParticle = ParticleEffect.Stars.Instantiate(toy.Transform, new(0, 1, 0)).Require<ParticleSystem>();
        });
    }

    SleepinngFarmer AddFarmer()
    {
        // Behind the bricks that the player drops beside the base plate. The farmer's hat would hide a brick that lands on the hay bale.
        using var bale = WithOrigin(new(6.65f, 0, PlateRowZ + 1.85f));
        Add(FarmToys.HayBale, yaw: 25, scale: .9f).AddTapResponse(sound: "sfx_hay_rustle");
        var farmer = AddRoundPerson<SleepinngFarmer>(Characters.Farmer, new(-.1f, .93f, -.2f), yaw: 215, moves: BedtimeAnimators.Farmer);
        // The farmer's wave has its own voice clip.
        farmer.hiClip = null;
        farmer.sleepingEffectParticleSystem = Add(Snoring.SleepLetters, new(0, 2.8f, -.8f)).Require<ParticleSystem>();
        return farmer;
    }

    static T AddRoaming<T>(SceneObject toy, string species, AnimatorController moves) where T : FieldAnimal, new()
    {
        Toy.Animal(species).Build(toy);
        toy.Transform.LocalScale = new(1.75f);
        toy.Require<Animator>().Controller = moves;
        toy.Add<FarmAnimEvents>();
        return toy.AddCharacter<T>(animal => animal.footStepAudioClips = []);
    }

    void AddBuilding()
    {
        var board = new BuildingBrick<TimeForBedBuildBasePlate>(BrickShape.Brick(width: 7, layers: 1), Palette.Straw);
        var plate = Add(board, plateTop.With(y: 0), name: "Plate").Require<KiroBrick>();
        plate.Interactable = false;
        var onlooker = AddOnlooker();

        var building = Add<BrickBuilding>(plateTop, name: "Building");
        building.AnchoredKiroBricks.Add(plate);
        building.humanBricks = [onlooker];
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip(AudioSFX.Brick_Click);
        building.unclickAudioClip = Sound.GetClip(AudioSFX.Brick_Unclick);
        AddBeds(building, plate);
    }

    // Adds a child who watches the player build. The child's z coordinate also determines that of the row of loose bricks.
    HumanBrick AddOnlooker()
    {
        var child = Add(Toy.RoundPerson(Characters.SleepyChild), new(-6.7f, 0, BrickRowZ), yaw: 140, scale: .85f);
        child.Require<Collider>().IsTrigger = true;
        var onlooker = child.AddCharacter<HumanBrick>();
        onlooker.hiClip = Sound.GetClip("kid_hello");
        onlooker.laughClip = Sound.GetClip("kid_laugh");
        return onlooker;
    }

    void AddBeds(BrickBuilding building, KiroBrick plate)
    {
        var beds = Add<TimeForBedBuildController>();
        controller.buildController = beds;
        beds.shortBuilds = [.. BedPlans.LowBeds.Select(plan => plan.WithPicture())];
        beds.tallBuilds = [.. BedPlans.HighBeds.Select(plan => plan.WithPicture())];
        beds.spawnPositions = [building.Transform];
        beds.newBase = plate;
        beds.sleepinngFarmer = controller.secondaryCharacterController.sleepinngFarmer;
        beds.highlighter = Add<ModelRenderer>(name: "Next brick");
        beds.highlighter.Role = RenderRole.Transparent;
        beds.highlighter.Opacity = .6f;
        beds.highlighter.Object.IsActive = false;
    }

    void AddTractor()
    {
        var tractor = Add<TimeForBedDeliveryTractor>();
        controller.tractor = tractor;
        var toy = Add(FarmToys.CreateLoader(Palette.Poppy, Palette.Honey, BedtimeAnimators.Tractor), parent: tractor.Transform);
        toy.Require<Collider>().IsTrigger = true;
        tractor.vehicle = toy.Transform;
        tractor.truckAnimator = toy.Require<Animator>();
        tractor.bucketSpawnPoint = toy.Require(FarmToys.Cargo).Transform;
        tractor.load = tractor.bucketSpawnPoint.Object.AddChild("Heap", angles: new(0, -90, 0)).Add<ScoopLoad>();
        tractor.driveOnPoints = [OnLane(-16), OnLane(-7)];
        tractor.driveOffPoints = [OnLane(5), OnLane(15)];
        tractor.drivePathDuration = 1.8f;
        tractor.deliveryDuration = 3.2f;
        var gardener = Toy.RoundPerson(Characters.Gardener);
        tractor.farmerDriver = AddDriver(gardener, scale: .9f, AudioVO.AdultVO_Wave, AudioVO.AdultVO_Laugh, AudioVO.AdultVO_Startled);
        tractor.pugDriver = AddDriver(Toy.Animal("pug"), scale: 1.6f, AudioVO.PugVO_Wave, AudioVO.PugVO_Laugh, AudioVO.PugVO_Startled);
        tractor.pugDriver.Require<Animator>().Controller = BedtimeAnimators.PugDriver;

        Transform OnLane(float x) => AddMarker("Tractor's way", new(x, 0, LaneZ), yaw: 90);

        DeliveryDriver AddDriver(Toy figure, float scale, string wave, string laugh, string startled)
        {
            var driver = Add(figure, yaw: 30, scale: scale, parent: toy.Require("Seat").Transform).AddCharacter<DeliveryDriver>();
            driver.Require<Collider>().IsEnabled = false;
            driver.driverWave = wave;
            driver.driverLaugh = laugh;
            driver.driverStartled = startled;
            return driver;
        }
    }

    void AddThought()
    {
        var bubble = Add("Thought").AddThoughtBubble<ThoughtBubble>(width: 4.2f, cloudOffset: new(.5f, 2.3f), puffCount: 3);
        controller.thoughtBubble = bubble;
        bubble.growSeconds = .5f;
        bubble.puffSound = null;
        bubble.AddLargeCopy<LargeBubble>();
    }

    void AddDream()
    {
        var canvas = Add<UiRoot>(name: "Dream");
        canvas.ReferenceSize = new(2048, 1152);
        canvas.SortingOrder = -1;
        var dream = canvas.Add<DreamSequence>();
        controller.dream = dream;
        dream.dreamBlockerImage = canvas.Rect.AddChild("Veil").FillParent().Add<UiImage>(veil => veil.Colour = Palette.Night);

        Texture sparkle = RenderFlat(Toy.Star(Palette.Milk, face: false), width: 96);
        AddDreamBubble(dream, canvas.Rect, sparkle);
        AddDreamStar(dream, canvas.Rect, sparkle);
    }

    static void AddDreamBubble(DreamSequence dream, UiRect canvas, Texture sparkle)
    {
        var group = canvas.AddChild("Dream bubble");
        var cloud = group.AddImage("Cloud", BubbleArt.Cloud, new(1200, 1000)).Rect;
        cloud.Add<PointerRelay>().Down = _ => dream.PlayDreamSequenceAudio();
        dream.dreamBubbleGroup = group.Add<UiGroup>();
        dream.dreamBubbleScaleGroup = cloud.Transform;
        dream.dreamBubbleImage = cloud.AddImage("Dreamt of", BubbleArt.Puff, new(600));

        Texture heart = RenderFlat(Toy.Heart(), width: 192);
        dream.heartImageL = cloud.AddImage("Heart", heart, new(170), new(-390, 110)).Transform;
        dream.heartImageR = cloud.AddImage("Heart", heart, new(130), new(390, -90)).Transform;
        dream.dreamBubbleTwinkleImages = [.. Angle.Directions(6, startAngle: 15)
            .Select(direction => group.AddImage("Twinkle", sparkle, new(90), direction * new Vector2(720, 480)))];
    }

    static void AddDreamStar(DreamSequence dream, UiRect canvas, Texture sparkle)
    {
        var star = canvas.AddChild("Dream star");
        dream.star = star.Add<DreamStar>();
        dream.star.picture = star.AddImage("Star", RenderFlat(Toy.Star(), width: 512), new(700)).Transform;
        dream.star.glitterImages = [.. Enumerable.Range(0, 10).Select(_ => star.AddImage("Glitter", sparkle, new(80)).Rect)];
        star.Add<PointerRelay>().Down = _ => dream.HandleStarTapped();
    }

    static Texture RenderFlat(Toy toy, int width) => new Portrait(toy) { Width = width, Yaw = 0, Pitch = 0 }.CreateTexture();

    void AddStars()
    {
        var rewards = Add<StarRewards>();
        controller.stars = rewards;
        var ring = AddMarker("Ring of stars", new(0, 4.7f, -1), yaw: 0);
        rewards.ring = ring;
        rewards.ringPositions =
            [.. Angle.Directions(StarCount).Select(direction => ring.Object.AddChild("In the ring", GetRingPosition(direction)).Transform)];
        rewards.skyPositions = [.. Enumerable.Range(0, StarCount).Select(index => AddMarker("In the sky", GetSkyPosition(index)))];
        rewards.stars = [.. Enumerable.Range(0, StarCount).Select(_ => AddStar())];

        static Vector3 GetRingPosition(Vector2 direction)
        {
            const float RingRadius = 2;
            return new(direction * RingRadius, 0);
        }

        // Returns a star's position in the night sky, where the stars form a zigzag from left to right.
        static Vector3 GetSkyPosition(int index)
        {
            const float StarSpacing = 2.4f, ZigzagHeight = .45f;
            return new(StarSpacing * index - 3.9f, 6.2f + index % 2 * ZigzagHeight, SkyZ);
        }

        // Adds a star for the night sky. The model is large, because the star is displayed at a scale of 0.2.
        NightSkyStar AddStar()
        {
            var star = Add<NightSkyStar>(name: "Star");
            star.Object.IsActive = false;
            Add(Toy.Star(), new(0, -4, 0), scale: 6.5f, parent: star.Transform).Require<Renderer>().Role = RenderRole.Backdrop;
            star.celebrationParticle = Add(ParticleEffect.Sparkles, scale: 10, parent: star.Transform).Require<ParticleSystem>();
            star.celebrationParticle.Shape = EmissionShape.Sphere(.3f);
            return star;
        }
    }
}
