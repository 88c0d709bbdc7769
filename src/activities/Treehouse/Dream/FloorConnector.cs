namespace Mobbi.Treehouse;

/// <summary>Connects the floors of a dream tree by ladder, winch or portal.</summary>
sealed class FloorConnector(DreamScene scene, DreamPalette palette)
{
    /// <summary>Z coordinate of the portals' boxes, behind their doors.</summary>
    public const float BoxZ = .62f;

    /// <summary>Z coordinate of the spots inside the portals' boxes.</summary>
    public const float InsideZ = 1.15f;

    const float StoreyHeight = DreamTreeBuilder.StoreyHeight;

    // Horizontal distances of the ladders, baskets and portals from the trunk of the tree, in units.
    const float LadderX = 3.55f;
    const float BasketX = 3.75f;
    const float BasketEntryX = 2.35f;
    const float PortalX = 3.3f;

    /// <summary>Distance from the trunk to the spot where the dreaming kid arrives on a floor, in units.</summary>
    const float ArrivalX = 1.65f;

    /// <summary>Height of the cloud that a basket hangs from, above the lower floor, in units.</summary>
    const float CloudHeight = 2 * StoreyHeight;

    /// <summary>Connects two floors of a dream tree by ladder, winch or portal.</summary>
    /// <param name="side">Side of the tree where the way up starts: 1 for right, -1 for left.</param>
    public void Connect(FloorConnection connection, TreeBlock lower, TreeBlock upper, float side)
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
        float x = side * LadderX;
        var sceneObject = scene.AddToySizedObject("Ladder", new(x, 0, .25f), lower.Object);
        sceneObject.AddRenderer(DreamModels.CreateLadder(palette.Ladder));
        sceneObject.AddTouchArea(new Vector3(2.4f, DreamModels.StoreyHeight, .6f), new(0, DreamModels.StoreyHeight / 2, 0));
        return sceneObject.Add<Ladder>(ladder =>
        {
            ladder.bottom = scene.AddCheckPoint(lower, "Foot of the ladder", x);
            ladder.rungs = [scene.AddCheckPoint(lower, "Rung", x, .9f), scene.AddCheckPoint(lower, "Rung", x, 1.8f)];
            ladder.top = scene.AddCheckPoint(lower, "Top of the ladder", x, StoreyHeight, isGoal: false);
            ladder.top.nextPoint = scene.AddCheckPoint(upper, "Ladder exit", side * ArrivalX);
        });
    }

    WinchSystem_TH AddWinch(TreeBlock lower, TreeBlock upper, float side)
    {
        Vector3 bottom = new(side * BasketX, .05f, -.1f);
        var basket = scene.AddToySizedObject("Basket", bottom, lower.Object);
        basket.AddRenderer(CampsiteModels.Basket);
        basket.Transform.LocalScale = new(1.1f);
        basket.AddTouchArea(new Vector3(2.6f, 2.9f, 2.2f), new(0, 1.3f, 0));
        scene.AddToy(Toy.Cloud(), new(bottom.X, CloudHeight - .15f, .35f), lower.Object, scale: .75f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.bottomPos = scene.AddMarkerTo("Basket down", bottom, lower.Transform);
            winch.topPos = scene.AddMarkerTo("Basket up", bottom.Add(y: StoreyHeight), lower.Transform);
            winch.winchAttachPoint = scene.AddMarkerTo("Basket attach point", new(0, .25f, 0), basket.Transform).Add<AttachPoint>();
            winch.winchAttachPoint.Transform.RestoreUnitScale();
            winch.lineRenderer = TreehouseSubScene.AddRope(basket);
            winch.stringStart = scene.AddMarkerTo("Cloud", new(bottom.X, CloudHeight - .05f, .1f), lower.Transform);
            winch.hookTop = scene.AddMarkerTo("Handle", new(0, 2.9f, 0), basket.Transform);
            winch.jumpPoint0 = scene.AddCheckPoint(lower, "Basket entry point", side * BasketEntryX);
            winch.jumpPoint1 = scene.AddCheckPoint(upper, "Basket exit", side * ArrivalX);
        });
    }

    void AddPortal(TreeBlock lower, TreeBlock upper, float side)
    {
        var arrival = AddPortalBox(upper, side * ArrivalX, palette.Edge);
        var start = AddPortalBox(lower, side * PortalX, palette.Box);
        start.destinations = [arrival];
        lower.portals.Add(start);
        upper.portals.Add(arrival);
    }

    PortalBox AddPortalBox(TreeBlock floor, float x, Colour colour)
    {
        float side = MathF.Sign(x);
        var box = scene.AddToySizedObject("Box", new(x, 0, BoxZ), floor.Object);
        box.AddRenderer(DreamModels.CreatePortal(colour));
        return box.Add<PortalBox>(portal =>
        {
            portal.window = DreamDoors.AddPortalDoor(box, "Door", colour.Mix(Palette.Milk, .35f), side);
            portal.portalPoint = scene.AddCheckPoint(floor, "Inside", x, .05f, InsideZ);
            // Directly in front of the box, the door would swing through the child.
            portal.jumpPoint = scene.AddCheckPoint(floor, "Door jump point", x - side * .45f, z: -.4f);
            portal.vfx = scene.AddParticleBurst(ParticleEffect.Stars, new(0, 1.8f, -.3f), box.Transform, seconds: 1.2f);
        });
    }
}
