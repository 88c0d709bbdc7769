using Toybox.Toys.Thoughts;
using Connection = Mobbi.Treehouse.DreamTreeBuilder.FloorConnection;

namespace Mobbi.Treehouse;

/// <summary>Sub-scene with a bedroom at night, and the three trees of the children's dreams.</summary>
sealed class DreamScene : TreehouseSubScene
{
    /// <summary>Z coordinate of the bedroom's back wall.</summary>
    const float BackWallZ = 3.4f;

    static readonly Colour lilac = new(0xB9A4E8);

    DRTRSceneController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 4.1f, -12), new(0, 2.75f, .6f));
        SetSoundscape("dream");
        game = AddController<DRTRSceneController>();
        game.stage = LightingZone;
        game.nightLighting = LightingPresets.RoomByNight.Mix(LightingPresets.RoomByLamp, .3f);
        LightingZone.Lighting = game.nightLighting;
        game.bedroom = Add("Bedroom");
        AddBedroom();
        AddChildrenInBed();
        AddGrandmother();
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

    // The following methods give DreamTreeBuilder access to protected methods of the base class.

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

    public ParticleSystem AddParticleBurst(ParticleEffect effect, Vector3 position, Transform parent, float seconds) =>
        AddBurst(effect, position, parent, seconds: seconds);

    void AddBedroom()
    {
        var room = game.bedroom;
        var backdrop = new RoomBackdrop(Pattern.Boards(new(0x9F86C9)), Pattern.Stars(lilac, lilac.Mix(Palette.Honey, .4f)))
        {
            WallZ = BackWallZ / ToyScale,
            Windows = [new WallWindow(0, Width: 5.4f, Height: 4.4f, SillHeight: 4.2f) { Curtains = Palette.Blossom, IsArched = true }],
        };
        AddToy(backdrop, default, room);
        AddToy(Toy.Moon(), new(.35f, 4.2f, BackWallZ + 3), room, scale: .45f);
        AddToy(Toy.RoundRug(new(0xE9B7DA), new(0xF7DDEB), radius: 4.2f), new(0, .01f, -1.1f), room).DisableColliders();
        var table = AddToy(Toy.BedsideTable(), new(-1.35f, 0, 2.2f), room, scale: 1.1f);
        table.AddTapResponse(sound: "sfx_wood_knock");
        var lamp = AddToy(Toy.Lantern(Palette.Honey), new(-1.35f, .95f, 2.1f), room, scale: 1.1f).AddTapResponse(sound: "sfx_bell");
        lamp.Add<Glow>(static glow =>
        {
            glow.Colour = new(0xFFD58A);
            glow.Radius = 2.6f;
            glow.Range = 13;
        });
        AddToy(Toy.TeddyBear(), new(3.1f, 0, -1.6f), room, scale: .9f).AddTapResponse(sound: "teddy");
        AddToy(Toy.BookShelf(), new(-4.3f, 3.4f, BackWallZ - .35f), room).AddTapResponse(sound: "sfx_wood_knock");
        AddToy(Toy.Bunting(width: 5), new(4.1f, 4.3f, BackWallZ - .15f), room).AddTapResponse(sound: "sfx_paper_rustle");
    }

    void AddChildrenInBed()
    {
        const float Size = .78f;
        (Appearance Appearance, Vector3 Position, float Yaw, Colour Quilt)[] beds =
        [
            (Characters.Niva, new(-3.75f, 0, .75f), 12, new(0x4FB7B0)),
            (Characters.SleepyChild, new(.25f, 0, -.75f), 8, new(0xF0708F)),
            (Characters.Otto, new(3.9f, 0, .75f), 168, new(0xF5B942)),
        ];
        foreach (var (appearance, position, yaw, quilt) in beds)
        {
            var bed = AddToy(Toy.Bed(quilt, Palette.Milk, Palette.Milk), position, game.bedroom, Size);
            bed.Transform.LocalEulerAngles = new(0, yaw, 0);
            bed.AddTapResponse(sound: "sfx_boing_small");
            // The pillow is slightly lower than usual, so that the toes do not stick out of the quilt.
            var pillow = bed.Require("Sleeper").Transform.Position.Add(y: -.07f);
            AddSleepingChild(appearance, pillow, yaw + 90);
        }
    }

    void AddSleepingChild(Appearance appearance, Vector3 pillow, float yaw)
    {
        // The attach point is not a child of the bed, because the bedroom is inactive during a dream.
        game.beds.Add(AddSeat<AttachPoint>("Place in bed", pillow, yaw));
        var child = AddFigure<DRTR_Fig>(appearance, pillow, yaw);
        child.Object.AddFaceCollider();
        child.Require<Animator>().Controller = FigureControllers.InBed;
        game.kids.Add(child);
    }

    void AddGrandmother()
    {
        const float Yaw = 198;
        Vector3 seat = new(1.85f, .62f, 1.75f);
        AddToy(Toy.RockingChair(), new(1.85f, 0, 1.9f), game.bedroom, scale: 1.05f).Transform.LocalEulerAngles = new(0, 18, 0);
        game.grandma = AddFigure<DRTR_Fig>(Characters.Grandmother, seat, Yaw);
        game.grandma.SetDraggable(draggable: false);
        AddSeat<AttachPoint>("Grandmother's chair", seat, Yaw).attachedItem = game.grandma;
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
            AddToySizedObject("Clouds", parent: tree.Object).AddRenderer(DreamToys.Clouds);
            for (int i = 0; i < 5; i++)
            {
                int side = i % 2 == 0 ? -1 : 1;
                Vector3 position = new(side * (5.1f + .3f * i), 2.4f + 2.9f * i, 3.4f);
                AddToy(Toy.Cloud(i % 2, stick: false), position, tree.Object, scale: 1.1f).AddTapResponse(sound: "sfx_default_cloud_puff");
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
            block.AddRenderer(DreamToys.CreateFarTree(kind), RenderRole.Backdrop);
            return MakeTemplate(block);
        }
    }
}
