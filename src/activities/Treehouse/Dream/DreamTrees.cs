namespace Mobbi.Treehouse;

/// <summary>
/// Plants the trees of the dreams. Each floor leads on at one side, the next one at the other; whatever leads up ends beside the floor
/// above, which is shorter there.
/// </summary>
sealed class DreamTrees(DreamScene scene, DreamPalette look)
{
    /// <summary>How one gets to the next floor.</summary>
    public enum FloorConnection { Ladder, Winch, Portal }

    const float StoreyHeight = DreamToys.StoreyHeight / 2;
    const float FarEdgeX = 4.7f;
    const float Short = 2.5f;
    const float ArrivalX = 1.65f;
    const float BridgeEndX = .8f;
    const float InsideZ = 1.15f;
    const float BoxZ = .62f;

    static readonly (int Floor, string Species, string Does, string Sound)[] animals =
        [(1, "parrot", "Jump", SFX.th_birdsong_correct), (3, "squirrel", "Happy", SFX.th_squirrel_correct),
            (4, "duck", "Spin", SFX.th_duck_quack)];

    SceneObject tree = null!;

    /// <param name="bridge">The floor with a bridge in its middle.</param>
    public DRTR_Tree Plant(string name, int bridge, params FloorConnection[] ways)
    {
        tree = scene.AddEmpty(name);
        var result = tree.Add<DRTR_Tree>();
        scene.AddCustomObject("Trunk", parent: tree).AddRenderer(DreamToys.Trunk(ways.Length + 1, look));
        for (int floor = 0; floor <= ways.Length; floor++) result.treeBlocks.Add(AddFloor(floor, floor == bridge));
        for (int floor = 0; floor < ways.Length; floor++)
            Link(ways[floor], result.treeBlocks[floor], result.treeBlocks[floor + 1], SideOf(floor));
        foreach (var (floor, species, does, sound) in animals) AddNest(result.treeBlocks[floor], species, does, sound);
        result.startPoint = AddCheckPoint(result.treeBlocks[0], "Begin", -2.2f);
        Umbrella(result, SideOf(ways.Length));
        return result;
    }

    static float SideOf(int floor) => floor % 2 == 0 ? 1 : -1;

    TreeBlock AddFloor(int number, bool hasBridge)
    {
        float side = SideOf(number);
        float left = side > 0 && number > 0 ? -Short : -FarEdgeX;
        float right = side < 0 ? Short : FarEdgeX;
        var floor = scene.AddEmpty($"Floor {number}", new(0, number * StoreyHeight, 0), tree).Add<TreeBlock>(block =>
        {
            block.leftBoundry = scene.AddSpot("Left end", new(left + .35f, 0, 0), block.Transform);
            block.rightBoundry = scene.AddSpot("Right end", new(right - .35f, 0, 0), block.Transform);
        });
        foreach (var (from, to) in hasBridge ? [(left, -BridgeEndX), (BridgeEndX, right)] : new[] { (left, right) })
            scene.AddCustomObject("Boards", parent: floor.Object).AddRenderer(DreamToys.Planks(2 * from, 2 * to, look));
        if (!hasBridge) return floor;
        scene.AddToy(Toy.RopeBridge(4), new(0, -.1f, 0), floor.Object, .82f);
        floor.bridges.Add(scene.AddEmpty("Bridge", default, floor.Object).Add<DRTRBridge>(bridge =>
        {
            bridge.left = AddCheckPoint(floor, "Left of the bridge", -BridgeEndX - .35f);
            bridge.middle = AddCheckPoint(floor, "On the bridge", 0);
            bridge.right = AddCheckPoint(floor, "Right of the bridge", BridgeEndX + .35f);
        }));
        return floor;
    }

    void Link(FloorConnection way, TreeBlock from, TreeBlock to, float side)
    {
        switch (way)
        {
            case FloorConnection.Ladder: from.ladders.Add(Ladder(from, to, side)); break;
            case FloorConnection.Winch: from.winches.Add(AddWinch(from, to, side)); break;
            default:
                var arrival = AddBox(to, side * ArrivalX, look.Edge);
                var start = AddBox(from, side * 3.3f, look.Box);
                start.destinations = [arrival];
                from.portals.Add(start);
                to.portals.Add(arrival);
                break;
        }
    }

    Ladder Ladder(TreeBlock from, TreeBlock to, float side)
    {
        float x = side * 3.55f;
        var sceneObject = scene.AddCustomObject("Ladder", new(x, 0, .25f), from.Object);
        sceneObject.AddRenderer(DreamToys.CreateLadder(look.Ladder));
        sceneObject.Touchable(new Vector3(2.4f, DreamToys.StoreyHeight, .6f), new(0, DreamToys.StoreyHeight / 2, 0));
        return sceneObject.Add<Ladder>(ladder =>
        {
            ladder.bottom = AddCheckPoint(from, "Foot of the ladder", x);
            ladder.rungs = [AddCheckPoint(from, "Rung", x, .9f), AddCheckPoint(from, "Rung", x, 1.8f)];
            ladder.top = AddCheckPoint(from, "Top of the ladder", x, StoreyHeight, isGoal: false);
            ladder.top.nextPoint = AddCheckPoint(to, "Beside the ladder", side * ArrivalX);
        });
    }

