namespace Mobbi.Treehouse;

/// <summary>
/// Builds the climbable trees of the dreams. The connections between the floors alternate between the right and the left side. The upper
/// floor is shorter on the side where a connection ends.
/// </summary>
sealed class DreamTreeBuilder(DreamScene scene, DreamPalette palette)
{
    /// <summary>Types of connections from one floor of a dream tree to the next.</summary>
    public enum FloorConnection { Ladder, Winch, Portal }

    const float StoreyHeight = DreamToys.StoreyHeight / 2;

    /// <summary>Distance from the trunk to the end of a floor on its long side, in units.</summary>
    const float FarEdgeX = 4.7f;

    /// <summary>
    /// Horizontal distance from the trunk of the tree to the edge of a floor, on the side where the floor is shorter, in units.
    /// </summary>
    const float NearEdgeX = 2.5f;

    /// <summary>Horizontal distance from the tree's trunk at which the dreaming child appears on a floor, in units.</summary>
    const float ArrivalX = 1.65f;

    const float BridgeEndX = .8f;
    const float InsideZ = 1.15f;
    const float BoxZ = .62f;

    /// <summary>
    /// Animals in the nesting boxes of the trees, with the animation and the sound that an animal plays when its window is tapped.
    /// </summary>
    static readonly (int Floor, string Species, string Trigger, string Sound)[] animals =
    [
        (1, "parrot", "Jump", SFX.th_birdsong_correct),
        (3, "squirrel", "Happy", SFX.th_squirrel_correct),
        (4, "duck", "Spin", SFX.th_duck_quack),
    ];

    SceneObject tree = null!;

    /// <summary>Builds a dream tree.</summary>
    /// <param name="bridgeFloor">Index of the floor that has a bridge in the middle.</param>
    /// <param name="connections">Connection from each floor to the next one, from bottom to top.</param>
    public DRTR_Tree AddTree(string name, int bridgeFloor, params FloorConnection[] connections)
    {
        int topFloor = connections.Length;
        tree = scene.AddEmpty(name);
        var dreamTree = tree.Add<DRTR_Tree>();
        scene.AddToySizedObject("Trunk", parent: tree).AddRenderer(DreamToys.CreateTrunk(topFloor + 1, palette));
        for (int floor = 0; floor <= topFloor; floor++) dreamTree.treeBlocks.Add(AddFloor(floor, hasBridge: floor == bridgeFloor));
        for (int floor = 0; floor < topFloor; floor++)
            AddConnection(connections[floor], dreamTree.treeBlocks[floor], dreamTree.treeBlocks[floor + 1], GetSide(floor));
        foreach (var (floor, species, trigger, sound) in animals) AddNest(dreamTree.treeBlocks[floor], species, trigger, sound);
        dreamTree.startPoint = AddCheckPoint(dreamTree.treeBlocks[0], "Begin", -2.2f);
        AddUmbrella(dreamTree, GetSide(topFloor));
        return dreamTree;
    }

    TreeBlock AddFloor(int floorIndex, bool hasBridge)
    {
        var (left, right) = GetFloorEnds(floorIndex);
        var floor = scene.AddEmpty($"Floor {floorIndex}", new(0, floorIndex * StoreyHeight, 0), tree).Add<TreeBlock>(block =>
        {
            block.leftBoundry = scene.AddMarkerTo("Left end", new(left + .35f, 0, 0), block.Transform);
            block.rightBoundry = scene.AddMarkerTo("Right end", new(right - .35f, 0, 0), block.Transform);
        });
        (float Left, float Right)[] sections = hasBridge ? [(left, -BridgeEndX), (BridgeEndX, right)] : [(left, right)];
        foreach (var section in sections)
            scene.AddToySizedObject("Boards", parent: floor.Object)
                .AddRenderer(DreamToys.CreatePlanks(2 * section.Left, 2 * section.Right, palette));
        if (hasBridge) AddBridge(floor);
        return floor;
    }

    /// <summary>
    /// Returns the x coordinates of both ends of a floor. It is shorter on the side where the connection from the floor below arrives.
    /// </summary>
    static (float Left, float Right) GetFloorEnds(int floorIndex)
    {
        bool isGroundFloor = floorIndex == 0;
        if (isGroundFloor) return (-FarEdgeX, FarEdgeX);
        bool arrivesOnLeft = GetSide(floorIndex) > 0;
        return arrivesOnLeft ? (-NearEdgeX, FarEdgeX) : (-FarEdgeX, NearEdgeX);
    }

    /// <summary>
    /// Returns the side on which a floor's connection to the next floor begins: 1 for the right side, -1 for the left side.
    /// </summary>
    static float GetSide(int floor) => floor % 2 == 0 ? 1 : -1;

