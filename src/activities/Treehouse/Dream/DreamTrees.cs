namespace Mobbi.Treehouse;

/// <summary>
/// Plants the trees of the dreams. Each floor leads on at one side, the next one at the other; whatever leads up ends beside the floor
/// above, which is shorter there.
/// </summary>
sealed class DreamTrees(DreamScene scene, DreamPalette look)
{
    /// <summary>How one gets to the next floor.</summary>
    public enum Way { Ladder, Winch, Portal }

    const float Storey = DreamToys.Storey / 2, Far = 4.7f, Short = 2.5f, Arrival = 1.65f, Gap = .8f, Inside = 1.15f, Front = .62f;

    static readonly (int Floor, string Species, string Does, string Sound)[] animals =
        [(1, "parrot", "Jump", SFX.th_birdsong_correct), (3, "squirrel", "Happy", SFX.th_squirrel_correct),
            (4, "duck", "Spin", SFX.th_duck_quack)];

    SceneObject tree = null!;

    /// <param name="bridge">The floor with a bridge in its middle.</param>
    public DRTR_Tree Plant(string name, int bridge, params Way[] ways)
    {
        tree = scene.Place(name);
        var result = tree.Add<DRTR_Tree>();
        scene.Own("Trunk", parent: tree).AddRenderer(DreamToys.Trunk(ways.Length + 1, look));
        for (int floor = 0; floor <= ways.Length; floor++) result.treeBlocks.Add(Floor(floor, floor == bridge));
        for (int floor = 0; floor < ways.Length; floor++)
            Link(ways[floor], result.treeBlocks[floor], result.treeBlocks[floor + 1], SideOf(floor));
        foreach (var (floor, species, does, sound) in animals) Nest(result.treeBlocks[floor], species, does, sound);
        result.startPoint = Spot(result.treeBlocks[0], "Begin", -2.2f);
        Umbrella(result, SideOf(ways.Length));
        return result;
    }

    static float SideOf(int floor) => floor % 2 == 0 ? 1 : -1;

    TreeBlock Floor(int number, bool hasBridge)
    {
        float side = SideOf(number), left = side > 0 && number > 0 ? -Short : -Far, right = side < 0 ? Short : Far;
        var floor = scene.Place($"Floor {number}", new(0, number * Storey, 0), tree).Add<TreeBlock>(block =>
        {
            block.leftBoundry = scene.Spot("Left end", new(left + .35f, 0, 0), block.Transform);
            block.rightBoundry = scene.Spot("Right end", new(right - .35f, 0, 0), block.Transform);
        });
        foreach (var (from, to) in hasBridge ? [(left, -Gap), (Gap, right)] : new[] { (left, right) })
            scene.Own("Boards", parent: floor.Object).AddRenderer(DreamToys.Planks(2 * from, 2 * to, look));
        if (!hasBridge) return floor;
        scene.Put(Toy.RopeBridge(4), new(0, -.1f, 0), floor.Object, .82f);
        floor.bridges.Add(scene.Place("Bridge", default, floor.Object).Add<DRTRBridge>(bridge =>
        {
            bridge.left = Spot(floor, "Left of the bridge", -Gap - .35f);
            bridge.middle = Spot(floor, "On the bridge", 0);
            bridge.right = Spot(floor, "Right of the bridge", Gap + .35f);
        }));
        return floor;
    }

    void Link(Way way, TreeBlock from, TreeBlock to, float side)
    {
        switch (way)
        {
            case Way.Ladder: from.ladders.Add(Ladder(from, to, side)); break;
            case Way.Winch: from.winches.Add(Winch(from, to, side)); break;
            default:
                var arrival = Box(to, side * Arrival, look.Edge);
                var start = Box(from, side * 3.3f, look.Box);
                start.destinations = [arrival];
                from.portals.Add(start);
                to.portals.Add(arrival);
                break;
        }
    }

    Ladder Ladder(TreeBlock from, TreeBlock to, float side)
    {
        float x = side * 3.55f;
        var sceneObject = scene.Own("Ladder", new(x, 0, .25f), from.Object);
        sceneObject.AddRenderer(DreamToys.LadderTo(look.Ladder));
        sceneObject.Touchable(new Vector3(2.4f, DreamToys.Storey, .6f), new(0, DreamToys.Storey / 2, 0));
        return sceneObject.Add<Ladder>(ladder =>
        {
            ladder.bottom = Spot(from, "Foot of the ladder", x);
            ladder.rungs = [Spot(from, "Rung", x, .9f), Spot(from, "Rung", x, 1.8f)];
            ladder.top = Spot(from, "Top of the ladder", x, Storey, isGoal: false);
            ladder.top.nextPoint = Spot(to, "Beside the ladder", side * Arrival);
        });
    }

