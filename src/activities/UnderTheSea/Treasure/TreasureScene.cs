namespace Mobbi.UnderTheSea;

/// <summary>Sub-scene of the treasure hunt, with a submarine at a pier and an underwater cave full of coins.</summary>
sealed class TreasureScene : SeaSubScene
{
    const float DeckHeight = .9f;
    const float WaterFrontZ = -3.2f;
    const float SeaFloor = -22.3f;

    /// <summary>Height of the cave's floor, relative to the centre of a cave cell, in units.</summary>
    const float CaveFloor = CaveRock.WallThickness - CaveRock.HalfCell;

    /// <summary>Position of the docked submarine.</summary>
    static readonly Vector3 dockPosition = new(2.5f, .45f, 0);

    static readonly AnimatorController personController = AnimalControllers.Person.WithAliases("Unhappy = Sad");
    static readonly AnimatorController dogController = AnimalControllers.Animal.WithAliases("Unhappy = Sad");

    readonly Model leaves = Kelp.GetLeaves(new(0x48C890), berries: new(0xFFF0A0));

    SubmarineController submarine = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        SetCamera(camera: new(.1f, 4, -18.4f), pivot: new(.1f, 1.2f, 0), ambience: "cave");
        ViewSettings.overrideFOV = 26;
        ViewSettings.fourToThreeScreenCamOffset = 5.6f;
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SunDirection = Vector3.Normalize(new(.6f, .5f, -.7f)), SideLight = new(.46f, .38f, .5f), FogRange = new(20, 190),
        };

        var hunt = AddController<SubmarineActivityController>();
        hunt.aSource = hunt.Add<SoundSource>();
        var vignette = AddOverlay(hunt);
        submarine = AddSubmarine(hunt.coinPanel);
        AddCamera(vignette);
        AddSea();
        AddPier(hunt);
        AddPassengers(hunt);
        hunt.caveGenerator = AddCave();
        Arrived += hunt.OnTransitionComplete;
        Leaving += submarine.Stop;
        Leaving += hunt.caveGenerator.Clear;
        Leaving += hunt.coinCollectUISequence.Cancel;
    }

    /// <summary>Adds the coin panel and the vignette to the overlay, and returns the vignette.</summary>
    UiImage AddOverlay(SubmarineActivityController hunt)
    {
        var canvas = Add<UiRoot>(name: "Coins");
        canvas.ReferenceSize = new(1280, 720);
        canvas.SortingOrder = -1;
        var vignette = AddVignette(canvas.Rect);
        hunt.coinPanel = AddCoinPanel(canvas.Rect);
        var bigCoin = canvas.Rect.AddChild("Big coin", new(170), new(0, 165));
        hunt.coinCollectUISequence = canvas.Add<CoinCollectUISequence>();
        SetUpCoinSequence(hunt.coinCollectUISequence, bigCoin, hunt.coinPanel);
        foreach (var graphic in canvas.GetAllInChildren<UiGraphic>(includeInactive: true)) graphic.ReceivesTouches = false;
        bigCoin.Object.IsActive = false;
        return vignette;
    }

    static UiImage AddVignette(UiRect canvas)
    {
        var vignette = canvas.AddChild("Vignette").FillParent().Add<UiImage>();
        vignette.Texture = SeaSceneExtensions.CreateTexture(width: 128, height: 128, """
            <radialGradient id='v' r='.72'><stop offset='.5' stop-color='#04182c' stop-opacity='0'/>
            <stop offset='1' stop-color='#04182c' stop-opacity='.6'/></radialGradient><rect width='128' height='128' fill='url(#v)'/>
            """);
        return vignette;
    }

    static CoinPanel AddCoinPanel(UiRect canvas)
    {
        var image = canvas.AddPanel("Coin panel", new(0x12506A), size: new(690, 84), position: new(0, 120), anchor: new(.5f, 1));
        var panel = image.Add<CoinPanel>();
        panel.rect = image.Rect;
        panel.CoinIcons = [.. Enumerable.Range(0, SubmarineActivityController.CoinsPerHunt).Select(AddIcon)];
        return panel;

        UiImage AddIcon(int i)
        {
            const float MiddleIndex = (SubmarineActivityController.CoinsPerHunt - 1) / 2f;
            const int IconSpacing = 66;
            return image.Rect.AddImage($"Coin icon({i})", CoinArt.Icon, size: new(58),
                position: new((i - MiddleIndex) * IconSpacing, 2));
        }
    }

    static void SetUpCoinSequence(CoinCollectUISequence sequence, UiRect bigCoin, CoinPanel panel)
    {
        sequence.bigCoin = bigCoin.Transform;
        sequence.glow = bigCoin.AddImage("Rays", CoinArt.Rays, size: new(380));
        bigCoin.AddImage("Face", CoinArt.Icon, size: new(170));
        sequence.number = bigCoin.AddLabel("Number", "1", fontSize: 100, new(170));
        sequence.number.Colour = Palette.Cocoa;
        sequence.panel = panel;
        sequence.aSource = sequence.Add<SoundSource>();
    }

    SubmarineController AddSubmarine(CoinPanel coinPanel)
    {
        var sceneObject = Add("Submarine", dockPosition);
        var submarine = sceneObject.Add<SubmarineController>();
        submarine.coinPanel = coinPanel;
        submarine.rgdbody2D = AddSwimmingBody(sceneObject, drag: 1.2f);
        submarine.bodyTapCheckCollider = sceneObject.Add<SphereCollider>(static sphere => sphere.Radius = 1.9f);
        submarine.bodyTapCheckCollider.Friction = 0;
        AddRoute(submarine);
        AddSteering(submarine);
        AddSounds(submarine);
        sceneObject.Add<FishScarer>().force = 22;
        submarine.GoldFishSchool = AddSchool(sceneObject, new(-2, 2.2f, 0), fishCount: 0);
        submarine.GoldFishSchool.elasticity = 2.5f;
        AddHull(submarine, sceneObject.AddChild("Pivot", angles: new(0, 100, 0)));
        return submarine;
    }

    /// <summary>
    /// Adds a rigid body for a swimming object. It has no gravity, moves only along the x and y axes, and does not rotate.
    /// </summary>
    static PhysicsBody AddSwimmingBody(SceneObject sceneObject, float drag)
    {
        var body = sceneObject.Add<PhysicsBody>();
        body.UsesGravity = false;
        body.IsDynamic = false;
        body.FrozenAxes = Axes.MoveZ | Axes.Rotate;
        body.Mass = 1;
        body.Drag = drag;
        return body;
    }

    /// <summary>Adds the waypoints of the submarine's route: its berth at the pier, and the entry and exit of the cave below.</summary>
    void AddRoute(SubmarineController submarine)
    {
        submarine.dockingRef = Add("Berth", dockPosition, new(0, 100, 0)).Transform;
        submarine.caveEntryRef = AddMarker("Cave entry", new(dockPosition.X, SeaFloor - 6, 0));
        submarine.caveExit = Add("Cave exit", new(dockPosition.X, SeaFloor + 1.5f, 0)).AddTouchArea(new Vector3(40, 1, 2));
    }

    /// <summary>Adds the touch area with which the player steers the submarine.</summary>
    void AddSteering(SubmarineController submarine)
    {
        var steering = Add("Steering water", new(dockPosition.X, -50, 5));
        submarine.steeringSurface = steering.AddTouchArea(new Vector3(220, 130, .2f));
        submarine.steeringSurface.IsEnabled = false;
        steering.Add<SubmarineDragAndTapNav>().submarineController = submarine;
    }

    static void AddSounds(SubmarineController submarine)
    {
        submarine.sfxSource = submarine.Add<SoundSource>();
        submarine.voices = submarine.Add<CrewVoices>();
        submarine.voices.crewSfxSource = submarine.Add<SoundSource>();
        var motor = submarine.Add<SoundSource>();
        submarine.propellerAudioSource = motor;
        motor.Clip = SeaSounds.Book.GetClip("screw_loop");
        motor.PlaysOnStart = true;
        motor.Loops = true;
        motor.Volume = 0;
    }

    static void AddHull(SubmarineController submarine, SceneObject pivot)
    {
        submarine.pivotTransform = pivot.Transform;
        // The collider around the centre of the submarine does not reach to the bow.
        pivot.AddChild("Bow", new(0, -.3f, 1.8f)).Add<SphereCollider>(static sphere => sphere.Radius = 1.1f).Friction = 0;
        submarine.animator = pivot.AddPrefab(SubmarineModels.Hull).Require<Animator>();
        var hull = submarine.animator.Require(Joint.Body).Object;
        submarine.propellerTransform = hull.AddChild("Propeller", new(0, -.35f, -3.1f)).AddRenderer(SubmarineModels.Propeller).Transform;
        submarine.bubbleEmitters = [hull.AddChild("Wake", new(0, -.35f, -3.3f), scale: 2).AddParticles(AirBubbles.Stream)];
        submarine.snapPegs = [.. Enumerable.Range(0, 3).Select(AddSeat)];
        AddLid(submarine, hull);

        SubmarineSnapPeg AddSeat(int index)
        {
            var seat = hull.AddChild("Seat", new(0, .28f, 1.05f * (1 - index)), new(0, 25, 0)).Add<SubmarineSnapPeg>();
            seat.submarine = submarine;
            seat.IsSitPegForHuman = true;
            seat.IsMountPegForHuman = true;
            return seat;
        }
    }

    static void AddLid(SubmarineController submarine, SceneObject hull)
    {
        // The hinge is rotated by 180 degrees, so that a positive rotation around the x axis lifts the front of the lid.
        var lid = hull.AddChild("Hinge", SubmarineModels.Hinge, new(0, 180, 0)).AddChild("Lid").Add<SubmarineLid>();
        submarine.lid = lid;
        var dome = lid.Object.AddChild("Dome", SubmarineModels.Hinge with { Y = -SubmarineModels.Hinge.Y }, new(0, 180, 0));
        var glass = dome.AddChild("Glass").AddRenderer(SubmarineModels.Glass, RenderRole.Transparent);
        glass.Colour = Palette.Sky.Mix(Palette.Milk, .2f);
        glass.Opacity = .32f;
        dome.AddRenderer(SubmarineModels.LidFrame);
        lid.submarine = submarine;
        // The touch area of the lid is thin, so that the passengers are in front of it and receive touches first.
        lid.touchArea = dome.AddTouchArea(new Vector3(.1f, 2, 4), new(0, 1.4f, 0));
    }

    void AddCamera(UiImage vignette)
    {
        var camera = submarine.Add<SubmarineCameraController>();
        submarine.subCamController = camera;
        camera.submarine = submarine;
        // The camera is far enough away to show the coins in the next cave piece.
        camera.minDistance = 32;
        camera.vignetteImage = vignette;
        camera.subSceneCamera = Session.Camera;
        camera.lightingZone = LightingZone;
        camera.lightingAboveWater = LightingZone.Lighting;
        camera.lightingUnderWater = LightingPresets.Shallows with
        {
            SunDirection = Vector3.Normalize(new(-.2f, .7f, -.8f)),
            SunLight = new(.9f, .88f, .8f), SideLight = new(.36f, .44f, .5f), LampLight = new(1.1f, 1, .6f),
            FogColour = new(0x0E5068), FogRange = new(2, 40),
            Caustics = .12f, Vignette = 0,
        };
        camera.beachAudioSource = submarine.Add<SoundSource>();
        camera.beachAudioSource.Clip = Sound.GetClip("ambience_beach_loop");
        camera.beachAudioSource.PlaysOnStart = true;
        camera.beachAudioSource.Loops = true;
    }

    void AddSea()
    {
        Add(SplashPrefabs.Splashes);
        AddSeaSurface();
        Add(Toy.Sun(), new(18.5f, 1.2f, 38), yaw: 0, scale: 2.4f);
        AddProp(Toy.Lighthouse(), new(-9.5f, 0, 22), yaw: 0, scale: 1.1f, sound: "ship_horn");
        AddProp(Toy.Animal("seagull"), new(5, -.3f, -2.3f), yaw: 235, scale: .9f, sound: "seagull_call");
        var turtle = AddProp(Toy.Animal("turtle"), new(-.4f, -1.75f, WaterFrontZ - .4f), yaw: 120, scale: 1.5f, sound: "bubbles_short");
        turtle.Require<Animator>().SetBool("isSwimming", true);
        AddDepths();
        AddWaterFront();
    }

    void AddSeaSurface()
    {
        var model = Model.Create(static mesh => mesh.AddBoxTop(width: 140, depth: 40, edgeRadius: .002f));
        var surface = Add("Sea", new(0, -.08f, WaterFrontZ + 20)).AddRenderer(model, RenderRole.Water);
        surface.Colour = new(0x2C88B0);
        surface.Opacity = .95f;
    }

    /// <summary>
    /// Adds the background image of the water between the surface and the sea floor, which becomes darker with the depth.
    /// </summary>
    void AddDepths()
    {
        var gradient = SeaSceneExtensions.CreateTexture(width: 8, height: 128, """
            <linearGradient id='d' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#2c98b8'/>
            <stop offset='1' stop-color='#0e5068'/></linearGradient><rect width='8' height='128' fill='url(#d)'/>
            """);
        Add("Depths", new(0, SeaFloor / 2, 9)).AddRenderer(gradient, new(170, -SeaFloor)).SortingOrder = -2;
    }

    /// <summary>Adds the water in front of the pier, in which the submarine and the player's touches make waves.</summary>
    void AddWaterFront()
    {
        var water = Add("Water", new(0, 0, WaterFrontZ)).AddWaterSection(new(36, 6), """
            <stop offset='.01' stop-color='#fff'/><stop offset='.025' stop-color='#48c0d8' stop-opacity='.75'/>
            <stop offset='.3' stop-color='#1880b0' stop-opacity='.5'/><stop offset='1' stop-color='#1880b0' stop-opacity='0'/>
            """);
        var taps = water.Add<SubmarineTapWaterSplasher>();
        taps.proceduralWater = water;
        taps.aSource = water.Add<SoundSource>();
        AddTouchArea("Water front", new(0, -2.5f, 3), new(36, 4, .1f), taps.OnFacePointerDown);
        AddTouchArea("Water top", new(0, -.1f, 12), new(50, .1f, 20), taps.OnSurfPointerDown);
        var surfaceTrigger = Add("Surface", new(0, -1.7f, 0)).AddTouchArea(new Vector3(36, .1f, 1));
        foreach (var disturber in (WaterDisturber[])[submarine.Add<WaterFaceSplasher>(), submarine.Add<Rippler>()])
        {
            disturber.proceduralWater = water;
            disturber.triggerCollider = surfaceTrigger;
        }
    }

    void AddPier(SubmarineActivityController hunt)
    {
        Add("Pier", new(-.9f, DeckHeight, 0)).AddRenderer(PierModel.Model);
        hunt.pierPegs = [.. Enumerable.Range(0, 4).Select(AddPeg)];

        PierSnapPeg AddPeg(int i) =>
            Add("Pier peg", new(-1.5f - 1.15f * i, DeckHeight, -.2f), new(0, 135 + 9 * i, 0)).Add<PierSnapPeg>();
    }

    /// <summary>Adds the prefabs of the passengers. Some of the passengers, chosen at random, wait on the pier.</summary>
    void AddPassengers(SubmarineActivityController hunt)
    {
        BaseSnapPeg[] pegs = [.. submarine.snapPegs, .. hunt.pierPegs];
        Appearance[] people = [Characters.Captain, Characters.Mei, Characters.Leo, Characters.Amara, Characters.Grandmother];
        hunt.passengerPrefabsPool.AddRange(people.Select(appearance => AddHuman(appearance, pegs)));
        hunt.passengerPrefabsPool.Add(AddDog(pegs));
    }

    SceneObject AddHuman(Appearance appearance, BaseSnapPeg[] pegs)
    {
        var human = AddPassenger<SubmarineHuman>(Toy.RoundPerson(appearance), personController, pegs);
        human.boarding = AddBoarding(human.Object, happy: "vo_character_yay", falling: "vo_character_whee", unhappy: "vo_character_uh_oh");
        human.autoTurnToCamera = false;
        human.hiClip = Sound.GetClip("vo_character_hello");
        human.impatientClips = [Sound.GetClip("vo_character_sigh"), Sound.GetClip("vo_character_hey")];
        return human.Object;
    }

    SceneObject AddDog(BaseSnapPeg[] pegs)
    {
        var dog = AddPassenger<SubmarineDog>(Toy.Animal("dog"), dogController, pegs);
        dog.boarding = AddBoarding(dog.Object, happy: "dog_bark", falling: "dog_whine", unhappy: "dog_whine");
        dog.shakeOffParticles = dog.Object.AddParticles(ParticleEffect.Splash, new(0, 1, 0));
        return dog.Object;
    }

    T AddPassenger<T>(Toy toy, AnimatorController controller, BaseSnapPeg[] pegs) where T : Animal, new()
    {
        var figure = Add(toy);
        figure.IsActive = false;
        figure.Require<Collider>().IsTrigger = true;
        figure.Require<Animator>().Controller = controller;
        var passenger = figure.AddCharacter<T>();
        passenger.floorLevel = -.45f;
        passenger.AddSnapPegs(pegs);
        return passenger;
    }

    /// <summary>Adds the component for the behaviour that all passengers share.</summary>
    /// <param name="happy">Name of the sound of a happy reaction.</param>
    /// <param name="falling">Name of the sound of a fall.</param>
    /// <param name="unhappy">Name of the sound of an unhappy reaction.</param>
    static PassengerBoarding AddBoarding(SceneObject figure, string happy, string falling, string unhappy)
    {
        var boarding = figure.Add<PassengerBoarding>();
        boarding.happyClip = Sound.GetClip(happy);
        boarding.ahhClip = Sound.GetClip(falling);
        boarding.unhappyClip = Sound.GetClip(unhappy);
        boarding.waterWave = figure.AddParticles(ParticleEffect.Ripples, new(0, .95f, 0));
        boarding.waterWave.Shape = EmissionShape.Point;
        boarding.waterWave.Size = 3.5f;
        return boarding;
    }

    CaveGenerator AddCave()
    {
        var cave = Add<CaveGenerator>(dockPosition with { Y = 0 });
        AddCavePieces(cave);
        AddSubCave(cave);
        AddEmbeddedObjects(cave);
        cave.pirateShipWreck = CreateWreckTemplate();
        cave.treasureChestBottomLeft = CreateChestTemplate(x: 0);
        cave.treasureChestBottomRight = CreateChestTemplate(x: 1.2f);
        AddSeaFloor(cave);
        return cave;
    }

    void AddCavePieces(CaveGenerator cave)
    {
        const Openings U = Openings.Up;
        const Openings R = Openings.Right;
        const Openings D = Openings.Down;
        const Openings L = Openings.Left;
        foreach (var open in (Openings[])[R | D, L | D, U | D, U | L, U | R, L | R, U | L | D, U | R | D, L | R | D])
        {
            var piece = MakeTemplate("Cave piece");
            cave.pieces[open] = piece;
            var edges = TunnelRock.AddTo(piece, open);
            bool hasFloor = !open.HasFlag(D);
            bool hasCeiling = !open.HasFlag(U);
            bool hasFish = open is (U | D) or (L | D);
            if (hasFloor) AddFloorObjects(piece, edges, coinX: 0, coralIndex: (int)open);
            if (hasCeiling) AddLanterns(piece);
            if (hasFish) AddSchool(piece, new(0, -.5f, 0), fishCount: 3);
        }
    }

    void AddLanterns(SceneObject piece) =>
        AddDecoration(piece, CaveDecorations.Lanterns, scale: 1.4f, new(-.6f, -CaveFloor, 2.6f), new(2, 2.4f, .6f), sound: "sparkle_short");

    /// <summary>Adds the prefab of the side cave, with a coin, gems and a school of fish.</summary>
    void AddSubCave(CaveGenerator cave)
    {
        var subCave = MakeTemplate("Sub-cave");
        cave.caveSegTreasure = subCave;
        AddFloorObjects(subCave, TunnelRock.AddTo(subCave, Openings.Up, cellsWide: 3), coinX: 11, coralIndex: 1);
        AddSchool(subCave, new(-9, 0, 0), fishCount: 5);
        subCave.AddChild("Sight", new(-9, 0, 0)).AddTouchArea(4).Add<PointOfInterest>();
        for (int i = 0; i < 6; i++)
        {
            var position = new Vector3(-13 + 2.1f * i, CaveFloor, 1 + i % 2);
            var gem = subCave.AddPrefab(Toy.Gem(SeaCreatures.FishColours[i]), position, yaw: 40 * i, scale: 1.6f);
            gem.Name = "Gem";
            gem.AddTouchArea(new Vector3(1.2f), new(0, .5f, 0));
            ForwardSteering(gem).AddTapResponse(sound: "sparkle_short");
        }
    }

    /// <summary>Adds the prefabs of the objects that are embedded in the rock of the cave.</summary>
    void AddEmbeddedObjects(CaveGenerator cave)
    {
        var parent = MakeTemplate("Bed");
        cave.decorations =
        [
            AddEmbeddedObject(CaveDecorations.Crystals, sound: "sparkle_short"),
            AddEmbeddedObject(CaveDecorations.FishBones, sound: "sfx_wood_knock"),
            AddEmbeddedObject(CaveDecorations.Crystals, sound: "sparkle_short"),
            AddEmbeddedObject(CaveDecorations.Ammonite, sound: "sfx_boing_small"),
        ];

        SceneObject AddEmbeddedObject(Model model, string sound) =>
            AddDecoration(parent, model, scale: .72f, position: default, touchSize: new(4.4f, 3.4f, .8f), sound);
    }

    /// <summary>Adds the entrance of the cave, the wall behind it, and the sea floor with plants and fish on both sides.</summary>
    void AddSeaFloor(CaveGenerator cave)
    {
        const float CaveBottom = -97;
        const float BackWallHeight = SeaFloor - CaveBottom + .4f;
        // The sand leaves out the entrance of the cave.
        const float SandOffset = 40.2f;
        TunnelRock.AddTo(Add("Cave mouth", cave.GetPosition(default)), Openings.Up | Openings.Left | Openings.Right);
        var backWall = new WallPanel(Pattern.Rock(new(0x2A7C94))) { Width = 136, Height = BackWallHeight, HasSkirting = false };
        Add("Back wall", new(dockPosition.X, CaveBottom, CaveRock.HalfCell - .1f)).Build(backWall);
        foreach (float side in (float[])[-1, 1])
        {
            var sand = Add("Sea floor", new(dockPosition.X + side * SandOffset, SeaFloor, 1.4f));
            sand.AddRenderer(Model.Create(DrawSand), RenderRole.Backdrop);
            AddWavyKelp(new(dockPosition.X + side * 8, SeaFloor, 3), leaves, scale: 2);
            Add(Toy.BranchCoral(), new(dockPosition.X + side * 11, SeaFloor + .4f, 0), yaw: 30 * side, scale: 2.4f);
            AddSchool(Add("Open water", new(dockPosition.X + side * 6, -10 + side * 3, 0)), default, fishCount: 4);
        }
    }

    static void DrawSand(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.WithGloss(0);
        mesh.AddBox(new(71, .9f, 15.6f), edgeRadius: .4f, steps: 3);
    }

    /// <summary>Adds a coin, a coral and a kelp plant to the floor of a cave piece.</summary>
    void AddFloorObjects(SceneObject piece, Vector2[][] edges, float coinX, int coralIndex)
    {
        var coin = piece.AddChild("Coin", new(coinX, -1.2f, 0)).Add<Coin>();
        coin.caveEdge2d = edges;
        coin.trigger = coin.Object.AddTouchArea(1.4f);
        coin.animator = coin.Object.AddPrefab(CoinArt.Coin).Require<Animator>();
        coin.modelRenderer = coin.animator.Require<Renderer>();
        AddCoral(piece, coralIndex);
        AddKelp(piece);
    }

    void AddCoral(SceneObject piece, int index)
    {
        var toy = (index % 4) switch
        {
            1 => Toy.TubeCoral(new(0xF080C0)),
            2 => Toy.BranchCoral(new(0xFF8070)),
            _ => Toy.BrainCoral(),
        };
        var coral = piece.AddPrefab(toy, new(2.4f, CaveFloor, 3.4f), yaw: 0, scale: 1.7f);
        ForwardSteering(coral).AddTapResponse(sound: "bubble_pop");
    }

    void AddKelp(SceneObject piece)
    {
        const int Joints = 4;
        const float Height = Joints * Kelp.JointLength;
        var kelp = piece.AddChild("Kelp", new(-2.4f, CaveFloor, 4), scale: 1.5f);
        kelp.Add<WavyUnderwaterItem>().joints = Kelp.AddJoints(kelp, leaves, Joints);
        kelp.AddTouchArea(new Vector3(1.2f, Height, .4f), new(0, Height / 2, 0));
        ForwardSteering(kelp).AddTapResponse(sound: "leaves_rustle");
    }

    SceneObject AddDecoration(SceneObject parent, Model model, float scale, Vector3 position, Vector3 touchSize, string sound)
    {
        bool hangsFromCeiling = position.Y > 0;
        var decoration = parent.AddChild("Find", position, scale: scale);
        decoration.AddRenderer(model);
        decoration.AddTouchArea(touchSize, new(0, hangsFromCeiling ? -touchSize.Y / 2 : 0, 0));
        ForwardSteering(decoration).AddTapResponse(sound);
        return decoration;
    }

    /// <summary>Makes touches on an object also steer the submarine. Returns the object.</summary>
    SceneObject ForwardSteering(SceneObject sceneObject)
    {
        sceneObject.Add<SubmarineDragAndTapNav>().submarineController = submarine;
        return sceneObject;
    }

    static SchoolOfFish AddSchool(SceneObject parent, Vector3 position, int fishCount)
    {
        var schoolObject = parent.AddChild("School", position);
        var school = schoolObject.Add<SchoolOfFish>();
        school.sqrSpacing = 4;
        school.spacingForce = 4;
        school.waterLevel = -1;
        var start = schoolObject.AddChild("Way point", new(-1.5f, 0, 0));
        var end = schoolObject.AddChild("Way point", new(2, 0, 0));
        school.wayPoints = [start.Transform, end.Transform];
        for (int i = 0; i < fishCount; i++)
        {
            var fishPosition = new Vector3(i % 3 - 1, i % 2, 2.4f + .2f * i);
            school.Fishes.Add(AddFish<UnderwaterFish>(schoolObject, SeaCreatures.StripedFish, fishPosition, scale: 1.1f));
        }
        return school;
    }

    static T AddFish<T>(SceneObject parent, Toy toy, Vector3 position, float scale) where T : UnderwaterFish, new()
    {
        var fish = parent.AddChild(toy.Name, position).Add<T>();
        fish.body = fish.Object.AddChild("Body").Transform;
        fish.animator = fish.body.Object.AddFish(toy, scale);
        fish.Object.AddTouchArea(.8f);
        fish.Rigidbody2D = AddSwimmingBody(fish.Object, drag: 1.5f);
        return fish;
    }

    SceneObject CreateWreckTemplate()
    {
        var template = MakeTemplate("Wreck");
        var ship = template.AddChild("Pirate ship", new(.3f, CaveFloor, -2.4f)).Add<PirateShip>();
        ship.Object.AddTouchArea(new Vector3(6.4f, 5.4f, 2), new(0, 2.7f, 0));
        ship.animator = ship.Object.AddPrefab(Shipwreck.Ship).Require<Animator>();
        ship.aSource = ship.Add<SoundSource>();
        ship.aSource.Clip = SeaSounds.Book.GetClip("timbers");
        ship.bubbleEmiter = ship.Object.AddChild("Bubbles", new(0, 1, -1), scale: 2.5f).AddParticles(AirBubbles.Stream);
        ship.bubbleEmiter.Shape = EmissionShape.Box(new(2.4f, .5f, .5f));
        AddCannon(ship);
        return template;
    }

    static void AddCannon(PirateShip ship)
    {
        var hull = ship.animator.Require(Joint.Body).Object;
        var cannon = hull.AddChild("Cannon", new(1.7f, 2.2f, -.7f)).Add<Cannon>();
        cannon.Object.AddRenderer(Shipwreck.Cannon);
        cannon.Object.AddTouchArea(1.1f, new(.2f, .5f, 0));
        cannon.ship = ship;
        cannon.smoke = cannon.Object.AddChild("Muzzle", new(1.2f, 1, -.7f), scale: 3).AddParticles(AirBubbles.Puff);
    }

    SceneObject CreateChestTemplate(float x)
    {
        var template = MakeTemplate("Chest");
        var chest = template.AddChild("Treasure chest", new(x, CaveFloor, -2)).Add<TreasureChest>();
        chest.chestModel = chest.Object.AddPrefab(Toy.TreasureChest(), scale: 1.6f);
        chest.chestModel.Require<Collider>().Remove();
        chest.triggerCollider = chest.Object.AddTouchArea(1.7f, new(0, 1.4f, 2));
        chest.pointOfInterest = chest.Object.AddChild("Sight", new(0, 2, 2)).AddTouchArea(5).Add<PointOfInterest>();
        chest.burstBubbleEmiter = chest.Object.AddChild("Bubbles", new(0, 1.5f, 0), scale: 3).AddParticles(AirBubbles.Puff);
        chest.goldFish = AddGoldFish(chest.Object);
        return template;
    }

    static GoldFish AddGoldFish(SceneObject chest)
    {
        var fish = AddFish<GoldFish>(chest, SeaCreatures.Goldfish, new(0, 1.2f, 0), scale: 1.5f);
        fish.noteIndex = -1;
        var glow = fish.Object.AddChild("Glow", new(0, 0, .5f)).AddRenderer(ParticleArt.Glow, new(4.5f));
        glow.Colour = new(1, .85f, .3f, Alpha: .8f);
        fish.Object.IsActive = false;
        return fish;
    }
}
