using Toybox.Toys.Thoughts;
using Connection = Mobbi.Treehouse.FloorConnection;

namespace Mobbi.Treehouse;

/// <summary>Bedroom sub-scene at night, with the three trees that the kids dream of.</summary>
sealed class DreamScene : TreehouseSubScene
{
    DRTRSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 4.1f, -12), new(0, 2.75f, .6f));
        SetSoundscape("dream");
        game = AddController<DRTRSceneController>();
        game.lightingZone = LightingZone;
        game.nightLighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .3f);
        LightingZone.Lighting = game.nightLighting;
        game.bedroom = Add("Bedroom");
        Bedroom.AddRoom(this, game.bedroom);
        Bedroom.AddChildrenInBed(this, game);
        Bedroom.AddGrandmother(this, game);
        AddDreamCloud();
        AddDreamTrees();
        AddDreamLighting();
        AddCloudsAroundTrees();
        AddFarTrees();
        game.climb = Add<DreamClimb>(name: "Climb");
        var curtain = AddCanvas("Curtain", new(1280, 720), distance: 2.4f);
        // Draws the curtain in front of the thought bubble.
        curtain.SortingOrder = 5;
        game.dreamTransition = CurtainTransition.Create<TransitionWipe>(curtain, CurtainStyle.Trees);
    }

    void AddDreamCloud()
    {
        var treeHouse = new Portrait(Toy.TreeHouse(new(0x8FDCC2), new(0xFFD9E6), new(0xF07FA8)));
        var cloud = Add("Thought", new(.1f, 4.35f, .2f));
        cloud.AddRenderer(BubbleArt.Cloud, new Vector2(4.4f, 4.4f * BubbleArt.AspectRatio));
        cloud.AddChild("Dream", new(0, .02f, -.05f)).AddRenderer(treeHouse.CreateTexture(), new Vector2(2.5f), order: 1);
        cloud.AddTouchArea(1.9f);
        cloud.IsActive = false;
        game.dreamCloud = cloud.Add<DRTRDreamCloud>(dreamCloud =>
            dreamCloud.cloudEffect = AddBurst(ParticleEffect.Sparkles, default, cloud.Transform, scale: 1.6f));
    }

    void AddDreamTrees()
    {
        using var atCentre = WithOrigin(default);
        game.trees =
        [
            new DreamTreeBuilder(this, DreamPalette.All[0])
                .AddTree("First tree", bridgeFloor: 2, Connection.Ladder, Connection.Winch, Connection.Portal, Connection.Ladder),
            new DreamTreeBuilder(this, DreamPalette.All[1])
                .AddTree("Second tree", bridgeFloor: 1, Connection.Winch, Connection.Portal, Connection.Ladder, Connection.Winch),
            new DreamTreeBuilder(this, DreamPalette.All[2])
                .AddTree("Third tree", bridgeFloor: 3, Connection.Portal, Connection.Ladder, Connection.Winch, Connection.Portal),
        ];
    }

    void AddDreamLighting() => game.dreamLightings =
    [
        LightingPresets.Dawn with
        {
            SkyTop = new(0x9FC7F5), SkyMiddle = new(0xFBD3E6), SkyBottom = new(0xFFF0DC), FogColour = new(0xFBE3EE),
        },
        LightingPresets.Golden with
        {
            SkyTop = new(0x8E8BE8), SkyMiddle = new(0xD9C2F7), SkyBottom = new(0xFFE0C9), FogColour = new(0xEBD9F7),
        },
        LightingPresets.Morning with
        {
            SkyTop = new(0x5BC4E8), SkyMiddle = new(0xBFEFF0), SkyBottom = new(0xFFF7CF), FogColour = new(0xDDF5EF),
        },
    ];

    void AddCloudsAroundTrees()
    {
        foreach (var tree in game.trees)
        {
            AddToySizedObject("Clouds", parent: tree.Object).AddRenderer(DreamModels.Clouds);
            for (int i = 0; i < 5; i++)
            {
                int side = i % 2 == 0 ? -1 : 1;
                Vector3 position = new(side * (5.1f + .3f * i), 2.4f + 2.9f * i, 3.4f);
                AddToy(Toy.Cloud(i % 2, hasStick: false), position, tree.Object, scale: 1.1f)
                    .AddTapResponse(sound: "sfx_default_cloud_puff");
            }
            MakeTemplate(tree.Object);
        }
    }

    void AddFarTrees()
    {
        var farTrees = Add<DRTRTreeBuildSystem>(new(3.2f, -.5f, 11), name: "Far trees");
        game.farTrees = farTrees;
        farTrees.Transform.LocalScale = new(1.3f);
        farTrees.distance = new(1.55f, 1.65f);
        farTrees.treeSize = (3, 9);
        farTrees.groundBlocks = [CreateBlock(FarTreeKind.Leaves), CreateBlock(FarTreeKind.GreenHut)];
        farTrees.middleBlocks = [CreateBlock(FarTreeKind.Leaves), CreateBlock(FarTreeKind.GreenHut), CreateBlock(FarTreeKind.PinkHut)];
        farTrees.topBlocks = [CreateBlock(FarTreeKind.Leaves)];
        farTrees.Object.IsActive = false;

        SceneObject CreateBlock(FarTreeKind kind)
        {
            var block = AddToySizedObject("Far block");
            block.AddRenderer(DreamModels.CreateFarTree(kind), RenderRole.Backdrop);
            return MakeTemplate(block);
        }
    }

    // Public wrappers for protected methods of the base class, which the builders of the dream trees call.

    /// <summary>Adds an empty object to the sub-scene.</summary>
    public SceneObject AddEmpty(string name, Vector3 position = default, SceneObject? parent = null) =>
        Add(name, position, parent: parent?.Transform);

    public SceneObject AddToySizedObject(string name, Vector3 position = default, SceneObject? parent = null)
    {
        var sceneObject = Add(name, position, parent: parent?.Transform);
        sceneObject.Transform.Sizing = Sizing.Toy;
        return sceneObject;
    }

    public SceneObject AddToy(IPrefab toy, Vector3 position, SceneObject parent, float scale = 1, bool facesCamera = false) =>
        Add(toy, position, facesCamera ? TreehouseSubScene.FacingCamera : 0, scale, parent.Transform);

    public Transform AddMarkerTo(string name, Vector3 position, Transform parent) => AddMarker(name, position, parent: parent);

    /// <summary>Adds a spot to a floor where the dreaming kid can stand.</summary>
    /// <param name="isGoal">Whether the kid can stop at this spot and be dropped there.</param>
    public CheckPoint AddCheckPoint(TreeBlock floor, string name, float x, float y = 0, float z = 0, bool isGoal = true)
    {
        var spot = AddMarkerTo(name, new(x, y, z), floor.Transform).Add<CheckPoint>();
        if (isGoal) floor.checkpoints.Add(spot);
        return spot;
    }

    public ParticleSystem AddParticleBurst(ParticleEffect effect, Vector3 position, Transform parent, float seconds) =>
        AddBurst(effect, position, parent, seconds: seconds);
}
