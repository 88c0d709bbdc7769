namespace Mobbi.Treehouse;

/// <summary>
/// Builds the climbable dream trees. The ways up alternate between the right and the left side, and each floor is shorter on the side where
/// the way up from below arrives.
/// </summary>
sealed class DreamTreeBuilder(DreamScene scene, DreamPalette palette)
{
    /// <summary>Height of one floor of a dream tree, in units.</summary>
    public const float StoreyHeight = DreamModels.StoreyHeight / 2;

    /// <summary>Distance from the trunk to the edge of a floor on its longer side, in units.</summary>
    const float FarEdgeX = 4.7f;

    /// <summary>Distance from the trunk to the edge of a floor on its shorter side, in units.</summary>
    const float NearEdgeX = 2.5f;

    const float BridgeEndX = .8f;

    /// <summary>Minimum distance between the dreaming kid and the edge of a floor, in units.</summary>
    const float EdgeMargin = .35f;

    /// <summary>
    /// Animals in the trees' nesting boxes, each with the animator trigger and sound that play when its window is tapped.
    /// </summary>
    static readonly (int Floor, string Species, string Trigger, string Sound)[] animals =
    [
        (1, "parrot", "Jump", SFX.th_birdsong_correct),
        (3, "squirrel", "Happy", SFX.th_squirrel_correct),
        (4, "duck", "Spin", SFX.th_duck_quack),
    ];

    /// <summary>Builds a dream tree.</summary>
    /// <param name="bridgeFloor">Index of the floor that has a bridge in the middle.</param>
    /// <param name="connections">Way up from each floor to the next, from bottom to top.</param>
    public DRTR_Tree AddTree(string name, int bridgeFloor, params FloorConnection[] connections)
    {
        int topFloor = connections.Length;
        var tree = scene.AddEmpty(name);
        var dreamTree = tree.Add<DRTR_Tree>();
        scene.AddToySizedObject("Trunk", parent: tree).AddRenderer(DreamModels.CreateTrunk(topFloor + 1, palette));
        for (int floor = 0; floor <= topFloor; floor++) dreamTree.treeBlocks.Add(AddFloor(tree, floor, hasBridge: floor == bridgeFloor));
        var connector = new FloorConnector(scene, palette);
        for (int floor = 0; floor < topFloor; floor++)
            connector.Connect(connections[floor], dreamTree.treeBlocks[floor], dreamTree.treeBlocks[floor + 1], GetSide(floor));
        foreach (var (floor, species, trigger, sound) in animals) AddNest(dreamTree.treeBlocks[floor], species, trigger, sound);
        dreamTree.startPoint = scene.AddCheckPoint(dreamTree.treeBlocks[0], "Begin", -2.2f);
        new DreamUmbrella(scene).AddTo(dreamTree, GetSide(topFloor));
        return dreamTree;
    }

    TreeBlock AddFloor(SceneObject tree, int floorIndex, bool hasBridge)
    {
        var (left, right) = GetFloorEnds(floorIndex);
        var floor = scene.AddEmpty($"Floor {floorIndex}", new(0, floorIndex * StoreyHeight, 0), tree).Add<TreeBlock>(block =>
        {
            block.leftBoundry = scene.AddMarkerTo("Left end", new(left + EdgeMargin, 0, 0), block.Transform);
            block.rightBoundry = scene.AddMarkerTo("Right end", new(right - EdgeMargin, 0, 0), block.Transform);
        });
        (float Left, float Right)[] sections = hasBridge ? [(left, -BridgeEndX), (BridgeEndX, right)] : [(left, right)];
        foreach (var section in sections)
            scene.AddToySizedObject("Boards", parent: floor.Object)
                .AddRenderer(DreamModels.CreatePlanks(2 * section.Left, 2 * section.Right, palette));
        if (hasBridge) AddBridge(floor);
        return floor;
    }

    /// <summary>
    /// Returns the x coordinates of a floor's left and right edges. The floor is shorter on the side where the way up from below arrives.
    /// </summary>
    static (float Left, float Right) GetFloorEnds(int floorIndex)
    {
        bool isGroundFloor = floorIndex == 0;
        if (isGroundFloor) return (-FarEdgeX, FarEdgeX);
        bool arrivesOnLeft = GetSide(floorIndex) > 0;
        return arrivesOnLeft ? (-NearEdgeX, FarEdgeX) : (-FarEdgeX, NearEdgeX);
    }

    /// <summary>Returns the side of a floor where the way up to the next floor starts: 1 for right, -1 for left.</summary>
    static float GetSide(int floor) => floor % 2 == 0 ? 1 : -1;

    void AddBridge(TreeBlock floor)
    {
        scene.AddToy(Toy.RopeBridge(length: 4), new(0, -.1f, 0), floor.Object, scale: .82f);
        floor.bridges.Add(scene.AddEmpty("Bridge", default, floor.Object).Add<DRTRBridge>(bridge =>
        {
            bridge.left = scene.AddCheckPoint(floor, "Bridge left end", -BridgeEndX - EdgeMargin);
            bridge.middle = scene.AddCheckPoint(floor, "Bridge middle", 0);
            bridge.right = scene.AddCheckPoint(floor, "Bridge right end", BridgeEndX + EdgeMargin);
        }));
    }

    void AddNest(TreeBlock floor, string species, string animalTrigger, string animalSound)
    {
        const float DoorSize = DreamModels.NestOpeningSize + .2f;
        var nest = scene.AddToySizedObject("Nest", new(0, .98f, 1.15f), floor.Object);
        nest.Transform.LocalScale = new(.86f);
        nest.AddRenderer(DreamModels.NestBox);
        floor.purpleWindow = DreamDoors.AddDoor(nest, "Purple window", DreamModels.NestDoor,
            new(-DreamModels.NestOpeningSize / 2, .12f, -.12f), new(DoorSize, DoorSize, .3f));
        float scale = AnimalSize.GetScaleToFit(species, maxHeight: 2.1f, maxLength: 1.45f);
        var animal = scene.AddToy(Toy.Animal(species), new(0, .2f, 1.6f), nest, scale, facesCamera: true);
        floor.purpleAnimal = animal.DisableColliders().Require<Animator>();
        floor.purpleAnimalAnim = animalTrigger;
        floor.purpleAnimalSound = animalSound;
    }
}
