namespace Mobbi.UnderTheSea;

/// <summary>Sub-scene for building a sea creature from bricks, in a garden on the dark sea floor.</summary>
sealed class CreatureScene : SeaSubScene
{
    /// <summary>Y coordinate of the sea floor.</summary>
    public const float FloorHeight = -9;

    const float PlateHeight = FloorHeight + .35f;

    /// <summary>Z coordinate of loose bricks, which sink in front of the creature.</summary>
    const float LooseZ = -1.75f;

    public override float ToyScale => .75f;

    protected override void Build()
    {
        SetCamera(camera: new(0, -2.7f, -18.3f), pivot: new(0, -5.4f, 0), ambience: "garden");
        ViewSettings.fourToThreeScreenCamOffset = 3.5f;
        LightingZone.Lighting = LightingPresets.DeepSea with
        {
            SunLight = new(1.15f, 1.05f, .95f), SideLight = new(.46f, .4f, .56f), FogRange = new(3, 22), Vignette = .35f,
        };
        Session.Gravity = new(0, -9, 0);
        GardenBackdrop.AddTo(this);

        var controller = AddController<BuildSeaCreatureController>();
        controller.aSource = controller.Add<SoundSource>();
        var building = AddBuilding(controller.aSource);
        building.humanBricks = [GardenDiver.AddTo(this)];
        BrickShelf.AddTo(this, building);
        BrickPlants.AddFlower(this, controller.aSource);
        BrickPlants.AddSeaweed(this, controller.aSource);
    }

    BrickBuilding AddBuilding(SoundSource soundSource)
    {
        var building = Add<BrickBuilding>(new(0, FloorHeight, 0), name: "Building");
        building.aSource = soundSource;
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("bubble_pop"), SeaSounds.GetBubbleSound()];
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;

        Add("Rock", new(0, FloorHeight, 0)).AddRenderer(GardenModels.Rock);
        building.AnchoredKiroBricks.Add(AddBasePlate());
        AddFirstBrick(CreatureBricks.Mouth, SeaBricks.Pink, x: 0, layer: 1);
        AddFirstBrick(CreatureBricks.Eye, Palette.Honey, x: -1, layer: 3);
        return building;

        void AddFirstBrick(BrickShape shape, Colour colour, float x, int layer)
        {
            var brick = SeaBricks.Add(this, shape, colour);
            brick.Transform.LocalPosition = Grid.GetPosition(x, layer, 0).Add(y: PlateHeight);
            brick.IsClicked = true;
            building.AnchoredKiroBricks.Add(brick);
        }
    }

    KiroBrick AddBasePlate()
    {
        var shape = BrickShape.Brick(width: 10, layers: 1);
        var plate = Add(new BuildingBrick<KiroBrick>(shape, new(0xE4DCFF)), new(0, PlateHeight, 0), name: "Plate").Require<KiroBrick>();
        plate.Interactable = false;
        return plate;
    }
}