    void AddBridge(TreeBlock floor)
    {
        scene.AddToy(Toy.RopeBridge(length: 4), new(0, -.1f, 0), floor.Object, scale: .82f);
        floor.bridges.Add(scene.AddEmpty("Bridge", default, floor.Object).Add<DRTRBridge>(bridge =>
        {
            bridge.left = AddCheckPoint(floor, "Left of the bridge", -BridgeEndX - .35f);
            bridge.middle = AddCheckPoint(floor, "On the bridge", 0);
            bridge.right = AddCheckPoint(floor, "Right of the bridge", BridgeEndX + .35f);
        }));
    }

    /// <summary>Adds a point at which the dreaming child can stand to a floor.</summary>
    /// <param name="isGoal">Whether the child can stop at the point, and be dropped there.</param>
    CheckPoint AddCheckPoint(TreeBlock floor, string name, float x, float y = 0, float z = 0, bool isGoal = true)
    {
        var spot = scene.AddMarkerTo(name, new(x, y, z), floor.Transform).Add<CheckPoint>();
        if (isGoal) floor.checkpoints.Add(spot);
        return spot;
    }

    void AddConnection(FloorConnection connection, TreeBlock lower, TreeBlock upper, float side)
    {
        switch (connection)
        {
            case FloorConnection.Ladder: lower.ladders.Add(AddLadder(lower, upper, side)); break;
            case FloorConnection.Winch: lower.winches.Add(AddWinch(lower, upper, side)); break;
            case FloorConnection.Portal: AddPortal(lower, upper, side); break;
        }
    }

    Ladder AddLadder(TreeBlock lower, TreeBlock upper, float side)
    {
        float x = side * 3.55f;
        var sceneObject = scene.AddToySizedObject("Ladder", new(x, 0, .25f), lower.Object);
        sceneObject.AddRenderer(DreamToys.CreateLadder(palette.Ladder));
        sceneObject.AddTouchArea(new Vector3(2.4f, DreamToys.StoreyHeight, .6f), new(0, DreamToys.StoreyHeight / 2, 0));
        return sceneObject.Add<Ladder>(ladder =>
        {
            ladder.bottom = AddCheckPoint(lower, "Foot of the ladder", x);
            ladder.rungs = [AddCheckPoint(lower, "Rung", x, .9f), AddCheckPoint(lower, "Rung", x, 1.8f)];
            ladder.top = AddCheckPoint(lower, "Top of the ladder", x, StoreyHeight, isGoal: false);
            ladder.top.nextPoint = AddCheckPoint(upper, "Beside the ladder", side * ArrivalX);
        });
    }