    WinchSystem_TH Winch(TreeBlock from, TreeBlock to, float side)
    {
        Vector3 low = new(side * 3.75f, .05f, -.1f);
        var basket = scene.Own("Basket", low, from.Object);
        basket.AddRenderer(EatToys.Basket);
        basket.Transform.LocalScale = new(1.1f);
        basket.Touchable(new Vector3(2.6f, 2.9f, 2.2f), new(0, 1.3f, 0));
        scene.Put(Toy.Cloud(), new(low.X, 2 * Storey - .15f, .35f), from.Object, .75f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.bottomPos = scene.Spot("Basket down", low, from.Transform);
            winch.topPos = scene.Spot("Basket up", low.Add(y: Storey), from.Transform);
            winch.winchAttachPoint = scene.Spot("In the basket", new(0, .25f, 0), basket.Transform).Add<AttachPoint>();
            winch.winchAttachPoint.Transform.KeepSizes();
            winch.lineRenderer = TreePlace.Rope(basket);
            winch.stringStart = scene.Spot("Cloud", new(low.X, 2 * Storey - .05f, .1f), from.Transform);
            winch.hookTop = scene.Spot("Handle", new(0, 2.9f, 0), basket.Transform);
            winch.jumpPoint0 = Spot(from, "Before the basket", side * 2.35f);
            winch.jumpPoint1 = Spot(to, "Beside the basket", side * Arrival);
        });
    }

    PortalBox Box(TreeBlock floor, float x, Colour colour)
    {
        var box = scene.Own("Box", new(x, 0, Front), floor.Object);
        box.AddRenderer(DreamToys.Box(colour));
        return box.Add<PortalBox>(portal =>
        {
            portal.window = Door(box, "Door", DreamToys.Door(colour.Mix(Palette.Milk, .35f)), new(-DreamToys.Wide / 2, 0, -.12f),
                new(DreamToys.Wide + .4f, DreamToys.High + .3f, .3f));
            portal.portalPoint = Spot(floor, "Inside", x, .05f, Inside);
            portal.jumpPoint = Spot(floor, "Before the door", x);
            portal.vfx = scene.Sparks(ParticleEffect.Stars, new(0, 1.8f, -.3f), box.Transform, 1.2f);
        });
    }

    Flap Door(SceneObject parent, string name, Model leaf, Vector3 hinge, Vector3 size)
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

    void Nest(TreeBlock floor, string species, string does, string sound)
    {
        var nest = scene.Own("Nest", new(0, .98f, 1.15f), floor.Object);
        nest.Transform.LocalScale = new(.86f);
        nest.AddRenderer(DreamToys.NestBox);
        floor.purpleWindow = Door(nest, "Purple window", DreamToys.NestDoor, new(-DreamToys.Nest / 2, .12f, -.12f),
            new(DreamToys.Nest + .2f, DreamToys.Nest + .2f, .3f));
        var bounds = Species.Get(species).RestBounds;
        var animal = scene.Put(Toy.Animal(species), new(0, .2f, 1.6f), nest,
            MathF.Min(2.1f / bounds.Max.Y, 1.45f / MathF.Max(-bounds.Min.Z, bounds.Max.Z)), ToChild: true).Untouchable();
        floor.purpleAnimal = animal.Require<Animator>();
        floor.purpleAnimalAnim = does;
        floor.purpleAnimalSound = sound;
    }

    void Umbrella(DRTR_Tree result, float side)
    {
        var top = result.Top;
        float x = side * 3;
        var box = scene.Own("Golden box", new(x, 0, Front), top.Object);
        box.AddRenderer(DreamToys.Box(new(0xFFC83D)));
        result.umbrellaDoor = Door(box, "Golden door", DreamToys.Door(new(0xFFE48A)), new(-DreamToys.Wide / 2, 0, -.12f),
            new(DreamToys.Wide + .4f, DreamToys.High + .3f, .3f));
        result.umbrellaHome = scene.Spot("Place of the umbrella", new(x, .15f, Inside), top.Transform).Add<AttachPoint>();
        result.umbrellaEmergePoint = scene.Spot("Before the golden door", new(x, .55f, -.25f), top.Transform).Add<AttachPoint>();
        result.umbrellaDestination = scene.Spot("The way home", new(-side * 2, 6.5f, -1), top.Transform);
        var umbrella = scene.Put(Toy.Umbrella(new(0xF2557D), Palette.Milk), new(x, .15f, Inside), top.Object, 1.35f);
        umbrella.Touchable(new Vector3(2, 2.4f, 1.4f), new(0, 1.2f, 0));
        result.umbrella = umbrella.Add<BaseProp>(prop =>
        {
            prop.holdPosition = HoldPosition.RightHand;
            prop.draggingPlane = new(0, 0, -.25f);
        });
        result.umbrellaHome.attachedItem = result.umbrella;
        umbrella.IsActive = false;
        // Before it, or it would hide them.
        result.umbrellaSparkles = scene.Sparks(ParticleEffect.Sparkles, new(0, 1.4f, 1.5f), umbrella.Transform, 1.5f);
    }

    CheckPoint Spot(TreeBlock floor, string name, float x, float y = 0, float z = 0, bool isGoal = true)
    {
        var spot = scene.Spot(name, new(x, y, z), floor.Transform).Add<CheckPoint>();
        if (isGoal) floor.checkpoints.Add(spot);
        return spot;
    }
}
