namespace Mobbi.UnderTheSea;

/// <summary>Pattern game sub-scene: the bossy fish's flower shop in shallow water.</summary>
sealed class FlowerShopScene : SeaSubScene
{
    const float FloorHeight = BossyFishActivityController.FloorLevel;

    static readonly Vector3 door = new(-2.6f, FloorHeight + .92f, 4.2f);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetCamera(camera: new(0, 1.45f, -6.8f), pivot: new(0, -1.65f, 0), ambience: "shallows");
        ViewSettings.fourToThreeScreenCamOffset = 3.4f;
        LightingZone.Lighting = LightingPresets.Shallows with
        {
            SunLight = new(.98f, .88f, .8f), SideLight = new(.42f, .48f, .52f), FogRange = new(8, 36),
        };
        AddScenery();
        AddSchool();

        var game = AddController<BossyFishActivityController>();
        game.aSource = game.Add<SoundSource>();
        game.flowerColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Milk];
        game.currentBubbles = AddCurrentBubbles();
        Arrived += game.TransitionComplete;
        AddShopkeeper();
    }

    /// <summary>Adds the bubbles of the current that sweeps the flowers away.</summary>
    ParticleSystem AddCurrentBubbles()
    {
        var bubbles = Add("Current", new(-2, FloorHeight + .5f, -.5f), new(0, 0, -55)).AddParticles(AirBubbles.Stream);
        bubbles.Shape = EmissionShape.Box(new(5, 3, 1));
        bubbles.Speed = (3, 6);
        return bubbles;
    }

    void AddShopkeeper()
    {
        var body = Add("Bossy fish", new(2.4f, -1.3f, 2.2f), new(0, 250, 0));
        var fish = body.Add<BossyFish>();
        fish.animator = body.AddFish(SeaCreatures.BossyFish, scale: 1.45f);
        fish.aSource = body.Add<SoundSource>();
        fish.swimTargetTransform = Add("swimTargetTransform", body.Transform.Position).Transform;
        fish.flowerPrefab = CreateFlowerTemplate();
        fish.slotPrefab = CreateSlotTemplate();
        fish.shopEntryRef = Add("Door", door).Transform;
        fish.patternSlotsRef = AddMarker("Row", new(0, FloorHeight + .3f, 1));
        fish.optionsRef = AddMarker("Flower options anchor", new(0, FloorHeight + .1f, -.3f));
        fish.patrolRef = AddMarker("Patrol", new(2.2f, -1.2f, 2.2f));
        fish.bubbleParticles = body.AddParticles(AirBubbles.Stream, new(0, 0, -.8f));
        fish.carryingSingleFlowerRef = AddGrip(0);
        fish.carryingTwoFlowersRefs = [AddGrip(-45), AddGrip(45)];
        fish.carryingThreeFlowersRefs = [AddGrip(0), AddGrip(-65), AddGrip(65)];
        fish.animator.Object.AddTouchArea(.45f, new(0, .5f, 0));
        fish.animator.Object.AddTapResponse(sound: "bubbles_short", movement: "Suprised");

        Transform AddGrip(float roll) => body.AddChild("Grip", new(0, -.35f, .8f), new(35, 0, roll)).Transform;
    }

    SceneObject CreateFlowerTemplate()
    {
        var template = MakeTemplate("Flower");
        var flower = template.Add<Flower>();
        flower.rnderer = template.AddChild("Bloom").AddRenderer(ShopModels.Flower);
        flower.meshTransform = flower.rnderer.Transform;
        flower.bubbleParticles = template.AddParticles(AirBubbles.Stream, new(0, .8f, 0));
        template.AddTouchArea(.54f, new(0, .5f, 0));
        return template;
    }

    SceneObject CreateSlotTemplate()
    {
        var template = MakeTemplate("Slot");
        template.AddRenderer(ShopModels.Pot);
        var slot = template.Add<Slot>();
        slot.slotCapRenderer = template.AddChild("Glow", new(0, .35f, -.5f)).AddRenderer(ShopModels.Glow, new(1.35f));
        slot.particles = template.AddChild("Sparkles", new(0, .4f, 0), scale: .5f).AddParticles(ParticleEffect.Sparkles);
        slot.particles.Size = (.3f, .55f);
        return template;
    }

    void AddScenery()
    {
        // The reef is low, because it reaches the top of the view from this high camera.
        var reef = Skyline.Reef() with { Height = 1.6f };
        Add(new SeaBackdrop { Ground = Pattern.Sand(new(0xD8A878)), ReefZ = 15, Reef = reef }, new(0, FloorHeight, 0));
        AddShop();
        AddMusicalKelp(new(4.7f, FloorHeight, 3.4f), Kelp.GetLeaves(new(0x5CC878)), scale: .9f);
        AddProp(Toy.TubeCoral(new(0xF0A0D0)), new(3.8f, FloorHeight, 5), yaw: 20, scale: 1.1f);
        AddProp(Toy.BranchCoral(new(0xF09888)), new(-6, FloorHeight, 3.6f), yaw: 10, scale: 1.2f);
        AddProp(Toy.Animal("crab"), new(3.1f, FloorHeight, 3.4f), yaw: 205, scale: .8f, sound: "crab_click", movement: "Tap");
        AddProp(Toy.Animal("starfish"), new(.7f, FloorHeight, 4.6f), yaw: 190, scale: .8f, sound: "sfx_boing_small", movement: "Tap");
    }

    void AddShop()
    {
        var shop = Add("Shop", door, scale: .84f);
        shop.AddRenderer(ShellShop.Model);
        shop.AddTouchArea(1.5f, new(0, .3f, 1.5f));
        shop.AddTapResponse(sound: "shop_doorbell");
        shop.Add<SwipeSurface>();
    }

    void AddSchool()
    {
        var school = Add<BackgroundFishCameo>(new(0, -1.3f, 3));
        school.transitionData = ViewSettings;
        school.direction = BackgroundFishCameo.Direction.RANDOM;
        school.aSource = school.Add<SoundSource>();
        school.circlePointsGroup = school.Object.AddChild("Circle").Transform;
        var directions = Angle.Directions(5).ToArray();
        school.fishSwimPoints = [.. directions.Select(AddSwimPoint)];
        school.fishCirclePoints = [.. directions.Select(AddCirclePoint)];
        school.fishCameo = [.. directions.Select(_ => AddFish())];

        Transform AddSwimPoint(Vector2 direction) =>
            school.Object.AddChild("Swim point", new(direction.X * 1.1f, direction.Y * .45f, 0)).Transform;

        Transform AddCirclePoint(Vector2 direction)
        {
            var point = school.circlePointsGroup.Object.AddChild("Circle point", new(direction * .85f, 0)).Transform;
            point.LocalRotation = Angle.LookRotation(new(-direction.Y, direction.X, 0), new(-direction, 0));
            return point;
        }

        Transform AddFish()
        {
            var fish = Add("Little fish");
            var animator = fish.AddFish(SeaCreatures.StripedFish, scale: .48f);
            SeaCreatures.SetColour(animator.Require<RiggedModelRenderer>(), new(0xB8A0F4));
            fish.AddTouchArea(.45f);
            fish.Add<BackgroundFishCameoClick>().backgroundFishCameo = school;
            return fish.Transform;
        }
    }
}