    WinchSystem_TH AddWinch(TreeBlock from, TreeBlock to, float side)
    {
        Vector3 low = new(side * 3.75f, .05f, -.1f);
        var basket = scene.AddCustomObject("Basket", low, from.Object);
        basket.AddRenderer(EatToys.Basket);
        basket.Transform.LocalScale = new(1.1f);
        basket.Touchable(new Vector3(2.6f, 2.9f, 2.2f), new(0, 1.3f, 0));
        scene.AddToy(Toy.Cloud(), new(low.X, 2 * StoreyHeight - .15f, .35f), from.Object, .75f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.bottomPos = scene.AddSpot("Basket down", low, from.Transform);
            winch.topPos = scene.AddSpot("Basket up", low.Add(y: StoreyHeight), from.Transform);
            winch.winchAttachPoint = scene.AddSpot("In the basket", new(0, .25f, 0), basket.Transform).Add<AttachPoint>();
            winch.winchAttachPoint.Transform.KeepSizes();
            winch.lineRenderer = TreehouseSubScene.AddRope(basket);
            winch.stringStart = scene.AddSpot("Cloud", new(low.X, 2 * StoreyHeight - .05f, .1f), from.Transform);
            winch.hookTop = scene.AddSpot("Handle", new(0, 2.9f, 0), basket.Transform);
            winch.jumpPoint0 = AddCheckPoint(from, "Before the basket", side * 2.35f);
            winch.jumpPoint1 = AddCheckPoint(to, "Beside the basket", side * ArrivalX);
        });
    }

    PortalBox AddBox(TreeBlock floor, float x, Colour colour)
    {
        var box = scene.AddCustomObject("Box", new(x, 0, BoxZ), floor.Object);
        box.AddRenderer(DreamToys.Box(colour));
        return box.Add<PortalBox>(portal =>
        {
            portal.window = AddDoor(box, "Door", DreamToys.Door(colour.Mix(Palette.Milk, .35f)), new(-DreamToys.Width / 2, 0, -.12f),
                new(DreamToys.Width + .4f, DreamToys.Height + .3f, .3f));
            portal.portalPoint = AddCheckPoint(floor, "Inside", x, .05f, InsideZ);
            portal.jumpPoint = AddCheckPoint(floor, "Before the door", x);
            portal.vfx = scene.AddSparks(ParticleEffect.Stars, new(0, 1.8f, -.3f), box.Transform, 1.2f);
        });
    }

    Flap AddDoor(SceneObject parent, string name, Model leaf, Vector3 hinge, Vector3 size)
    {
        var door = parent.AddPart(name, leaf, hinge);
        door.Touchable(size, new(size.X / 2 - .2f, size.Y / 2, -.1f));
        door.Add<MobbiTouchInput>();
        return door.Add<Flap>(flap =>
        {
            flap.hinged = door.Transform;
            flap.open = new(new(0, 112, 0), .35f, Ease.OutBack);
        });
    }

    void AddNest(TreeBlock floor, string species, string does, string sound)
    {
        var nest = scene.AddCustomObject("Nest", new(0, .98f, 1.15f), floor.Object);
        nest.Transform.LocalScale = new(.86f);
        nest.AddRenderer(DreamToys.NestBox);
        floor.purpleWindow = AddDoor(nest, "Purple window", DreamToys.NestDoor, new(-DreamToys.NestSize / 2, .12f, -.12f),
            new(DreamToys.NestSize + .2f, DreamToys.NestSize + .2f, .3f));
        var bounds = Species.Get(species).RestBounds;
        var animal = scene.AddToy(Toy.Animal(species), new(0, .2f, 1.6f), nest,
            MathF.Min(2.1f / bounds.Max.Y, 1.45f / MathF.Max(-bounds.Min.Z, bounds.Max.Z)), ToChild: true).Untouchable();
        floor.purpleAnimal = animal.Require<Animator>();
        floor.purpleAnimalAnim = does;
        floor.purpleAnimalSound = sound;
    }

    void Umbrella(DRTR_Tree result, float side)
    {
        var top = result.Top;
        float x = side * 3;
        var box = scene.AddCustomObject("Golden box", new(x, 0, BoxZ), top.Object);
        box.AddRenderer(DreamToys.Box(new(0xFFC83D)));
        result.umbrellaDoor = AddDoor(box, "Golden door", DreamToys.Door(new(0xFFE48A)), new(-DreamToys.Width / 2, 0, -.12f),
            new(DreamToys.Width + .4f, DreamToys.Height + .3f, .3f));
        result.umbrellaHome = scene.AddSpot("Place of the umbrella", new(x, .15f, InsideZ), top.Transform).Add<AttachPoint>();
        result.umbrellaEmergePoint = scene.AddSpot("Before the golden door", new(x, .55f, -.25f), top.Transform).Add<AttachPoint>();
        result.umbrellaDestination = scene.AddSpot("The way home", new(-side * 2, 6.5f, -1), top.Transform);
        var umbrella = scene.AddToy(Toy.Umbrella(new(0xF2557D), Palette.Milk), new(x, .15f, InsideZ), top.Object, 1.35f);
        umbrella.Touchable(new Vector3(2, 2.4f, 1.4f), new(0, 1.2f, 0));
        result.umbrella = umbrella.Add<BaseProp>(prop =>
        {
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, -.25f);
        });
        result.umbrellaHome.attachedItem = result.umbrella;
        umbrella.IsActive = false;
        // Before it, or it would hide them.
        result.umbrellaSparkles = scene.AddSparks(ParticleEffect.Sparkles, new(0, 1.4f, 1.5f), umbrella.Transform, 1.5f);
    }

    CheckPoint AddCheckPoint(TreeBlock floor, string name, float x, float y = 0, float z = 0, bool isGoal = true)
    {
        var spot = scene.AddSpot(name, new(x, y, z), floor.Transform).Add<CheckPoint>();
        if (isGoal) floor.checkpoints.Add(spot);
        return spot;
    }
}
