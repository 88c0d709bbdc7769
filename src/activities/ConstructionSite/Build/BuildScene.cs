namespace Mobbi.ConstructionSite;

/// <summary>Sub-scene in which the player builds houses for a family, on an empty plot at the edge of town.</summary>
sealed class BuildScene : ConstructionSubScene
{
    static readonly Vector3 plotPosition = new(-.6f, .2f, 1.2f);

    /// <summary>Z coordinate of loose bricks, which are so close to the camera that they appear below the house.</summary>
    const float LooseDepth = -2.6f;

    const float CraneSize = 1.4f;

    /// <summary>Shapes of the house bricks. The highlighter with the same index has the same shape.</summary>
    readonly List<BrickShape> shapes = [];

    protected override void Build()
    {
        SetSoundsAndCamera("ambience_city", camera: new(0, 9.4f, -14.2f), pivot: new(0, 2.2f, .6f));
        LightingZone.Lighting = LightingPresets.Morning with
        {
            SkyTop = new(0x6FBDF0), SkyMiddle = new(0xB8E2F8), SkyBottom = new(0xFFF0D4), FogColour = new(0xD8EAF4), FogRange = new(16, 90),
        };
        LightingZone.ShadowBounds = new(new(-22, -1, -9), new(22, 20, 16));
        AddYard();

        var site = AddController<BuildItController>(new(0, 0, LooseDepth));
        site.brickBuildingBase = AddPlot();
        site.spawnPosition = AddMarker("House", plotPosition, yaw: 0);
        site.buildBlueprints = [.. Houses.All.Select(AddHouse)];
        site.highlightOptions = [.. shapes.Select(AddHighlighter)];
        site.dust = Add(SiteModels.CreateDust(Palette.Milk), scale: 2).Require<ParticleSystem>();
        site.buildItCrane = AddCrane(new(3.9f, 0, 3.4f));
        site.buildItCraneDriver = site.buildItCrane.buildItCraneDriver;
        site.buildItTruck = AddTruck(new(-3.9f, 0, 6.2f));
        site.truckBlockSpawnPoint = AddMarker("Tipper", new(-2.1f, 1.6f, 6.2f));
        site.familyMembers =
        [
            AddFamilyMember(Characters.Layla, size: 1.8f),
            AddFamilyMember(Characters.Leo, size: 1.5f),
            AddFamilyMember(Characters.Grandfather, size: 1.8f),
        ];
        site.walkOnPoints =
        [
            AddMarker("Stand", new(-4.4f, 0, 1.7f)),
            AddMarker("Stand", new(-4.9f, 0, -.1f)),
            AddMarker("Stand", new(-5.9f, 0, 1.3f)),
        ];
        site.buildItUIController = AddOverlays(site);
        Arrived += site.OnTransitionComplete;
        Leaving += site.buildItUIController.OnTransitionAway;
    }

    void AddYard()
    {
        Add(new StreetBackdrop
        {
            SquarePaving = Pattern.Strewn(new(0xD8BC9C), new(0xC8A884)),
            KerbZ = 26,
            HousesZ = 34,
            Width = 120,
            RoofColour = new(0xD88878),
        });
        Add("Street").AddModel("Look", BuildStreet.CreateModel(plotPosition));
        Add("Hoarding", new(0, 0, 11)).AddPart("Look", BuildModels.Hoarding);
        AddScaffold(-8.6f, Palette.Carrot);
        AddScaffold(10.4f, Palette.Lagoon);
        Add(Toy.RoadBarrier(Palette.Poppy), new(-9, 0, 8.4f), scale: 1.3f).AddTapResponse(sound: "cone");
        Add(Toy.RoadBarrier(Palette.Poppy), new(9.4f, 0, 8.4f), scale: 1.3f).AddTapResponse(sound: "cone");
        Add(YardToys.CreatePipes(Palette.Sky), new(-1.2f, 0, 9.2f), yaw: 20, scale: 1.3f)
            .AddTapResponse(sound: "bucket", movement: "Shake");
        Add(Toy.Wheelbarrow(Palette.Lagoon, Palette.Honey), new(1.6f, 0, 9), yaw: 250, scale: 1.3f).AddTapResponse(sound: "wheelbarrow");
        AddCrate(new(-4.9f, 0, 8.8f));
    }

    void AddScaffold(float x, Colour walls) => Add("Scaffold", new(x, 0, 13.5f)).AddPart("Look", BuildModels.CreateScaffold(walls))
        .WithBoxCollider(new(5.6f, 5.4f, 2.6f), new(0, 2.7f, 0), isTrigger: true).AddTapResponse(sound: "wood_knock", movement: "Shake");

    /// <summary>Adds a crate with a picture of a hard hat.</summary>
    void AddCrate(Vector3 position)
    {
        var crate = Add("Crate", position, new(0, 15, 0)).AddPart("Look", BuildModels.Crate).WithBoxCollider(new(1.1f), new(0, .55f, 0));
        crate.Add<RunTimeTexture>().blockTexture = new Portrait(Toy.HardHat(Palette.Honey)) { Width = 128, Margin = .15f }.CreateTexture();
        crate.AddTapResponse(sound: "wood_knock");
    }

