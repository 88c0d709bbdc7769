namespace Mobbi.FireRescue;

/// <summary>Helicopter mission site with a smoking hot-dog stand, its worried server and two hungry customers.</summary>
sealed class HotDogSite : MissionSite
{
    // X position of the hot-dog stand. It is left of the helicopter, so that the water stream is fully visible.
    const float StandX = -2;
    const float StandZ = -1.7f;
    const float JugX = StandX - 1.5f;
    const float JugSpacing = .32f;

    const float StandScale = .6f;
    const float CounterHeight = HotDogModels.CounterHeight * StandScale;

    public HotDogSite(Scene scene) : base(scene, "Hot dogs")
    {
        var controller = AddStand();
        AddParasol(controller);
        var customers = AddCustomers();
        var server = AddServer(controller);
        controller.tottles = [server, .. customers];
        AddHotDogs(controller,
            [.. customers.SelectMany(static customer => customer.Object.GetAllInChildren<PropHoldPoint>(includeInactive: true))]);
        AddJug(Palette.Poppy, new(JugX, CounterHeight, StandZ - .4f));
        AddJug(Palette.Honey, new(JugX + JugSpacing, CounterHeight, StandZ - .4f));
        AddBench(customers);
    }

    HelicopterHotDogController AddStand()
    {
        Vector3 grill = new(HotDogModels.GrillX * StandScale, CounterHeight + .2f, 0);
        var stand = AddMarker("Stand", new(StandX, 0, StandZ));
        stand.AddModel("Look", HotDogModels.Stand, scale: StandScale).Require<ModelRenderer>().Role = RenderRole.Toy;
        stand.AddTouchArea(new(3.8f, CounterHeight, 1.8f), new(0, CounterHeight / 2, 0));
        stand.AddTouchArea(new(1.3f, .6f, 1.5f), grill);
        stand.Add<MobbiTouchInput>();
        var controller = stand.Add<HelicopterHotDogController>();
        controller.hotDogStandRenderer = stand.RequireInChildren<ModelRenderer>(includeInactive: true);
        controller.smokeParticles = AddSpray(ParticleEffect.Smoke, grill, stand.Transform, scale: 2);
        controller.smokeParticles.StartColourChoices = [new Colour(0x9A949C), new Colour(0x78727C)];
        controller.standTimeoutSmoke = AddAttentionSmoke(new(StandX, 2.2f, StandZ), new(0x77727C));
        stand.Add<HotDogStand>().standRenderer = controller.hotDogStandRenderer;
        Obstacles.Add(controller.hotDogStandRenderer);
        Mission.missionTargets = [controller];
        Mission.waterTargets = [stand.AddChild("Grill", grill).Transform];
        return controller;
    }

    HotDogCustomer[] AddCustomers()
    {
        var floor = AddFloorBounds(new(2.4f, 0, -2.4f), width: 3, depth: 2);
        return
        [
            AddFigure<HotDogCustomer>(Characters.Leo, new(1.2f, 0, -2.2f), yaw: 215, floor, ImpatienceClips.Tapping, Face.Grumpy),
            AddFigure<HotDogCustomer>(Characters.Amara, new(2.4f, 0, -2.8f), yaw: 205, floor, HelicopterAnimators.Hungry, Face.Hungry),
        ];
    }

    void AddBench(HotDogCustomer[] customers)
    {
        var bench = AddScenery(Toy.Bench(), new(3.7f, 0, 0), sound: "sfx_wood_knock", yaw: 10, scale: 1.3f);
        var seats = bench.AddAttachPoints();
        foreach (var customer in customers) customer.AddAttachPoints(seats);
    }

    void AddParasol(HelicopterHotDogController controller)
    {
        var parasol = Add(Toy.Parasol(Palette.Poppy, Palette.Honey), new(StandX - .7f, .9f, StandZ + .85f), scale: 1.4f);
        foreach (var collider in parasol.GetAll<Collider>()) collider.IsEnabled = false;
        parasol.AddTouchArea(radius: 1.7f, new(0, 3.1f, 0));
        parasol.Add<MobbiTouchInput>();
        controller.parasol = parasol.Add<HotDogParasol>();
        controller.parasol.missionTarget = controller;
        controller.parasol.parasol = parasol.Transform;
    }

    HotDogServer AddServer(HelicopterHotDogController controller)
    {
        var attachPoint = AddMarker("Server attach point", new(StandX + .2f, .45f, StandZ + 1.05f), yaw: 180).Add<AttachPoint>();
        // The floor area is large enough for the server to reach the stand, wherever the player has dragged him.
        var floor = AddFloorBounds(new(0, 0, -1.6f), width: 14, depth: 4);
        var server =
            AddFigure<HotDogServer>(Characters.Cook, new(-4.7f, 0, -2.5f), yaw: 150, floor, ReactionClips.Fretting, Face.ScaredNervous);
        server.runningTarget = AddMarker("Server run target", new(StandX - 2.3f, 0, StandZ + 1.1f)).Transform;
        server.sellerPoint = attachPoint;
        controller.hotdogStandAttachPoint = attachPoint;
        server.sellerHoldingPoint = server.RequireInChildren<PropHoldPoint>(includeInactive: true);
        server.hotDogController = controller;
        server.jumpingArc = arc;
        controller.server = server;
        return server;
    }

    void AddHotDogs(HelicopterHotDogController controller, PropHoldPoint[] hands)
    {
        var spot = AddMarker("Hot-dog spot", new(StandX - .45f, CounterHeight, StandZ - .35f));
        spot.Add<AttachPoint>();
        controller.respawnAttachPoint = spot.Add<HotDogStandRespawnAttachPoint>();
        controller.respawnAttachPoint.helicopterHotDogController = controller;
        controller.respawnAttachPoint.sceneAttachPoints = [.. hands, controller.server.sellerHoldingPoint];
        controller.hotdogPrefab = AddTemplate(hands);
        controller.respawnAttachPoint.propPrefabs = [AddTemplate([])];
    }

    HotDogProp AddTemplate(PropHoldPoint[] hands)
    {
        var sceneObject = Add(Toy.HotDog(), default, scale: 1.1f);
        sceneObject.IsActive = false;
        foreach (var collider in sceneObject.GetAll<Collider>()) collider.IsEnabled = false;
        sceneObject.AddTouchArea(new(3, 2.2f, 1.8f), new(0, .9f, 0));
        sceneObject.Add<Animator>(static animator => animator.Controller = HelicopterAnimators.HotDog);
        sceneObject.Add<Food>();
        var hotDog = sceneObject.Add<HotDogProp>();
        hotDog.holdPosition = HoldPosition.LeftHand | HoldPosition.RightHand;
        hotDog.draggingPlane = new(0, 0, -2.7f + SiteZ);
        hotDog.skin = sceneObject.Require<ModelRenderer>();
        var smoke = AddSpray(ParticleEffect.Smoke, new(0, .6f, 0), sceneObject.Transform, scale: .8f);
        smoke.StartColourChoices = [new Colour(0x57525E)];
        hotDog.particles = smoke.Object;
        hotDog.AddAttachPoints(hands);
        return hotDog;
    }

    void AddJug(Colour colour, Vector3 position)
    {
        var jug = Add(new Toy { Name = "Sauce", Model = HotDogModels.CreateJug(colour) }, position).Add<HotDogSauceJug>();
        jug.draggingPlane = new(0, 0, position.Z + SiteZ);
        // Adds the attach point to which the sauce bottle returns. It moves with the mission site.
        AddMarker("Sauce attach point", position).Add<AttachPoint>().attachedItem = jug;
    }
}
