using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.MarketFair;

/// <summary>
/// Scale sub-scene: a lamplit marquee in which the player balances a vegetable with weights on a large brass scale. Three judges watch, and
/// a machine dispenses the weights.
/// </summary>
sealed class ScalesScene : MarketFairSubScene
{
    /// <summary>Z coordinate of the lane that the kids walk along.</summary>
    const float LaneZ = -1.4f;

    /// <summary>Scale factor of the kids. They are larger than the judges, because the player interacts with them.</summary>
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
        new ScalePrefab(this, controller).Build();
        new WeightMachinePrefab(this, controller).Build();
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
        AddToyRoot("Roof edge", new(0, 6.15f, 4.2f)).AddRenderer(MarqueeToys.Valance);
        var cloth = Pattern.Stripes(new(0xFFF3DF), new(0xFADACC));
        Add(new RoomBackdrop(Pattern.Boards(new(0xD9B080)), cloth) { WallZ = 9, HasSkirting = false });
        foreach (float x in stackalloc[] { -3.6f, 3.6f })
            Add(Toy.Bunting(width: 14), new(x, 5.4f, 4.25f)).AddTapResponse(sound: "sfx_flag_flap");
        foreach (float x in stackalloc[] { -5.9f, 5.9f })
            Add(Toy.PaperLantern(Palette.Honey), new(x, 5.1f, 4.2f)).AddTapResponse(SFX.default_swish_small);
    }

    /// <summary>Adds the inactive prefab of a vegetable that the kids bring to be weighed.</summary>
    /// <param name="weight">Number of weights that balance the vegetable.</param>
    WATW_VeggieBrick AddVegetable(Vegetable vegetable, int weight)
    {
        var sceneObject = MakeTemplate(AddToyRoot(vegetable.Name, default, FacingCamera));
        var face = vegetable.AddTo(sceneObject).Face;
        sceneObject.AddStandingCollider(new(2 * vegetable.MaxRadius, vegetable.TotalHeight, 2 * vegetable.MaxRadius));
        var brick = sceneObject.Add<WATW_VeggieBrick>(veggie =>
        {
            veggie.expression = face;
            veggie.brickSize = weight;
            veggie.celebrationSound = vegetable.MusicName;
            veggie.tapSound = vegetable.TapSoundName;
        });
        brick.SetUpDragging();
        sceneObject.AddBuildComponent(BaseType.One);
        return brick;
    }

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
        controller.kidRespawnPoint = AddMarker("Entry point", new(7, 0, LaneZ), yaw: -90);
        controller.kidStandingPoint = AddMarker("Scale-side position", new(2.6f, 0, LaneZ));
        controller.kidLeavePoint = AddMarker("Exit point", new(7, 0, LaneZ));
        controller.veggieRespawn = AddMarker("Vegetable spawn point", new(-ScalesToys.PanOffset / 2, 7.5f, 0));
        foreach (var appearance in (Appearance[])[Characters.Otto, Characters.Mei, Characters.Leo, Characters.Zuri])
        {
            // The children do not collide with weights, which therefore land in front of them instead of on their heads.
            var body = Add(Toy.Person(appearance), new(7, 0, LaneZ), yaw: -90, ChildSize).MakeCollidersTriggers();
            var hands = body.AddChild("Overhead hold point", new(0, 2.45f, 0));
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