    WinchSystem_TH AddWinch(TreeBlock lower, TreeBlock upper, float side)
    {
        Vector3 bottom = new(side * 3.75f, .05f, -.1f);
        var basket = scene.AddToySizedObject("Basket", bottom, lower.Object);
        basket.AddRenderer(CampsiteToys.Basket);
        basket.Transform.LocalScale = new(1.1f);
        basket.AddTouchArea(new Vector3(2.6f, 2.9f, 2.2f), new(0, 1.3f, 0));
        scene.AddToy(Toy.Cloud(), new(bottom.X, 2 * StoreyHeight - .15f, .35f), lower.Object, scale: .75f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.bottomPos = scene.AddMarkerTo("Basket down", bottom, lower.Transform);
            winch.topPos = scene.AddMarkerTo("Basket up", bottom.Add(y: StoreyHeight), lower.Transform);
            winch.winchAttachPoint = scene.AddMarkerTo("In the basket", new(0, .25f, 0), basket.Transform).Add<AttachPoint>();
            winch.winchAttachPoint.Transform.RestoreUnitScale();
            winch.lineRenderer = TreehouseSubScene.AddRope(basket);
            winch.stringStart = scene.AddMarkerTo("Cloud", new(bottom.X, 2 * StoreyHeight - .05f, .1f), lower.Transform);
            winch.hookTop = scene.AddMarkerTo("Handle", new(0, 2.9f, 0), basket.Transform);
            winch.jumpPoint0 = AddCheckPoint(lower, "Before the basket", side * 2.35f);
            winch.jumpPoint1 = AddCheckPoint(upper, "Beside the basket", side * ArrivalX);
        });
    }

    void AddPortal(TreeBlock lower, TreeBlock upper, float side)
    {
        var arrival = AddPortalBox(upper, side * ArrivalX, palette.Edge);
        var start = AddPortalBox(lower, side * 3.3f, palette.Box);
        start.destinations = [arrival];
        lower.portals.Add(start);
        upper.portals.Add(arrival);
    }

    PortalBox AddPortalBox(TreeBlock floor, float x, Colour colour)
    {
        var box = scene.AddToySizedObject("Box", new(x, 0, BoxZ), floor.Object);
        box.AddRenderer(DreamToys.CreatePortal(colour));
        return box.Add<PortalBox>(portal =>
        {
            portal.window = AddPortalDoor(box, "Door", colour.Mix(Palette.Milk, .35f));
            portal.portalPoint = AddCheckPoint(floor, "Inside", x, .05f, InsideZ);
            portal.jumpPoint = AddCheckPoint(floor, "Before the door", x);
            portal.vfx = scene.AddParticleBurst(ParticleEffect.Stars, new(0, 1.8f, -.3f), box.Transform, seconds: 1.2f);
        });
    }

    static Flap AddPortalDoor(SceneObject box, string name, Colour colour)
    {
        Vector3 hinge = new(-DreamToys.PortalWidth / 2, 0, -.12f);
        Vector3 touchSize = new(DreamToys.PortalWidth + .4f, DreamToys.PortalHeight + .3f, .3f);
        return AddDoor(box, name, DreamToys.CreatePortalDoor(colour), hinge, touchSize);
    }

    static Flap AddDoor(SceneObject parent, string name, Model model, Vector3 hinge, Vector3 touchSize)
    {
        var door = parent.AddPart(name, model, hinge);
        door.AddTouchArea(touchSize, new(touchSize.X / 2 - .2f, touchSize.Y / 2, -.1f));
        door.Add<MobbiTouchInput>();
        return door.Add<Flap>(flap =>
        {
            flap.hinged = door.Transform;
            flap.open = new(new(0, 112, 0), .35f, Ease.OutBack);
        });
    }

    void AddNest(TreeBlock floor, string species, string animalTrigger, string animalSound)
    {
        const float DoorSize = DreamToys.NestOpeningSize + .2f;
        var nest = scene.AddToySizedObject("Nest", new(0, .98f, 1.15f), floor.Object);
        nest.Transform.LocalScale = new(.86f);
        nest.AddRenderer(DreamToys.NestBox);
        floor.purpleWindow = AddDoor(nest, "Purple window", DreamToys.NestDoor, new(-DreamToys.NestOpeningSize / 2, .12f, -.12f),
            new(DoorSize, DoorSize, .3f));
        float scale = AnimalSize.GetScaleToFit(species, maxHeight: 2.1f, maxLength: 1.45f);
        var animal = scene.AddToy(Toy.Animal(species), new(0, .2f, 1.6f), nest, scale, facesCamera: true);
        floor.purpleAnimal = animal.DisableColliders().Require<Animator>();
        floor.purpleAnimalAnim = animalTrigger;
        floor.purpleAnimalSound = animalSound;
    }

    void AddUmbrella(DRTR_Tree dreamTree, float side)
    {
        var top = dreamTree.Top;
        float x = side * 3;
        Vector3 insideBox = new(x, .15f, InsideZ);
        var box = scene.AddToySizedObject("Golden box", new(x, 0, BoxZ), top.Object);
        box.AddRenderer(DreamToys.CreatePortal(new(0xFFC83D)));
        dreamTree.umbrellaDoor = AddPortalDoor(box, "Golden door", new(0xFFE48A));
        dreamTree.umbrellaHome = scene.AddMarkerTo("Place of the umbrella", insideBox, top.Transform).Add<AttachPoint>();
        dreamTree.umbrellaEmergePoint = scene.AddMarkerTo("Before the golden door", new(x, .55f, -.25f), top.Transform).Add<AttachPoint>();
        dreamTree.umbrellaDestination = scene.AddMarkerTo("The way home", new(-side * 2, 6.5f, -1), top.Transform);
        var umbrella = AddUmbrellaProp(top, insideBox);
        dreamTree.umbrella = umbrella;
        dreamTree.umbrellaHome.attachedItem = umbrella;
        umbrella.Object.IsActive = false;
        // The sparkles are in front of the umbrella, which would hide them otherwise.
        dreamTree.umbrellaSparkles =
            scene.AddParticleBurst(ParticleEffect.Sparkles, new(0, 1.4f, 1.5f), umbrella.Transform, seconds: 1.5f);
    }

    BaseProp AddUmbrellaProp(TreeBlock floor, Vector3 position)
    {
        var umbrella = scene.AddToy(Toy.Umbrella(new(0xF2557D), Palette.Milk), position, floor.Object, scale: 1.35f);
        umbrella.AddTouchArea(new Vector3(2, 2.4f, 1.4f), new(0, 1.2f, 0));
        return umbrella.Add<BaseProp>(prop =>
        {
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, -.25f);
        });
    }
}
