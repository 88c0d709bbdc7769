using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.MarketFair;

/// <summary>By lamplight in a marquee: a huge brass scale, three judges who take it seriously, and a machine full of weights.</summary>
sealed class ScalesScene : FairPlace
{
    /// <summary>The lane of the children, and before that the row of weights that lie about.⧉2</summary>
    const float LaneZ = -1.4f;
    const float WeightRowZ = -2.2f;

    /// <summary>From the middle of the scale to each side, in the units of toys.</summary>
    const float SideOffset = 3.1f;

    /// <summary>The children are the ones to play with, so they are larger than the judges.</summary>
    const float ChildSize = 1.35f;

    WATW_SceneController fair = null!;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp.Mix(LightingPresets.RoomByDay, .45f);
        LookFrom(new(0, 4.5f, -12.9f), new(0, 2.5f, 0));
        SetSoundscape("marquee", around: "park");
        fair = AddController<WATW_SceneController>();
        fair.celebrationConfetti = AddPartyCannons();
        AddMarquee();
        Scale();
        AddWeights();
        AddJudges();
        AddChildren();
        fair.veggiesPrefabs = [AddVegetable(Harvest.Lemon, 2), AddVegetable(Harvest.Carrot, 3), AddVegetable(Harvest.Strawberry, 4),
            AddVegetable(Harvest.Radish, 3), AddVegetable(Harvest.Broccoli, 5), AddVegetable(Harvest.Tomato, 4),
            AddVegetable(Harvest.Watermelon, 7)];
    }

    void AddMarquee()
    {
        AddCustom("Edge of the roof", new(0, 6.15f, 4.2f)).AddRenderer(ScalesToys.Valance);
        var cloth = Pattern.Stripes(new(0xFFF3DF), new(0xFADACC));
        Add(new RoomBackdrop(Pattern.Boards(new(0xD9B080)), cloth) { Back = 9, HasSkirting = false });
        foreach (var (x, y) in new[] { (-3.6f, 5.4f), (3.6f, 5.4f) })
            Add(Toy.Bunting(14), new(x, y, 4.25f)).WithTapResponse("sfx_flag_flap");
        foreach (float x in stackalloc[] { -5.9f, 5.9f })
            Add(Toy.PaperLantern(Palette.Honey), new(x, 4.95f, 4.1f)).WithTapResponse(SFX.default_swish_small);
    }

    void Scale()
    {
        var body = AddCustom("Scale");
        body.AddRenderer(ScalesToys.Body);
        body.Touchable(new Vector3(4.6f, 3.6f, 2.4f), new(0, 1.8f, 0));
        var beam = body.AddChild("Beam", new(0, ScalesToys.PlankHeight, 0));
        beam.AddRenderer(ScalesToys.Beam);
        // It leans to the side that is heavier.
        var needle = body.AddChild("Pivot", new(0, ScalesToys.DialHeight, -1.36f), new(0, 180, 0)).AddPart("Needle", ScalesToys.Needle);
        fair.veggieAttachpoint = Place(beam, -SideOffset);
        var plate = beam.Add<BasePlate>(it => it.attachPointVariations =
        [
            new() { BaseTypeID = BaseType.One, BuildAttachPoints = [fair.veggieAttachpoint] },
            new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [Place(beam, SideOffset)] },
        ]);
        var building = fair.brickBuildingController = Add<WATW_BrickBuildController>(name: "Building");
        building.basePlates = [plate];
        building.scale = body.Add<WATW_Scale>(it =>
        {
            (it.scaleGroup, it.brickBuildingController) = (beam.Transform, building);
            it.breakDirection = Mark("Where bricks fly", new(-5.2f, 7, 0));
            it.dustParticle = Burst(ParticleEffect.Dust, new(-SideOffset, .2f, -1), beam.Transform, .6f);
            it.magicParticle = Burst(ParticleEffect.Stars, new(0, .4f, -1), beam.Transform, 1.4f);
            it.arrow = needle.Add<WATW_ScaleArrow>(arrow => arrow.arrow = needle.Transform);
        });
        fair.scale = building.scale;

        // A finger that misses a high stack, or feels for one that is gone, stays.
        Add("Air above the pans", new(0, 2.5f, 4.1f)).Touchable(new Vector3(7.2f, 4.2f, .1f)).Add<PlayingField>();

        static BuildAttachPoint Place(SceneObject parent, float x) =>
            parent.AddChild("Place", new(x, .14f, 0),
            new(0, FacingCamera, 0)).Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
    }

    void AddWeights()
    {
        Vector3 position = new(4.7f, 0, .2f);
        var machine = AddCustom("Machine", position);
        machine.AddRenderer(ScalesToys.Machine);
        var lips = machine.AddPart("Lips", ScalesToys.Lips);
        machine.Touchable(new Vector3(4, 2, 2.6f), new(0, 1, 0));
        machine.WithTapResponse(SFX.default_spring_03);
        fair.brickRespawn = machine.Add<WATW_BrickRespawn>(it =>
        {
            it.brickPrefab = Weight();
            it.respawnPoint = Mark("New weight", position.Add(y: .4f));
            it.attachPoint = Seat<AttachPoint>("Waiting weight", position with { Y = (ScalesToys.Slot - .4f) / 2, Z = 0 }, isSeat: false);
            it.brickColors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Plum];
            it.dispenserMaterials = [lips.Require<ModelRenderer>()];
        });
    }

    WATW_KiroBrick Weight()
    {
        const float Width = ScalesToys.BrickWidth;
        const float Height = ScalesToys.BrickHeight;
        var sceneObject = AddTemplate(AddCustom("Weight", default, FacingCamera));
        var visual = sceneObject.AddPart("Look", ScalesToys.Weight, angles: new(0, 180, 0));
        sceneObject.Add<BoxCollider>(static box => (box.Size, box.Centre) = (new(Width, Height, 2), new(0, Height / 2, 0)));
        var top = sceneObject.AddChild("Top", new(0, Height, 0)).Add<BuildAttachPoint>(static point => point.snapDistance = .13f);
        var brick = sceneObject.Add<WATW_KiroBrick>(it => it.skin = visual.Require<ModelRenderer>());
        Piece(sceneObject, brick, BaseType.Two).attachPointVariations = [new() { BaseTypeID = BaseType.Two, BuildAttachPoints = [top] }];
        return brick;
    }

    WATW_VeggieBrick AddVegetable(Vegetable vegetable, int weight)
    {
        var sceneObject = AddTemplate(AddCustom(vegetable.Name, default, FacingCamera));
        var face = vegetable.AddTo(sceneObject).Face;
        sceneObject.Add<BoxCollider>(box =>
            (box.Size, box.Centre) =
            (new(2 * vegetable.MaxRadius, vegetable.Tall, 2 * vegetable.MaxRadius), new(0, vegetable.Tall / 2, 0)));
        var brick = sceneObject.Add<WATW_VeggieBrick>(it =>
        {
            it.expression = face;
            it.brickSize = weight;
            (it.sting, it.oneShot) = (vegetable.Sting, vegetable.OneShot);
        });
        Piece(sceneObject, brick, BaseType.One);
        return brick;
    }

    static WATW_BuildComponent Piece(SceneObject sceneObject, WATW_KiroBrick brick, BaseType kind)
    {
        brick.dragRotation = new(0, FacingCamera, 0);
        brick.draggingPlane = new(0, 0, WeightRowZ);
        brick.holdPosition = HoldPosition.BothHands;
        brick.groundLevel = .05f;
        return sceneObject.Add<WATW_BuildComponent>(piece => piece.baseTypeID = kind);
    }

    void AddJudges()
    {
        using var ground = At(new(-4.35f, 0, 1.9f));
        AddCustom("Table").AddRenderer(ScalesToys.Table);
        foreach (var (i, appearance) in new[] { Characters.Grandmother, Characters.Singh, Characters.Layla }.Index())
        {
            var judge = AddFigure<WATW_Tottle>(appearance, new(-1.15f + i * 1.15f, .4f, .9f), 165, 1.15f,
                static it => it.groundLevel = .4f);
            judge.IsDraggable = false;
            fair.judges.Add(judge);
        }
    }

    void AddChildren()
    {
        fair.kidRespawnPoint = Mark("Way in", new(7, 0, LaneZ), -90);
        fair.kidStandingPoint = Mark("Beside the scale", new(2.6f, 0, LaneZ));
        fair.kidLeavePoint = Mark("Way out", new(7, 0, LaneZ));
        fair.veggieRespawn = Mark("Where vegetables come from", new(-SideOffset / 2, 7.5f, 0));
        foreach (var appearance in (Appearance[])[Characters.Otto, Characters.Mei, Characters.Leo, Characters.Zuri])
        {
            // What falls lands before them, and not on their heads.
            var body = Add(Toy.Person(appearance), new(7, 0, LaneZ), -90, ChildSize).PassThrough();
            var hands = body.AddChild("Over the head", new(0, 2.45f, 0));
            var kid = body.WithFigure<WATW_Tottle>(it =>
            {
                it.holdPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
                it.isKid = true;
                it.liftsHigh = true;
            });
            body.IsActive = false;
            fair.kids.Add(kid);
        }
        var prize = AddTemplate(Add(Toy.Trophy(), new(0, -20, 0), FacingCamera, 1.1f));
        fair.pricePrefab = prize.Add<BaseProp>(static it => (it.holdPosition, it.returnToOrigin) = (HoldPosition.BothHands, false));
    }
}
