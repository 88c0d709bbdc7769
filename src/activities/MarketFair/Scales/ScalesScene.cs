using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.MarketFair;

/// <summary>
/// Sub-scene in a marquee by lamplight, in which the player balances a vegetable with weights on a large brass scale. There are three
/// judges, and a machine that dispenses the weights.
/// </summary>
sealed class ScalesScene : MarketFairSubScene
{
    /// <summary>Z coordinate at which the children walk, in units.</summary>
    const float LaneZ = -1.4f;

    /// <summary>Z coordinate at which loose weights lie in front of the children, in units.</summary>
    const float WeightRowZ = -2.2f;

    /// <summary>Scale of the children. They are larger than the judges, because the player interacts with them.</summary>
    const float ChildSize = 1.35f;

    WATW_SceneController controller = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByDay, .45f);
        LookFrom(new(0, 4.5f, -12.9f), new(0, 2.5f, 0));
        SetSoundscape("marquee", ambience: "park");
        controller = AddController<WATW_SceneController>();
        controller.celebrationConfetti = AddPartyCannons();
        AddMarquee();
        AddScale();
        AddWeights();
        AddJudges();
        AddChildren();
        controller.veggiesPrefabs =
        [
            AddVegetable(Fruit.Lemon, weight: 2),
            AddVegetable(GardenVegetables.Carrot, weight: 3),
            AddVegetable(Fruit.Strawberry, weight: 4),
            AddVegetable(GardenVegetables.Radish, weight: 3),
            AddVegetable(GardenVegetables.Broccoli, weight: 5),
            AddVegetable(GardenVegetables.Tomato, weight: 4),
            AddVegetable(Fruit.Watermelon, weight: 7),
        ];
    }

    void AddMarquee()
    {
        AddToyRoot("Edge of the roof", new(0, 6.15f, 4.2f)).AddRenderer(MarqueeToys.Valance);
        var cloth = Pattern.Stripes(new(0xFFF3DF), new(0xFADACC));
        Add(new RoomBackdrop(Pattern.Boards(new(0xD9B080)), cloth) { WallZ = 9, HasSkirting = false });
        foreach (float x in stackalloc[] { -3.6f, 3.6f })
            Add(Toy.Bunting(width: 14), new(x, 5.4f, 4.25f)).AddTapResponse(sound: "sfx_flag_flap");
        foreach (float x in stackalloc[] { -5.9f, 5.9f })
            Add(Toy.PaperLantern(Palette.Honey), new(x, 4.95f, 4.1f)).AddTapResponse(SFX.default_swish_small);
    }

    void AddScale()
    {
        var body = AddToyRoot("Scale");
        body.AddRenderer(ScalesToys.Body);
        body.AddTouchArea(new Vector3(4.6f, 3.6f, 2.4f), new(0, 1.8f, 0));
        var beam = body.AddChild("Beam", new(0, ScalesToys.BeamHeight, 0));
        beam.AddRenderer(ScalesToys.Beam);
        // The needle leans towards the heavier side.
        var needle = body.AddChild("Pivot", new(0, ScalesToys.DialHeight, -1.36f), new(0, 180, 0)).AddPart("Needle", ScalesToys.Needle);
        var building = AddBuilding(beam);
        building.scale = body.Add<WATW_Scale>(scale =>
        {
            scale.scaleGroup = beam.Transform;
            scale.brickBuildingController = building;
            scale.breakDirection = AddMarker("Where bricks fly", new(-5.2f, 7, 0));
            scale.dustParticle = AddBurst(ParticleEffect.Dust, new(-ScalesToys.PanOffset, .2f, -1), beam.Transform, scale: .6f);
            scale.magicParticle = AddBurst(ParticleEffect.Stars, new(0, .4f, -1), beam.Transform, scale: 1.4f);
            scale.arrow = needle.Add<WATW_ScaleArrow>(arrow => arrow.arrow = needle.Transform);
        });
        controller.scale = building.scale;

        // This area prevents touches that miss a high stack from changing the sub-scene.
        Add("Air above the pans", new(0, 2.5f, 4.1f)).AddTouchArea(new Vector3(7.2f, 4.2f, .1f)).Add<PlayingField>();
    }

    // Adds the component that manages the vegetable and the weights on the two pans of the scale.
    WATW_BrickBuildController AddBuilding(SceneObject beam)
    {
        controller.veggieAttachpoint = AddPlace(-ScalesToys.PanOffset);
        var plate = beam.Add<BasePlate>(basePlate => basePlate.attachPointVariations =
        [
            new() { BaseTypeID = BaseType.One, BuildAttachPoints = [controller.veggieAttachpoint] },
            new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [AddPlace(ScalesToys.PanOffset)] },
        ]);
        var building = Add<WATW_BrickBuildController>(name: "Building");
        controller.brickBuildingController = building;
        building.basePlates = [plate];
        return building;

        BuildAttachPoint AddPlace(float x) => beam.AddChild("Place", new(x, .14f, 0), new(0, FacingCamera, 0))
            .Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
    }

    void AddWeights()
    {
        Vector3 position = new(4.7f, 0, .2f);
        var machine = AddToyRoot("Machine", position);
        machine.AddRenderer(WeightMachine.Body);
        var lips = machine.AddPart("Lips", WeightMachine.Lips);
        machine.AddTouchArea(new Vector3(4, 2, 2.6f), new(0, 1, 0));
        machine.AddTapResponse(SFX.default_spring_03);
        controller.brickRespawn = machine.Add<WATW_BrickRespawn>(dispenser =>
        {
            dispenser.brickPrefab = AddWeight();
            dispenser.respawnPoint = AddMarker("New weight", position.Add(y: .4f));
            var waitingPosition = position with { Y = (WeightMachine.Height - .4f) / 2, Z = 0 };
            dispenser.attachPoint = AddSeat<AttachPoint>("Waiting weight", waitingPosition, triggersSit: false);
            dispenser.brickColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Plum];
            dispenser.dispenserMaterials = [lips.Require<ModelRenderer>()];
        });
    }

    WATW_KiroBrick AddWeight()
    {
        const float Width = WeightMachine.WeightWidth;
        const float Height = WeightMachine.WeightHeight;
        var sceneObject = MakeTemplate(AddToyRoot("Weight", default, FacingCamera));
        var visual = sceneObject.AddPart("Look", WeightMachine.Weight, angles: new(0, 180, 0));
        AddStandingCollider(sceneObject, new(Width, Height, 2));
        var top = sceneObject.AddChild("Top", new(0, Height, 0)).Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
        var brick = sceneObject.Add<WATW_KiroBrick>(weight => weight.skin = visual.Require<ModelRenderer>());
        SetUpDragging(brick);
        var component = AddBuildComponent(sceneObject, BaseType.Two);
        component.attachPointVariations = [new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [top] }];
        return brick;
    }

    /// <summary>Adds the inactive prefab of a vegetable, from which each child brings an instance.</summary>
    /// <param name="weight">Number of weights that balance the vegetable.</param>
    WATW_VeggieBrick AddVegetable(Vegetable vegetable, int weight)
    {
        var sceneObject = MakeTemplate(AddToyRoot(vegetable.Name, default, FacingCamera));
        var face = vegetable.AddTo(sceneObject).Face;
        AddStandingCollider(sceneObject, new(2 * vegetable.MaxRadius, vegetable.TotalHeight, 2 * vegetable.MaxRadius));
        var brick = sceneObject.Add<WATW_VeggieBrick>(veggie =>
        {
            veggie.expression = face;
            veggie.brickSize = weight;
            veggie.celebrationSound = vegetable.MusicName;
            veggie.tapSound = vegetable.TapSoundName;
        });
        SetUpDragging(brick);
        AddBuildComponent(sceneObject, BaseType.One);
        return brick;
    }

    // Adds a collider that stands on the origin of an object.
    static void AddStandingCollider(SceneObject sceneObject, Vector3 size) => sceneObject.Add<BoxCollider>(box =>
    {
        box.Size = size;
        box.Centre = new(0, size.Y / 2, 0);
    });

    static void SetUpDragging(WATW_KiroBrick brick)
    {
        brick.dragRotation = new(0, FacingCamera, 0);
        brick.draggingPlane = new(0, 0, WeightRowZ);
        brick.holdPosition = HoldPosition.BothHands;
        brick.groundLevel = .05f;
    }

    static WATW_BuildComponent AddBuildComponent(SceneObject sceneObject, BaseType type) =>
        sceneObject.Add<WATW_BuildComponent>(component => component.baseTypeID = type);

    void AddJudges()
    {
        using var ground = WithOrigin(new(-4.35f, 0, 1.9f));
        AddToyRoot("Table").AddRenderer(MarqueeToys.Table);
        foreach (var (i, appearance) in new[] { Characters.Grandmother, Characters.Singh, Characters.Layla }.Index())
        {
            var judge = AddFigure<WATW_Tottle>(appearance, new(-1.15f + i * 1.15f, .4f, .9f), yaw: 165, scale: 1.15f,
                static figure => figure.groundLevel = .4f);
            judge.IsDraggable = false;
            controller.judges.Add(judge);
        }
    }

    void AddChildren()
    {
        controller.kidRespawnPoint = AddMarker("Way in", new(7, 0, LaneZ), yaw: -90);
        controller.kidStandingPoint = AddMarker("Beside the scale", new(2.6f, 0, LaneZ));
        controller.kidLeavePoint = AddMarker("Way out", new(7, 0, LaneZ));
        controller.veggieRespawn = AddMarker("Where vegetables come from", new(-ScalesToys.PanOffset / 2, 7.5f, 0));
        foreach (var appearance in (Appearance[])[Characters.Otto, Characters.Mei, Characters.Leo, Characters.Zuri])
        {
            // The children do not collide with weights, which therefore land in front of them instead of on their heads.
            var body = Add(Toy.Person(appearance), new(7, 0, LaneZ), yaw: -90, ChildSize).MakeCollidersTriggers();
            var hands = body.AddChild("Over the head", new(0, 2.45f, 0));
            var kid = body.AddFigure<WATW_Tottle>(figure =>
            {
                figure.holdPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
                figure.isKid = true;
                figure.carriesOverhead = true;
            });
            body.IsActive = false;
            controller.kids.Add(kid);
        }
        controller.pricePrefab = AddCarriedProp(MakeTemplate(Add(Toy.Trophy(), new(0, -20, 0), FacingCamera, scale: 1.1f)));
    }
}