    KiroBrick AddPlot()
    {
        var slabShape = BrickShape.Brick(width: 6, layers: 1);
        var slab = Add(new BuildingBrick<FreeBuildBasePlate>(slabShape, Palette.Leaf), plotPosition.Add(y: -Grid.PlateHeight))
            .Require<KiroBrick>();
        slab.Interactable = false;
        var building = Add<BrickBuilding>(plotPosition);
        building.AnchoredKiroBricks.Add(slab);
        // The building uses the depth of its first figure for loose bricks. There are no figures in this sub-scene, so this figure is only
        // a marker.
        building.humanBricks = [Add<HumanBrick>(new(0, 0, LooseDepth), name: "Row of loose bricks")];
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        return slab;
    }

    BuildBlueprint AddHouse(BrickModel house)
    {
        var blueprint = MakeTemplate(Add(house.Name)).Add<BuildItBuildBlueprint>();
        blueprint.buildComponenets = [.. house.Parts.Select(part => AddBrick(part, blueprint))];
        var finishedHouse = SiteModels.CreateProp(house.Name, mesh =>
        {
            foreach (var part in house.Parts)
            {
                using var brick = mesh.PushTransform(Grid.GetPosition(part.X, part.Layer, 0));
                mesh.AddModel(part.Shape.Model, part.Colour);
            }
        });
        blueprint.referenceImage = new Portrait(finishedHouse) { Width = 640, Yaw = 12, Pitch = 8 }.CreateTexture();
        return blueprint;
    }

    BuildItKiroBrick AddBrick(BrickModel.Part part, BuildBlueprint blueprint)
    {
        var prefab = new BuildingBrick<BuildItKiroBrick>(part.Shape, part.Colour);
        var sceneObject = Add(prefab, Grid.GetPosition(part.X, part.Layer, 0), parent: blueprint.Transform);
        var brick = sceneObject.Require<BuildItKiroBrick>();
        brick.meshRenderer = sceneObject.Require<Renderer>();
        brick.hookPoint = sceneObject.AddChild("Hook point", new(0, part.Shape.Height, 0)).Transform;
        if (!shapes.Contains(part.Shape)) shapes.Add(part.Shape);
        brick.highlightChoice = shapes.IndexOf(part.Shape);
        return brick;
    }

    /// <summary>Adds a translucent brick that highlights a target position.</summary>
    SceneObject AddHighlighter(BrickShape shape)
    {
        var highlighter = MakeTemplate(Add("Highlighter"));
        var renderer = highlighter.AddPart("Look", shape.Model).Require<ModelRenderer>();
        renderer.Role = RenderRole.Transparent;
        renderer.Opacity = .55f;
        return highlighter;
    }

    BuildItCrane AddCrane(Vector3 position)
    {
        var crane = Add<BuildItCrane>(position, name: "Crane");
        crane.Object.AddPart("Tracks", MachineModels.Tracks, angles: new(0, 260, 0)).Transform.LocalScale = new(CraneSize);
        var cabin = AddCraneCabin(crane);
        AddCraneBoom(crane, cabin);
        AddCraneHook(crane);
        crane.screeenMaxLeft = AddMarker("Left limit", new(-3.5f, 0, 0));
        crane.screeenMaxRight = AddMarker("Right limit", new(1.9f, 0, 0));
        var rope = Add<CraneRope>();
        rope.stringStart = crane.stringEnd;
        rope.hookTop = crane.hook;
        return crane;
    }

    SceneObject AddCraneCabin(BuildItCrane crane)
    {
        var cabin = crane.Object.AddChild("Cabin", new(0, MachineModels.TurntableHeight * CraneSize, 0), new(0, 262, 0));
        crane.armBasePivot = cabin.WithBoxCollider(new(2.6f, 3.4f, 2.8f), new(-.5f, 1, 0), isTrigger: true).Transform;
        cabin.Add<RotationSound>().cabinPivotAudioSource = cabin.AddSoundLoop(SiteSounds.Book["winch_loop"]);
        // The boom is centred on the rotation axis, so that the hook hangs exactly in the direction that the cabin faces.
        var house = cabin.AddPart("House", BuildModels.House, new(-.76f, 0, -.34f));
        house.Transform.LocalScale = new(CraneSize);
        crane.buildItCraneDriver =
            AddRoundPerson<BuildItCraneDriver>(Characters.Worker, MachineModels.Seat, yaw: 0, parent: house.Transform);
        crane.buildItCraneDriver.Object.DisableColliders();
        return cabin;
    }

    static void AddCraneBoom(BuildItCrane crane, SceneObject cabin)
    {
        const float Length = BuildModels.BoomLength;
        var boom = cabin.AddPart("Boom", BuildModels.Boom, new(0, .75f, 0))
            .WithBoxCollider(new(1, 1, Length), new(0, 0, Length / 2), isTrigger: true);
        crane.armPivot = boom.Transform;
        crane.stringEnd = boom.AddChild("Pulley", new(0, 0, Length)).Transform;
    }

    static void AddCraneHook(BuildItCrane crane)
    {
        var hook = crane.Object.AddPart("Hook", BuildModels.Hook).WithBoxCollider(new(1.2f, 1.2f, .6f), new(0, -.45f, 0), isTrigger: true);
        crane.hook = hook.Transform;
        crane.hookBase = hook.AddChild("Hook base", new(0, -BuildItCrane.HookOffset, 0)).Transform;
    }

    BuildItTruck AddTruck(Vector3 stop)
    {
        var truck = MakeTemplate(Add("Delivery truck", angles: new(0, 270, 0))).Add<BuildItTruck>();
        var toy = Add(Toy.Dumper(Palette.Poppy, Palette.Ocean), scale: 1.25f, parent: truck.Transform).DisableColliders();
        var touchArea = truck.Object.WithBoxCollider(new(1.6f, 2.3f, 4.4f), new(0, 1.15f, 0), isTrigger: true);
        touchArea.Add<PointerRelay>().Down = _ => Sound.Restart(truck.truckHorn);
        truck.truckDriveOnPoint = AddMarker("Truck stop", stop, yaw: 0);
        truck.animator = toy.Require<Animator>();
        truck.animatorDriver = AddDriver(toy, SiteModels.Crew[2]);
        truck.flashingLights = FlashingLights.AddTo(toy, new(0, 4.09f, 1.8f));
        return truck;
    }

    BasicHuman AddFamilyMember(Appearance appearance, float size)
    {
        var member = AddRoundPerson<BasicHuman>(appearance, new(-30, 0, 0), yaw: 90);
        member.Transform.LocalScale = new(size);
        member.Object.MakeCollidersTriggers();
        return member;
    }

    BuildItUIController AddOverlays(BuildItController site)
    {
        var canvas = AddCanvas("Overlays", new(2400, 1500)).Rect;
        canvas.RequireInParents<UiRoot>().SortingOrder = 2;
        var ui = Add<BuildItUIController>();
        ui.buildItController = site;
        ui.transitionData = ViewSettings;
        ui.confetti = [AddConfetti(-3.5f), AddConfetti(2.5f)];
        AddSign(ui);
        AddHousePicture(ui, canvas);
        AddStar(ui, canvas);
        return ui;

        ParticleSystem AddConfetti(float x) =>
            Add(ParticleEffect.Confetti, new(x, 0, 0), scale: 1.5f).Require<ParticleSystem>();
    }

    void AddSign(BuildItUIController ui)
    {
        var sign = Add("Sign", new(6.1f, 0, -.3f), new(0, 12, 0)).AddPart("Board", BuildModels.Sign)
            .WithBoxCollider(new(1.9f, 1.7f, .2f), new(0, 1.55f, 0), isTrigger: true);
        sign.AddTapResponse(sound: "paper_rustle", movement: "Shake");
        ui.backgroundReferenceImage = sign.AddChild("Sheet", new(0, 1.55f, -.03f)).Add<SpriteRenderer>();
        ui.backgroundReferenceImage.Texture = BuildModels.BlueprintSheet;
        ui.backgroundReferenceImage.Size = new(1.7f, 1.55f);
        ui.houseInspirationImage = ui.backgroundReferenceImage.Object.AddChild("House", new(0, 0, -.02f)).Add<SpriteRenderer>();
        ui.houseInspirationImage.Size = new(1.35f);
        ui.houseInspirationImage.SortingOrder = 1;
        ui.houseInspirationImage.Texture = ui.buildItController.buildBlueprints[0].referenceImage;
    }

    void AddHousePicture(BuildItUIController ui, UiRect canvas)
    {
        var blocker = canvas.AddChild("Blocker").FillParent().Add<UiImage>();
        blocker.Colour = ((RgbaColour)Palette.Night).WithAlpha(.3f);
        blocker.Object.Add<PointerRelay>().Down = _ => ui.ShakeAsPrompt();
        ui.backgroundBlocker = blocker.Object;
        var sheet = canvas.AddImage("House picture", BuildModels.BlueprintSheet, new(1500, 1370));
        sheet.Add<PointerRelay>().Down = _ => ui.MinimizeReferenceImage();
        ui.referenceImage = sheet.Transform;
        ui.houseImage = sheet.Rect.AddImage("House", BuildModels.BlueprintSheet, new(1170));
    }

    void AddStar(BuildItUIController ui, UiRect canvas)
    {
        var starPlace = canvas.AddChild("Star's place", position: new(-620, 400));
        ui.collectedStarBackground = starPlace.Transform;
        var picture = new Portrait(Toy.Star()) { Width = 512, Yaw = 0, Pitch = 0 }.CreateTexture();
        ui.collectedStar = starPlace.AddImage("Star", picture, new(520)).Transform;
        ui.collectedStar.Object.Add<PointerRelay>().Down = _ => ui.OnTap();
    }
}
