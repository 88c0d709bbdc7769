namespace Mobbi.SpaceShuttle;

/// <summary>Scene in which the player chooses between four worlds, and tries out their gravity with two astronauts and six props.</summary>
sealed class GravityScene : SubScene
{
    const float AstronautSize = 1.3f;

    /// <summary>Z coordinate of the ground's front edge. The edge is off the screen, even in a narrow view.</summary>
    const float FrontZ = -36;

    SceneController_ZGRV game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -14), new(0, 2.85f, 0));
        ViewSettings.overrideFOV = 28;
        game = AddController<SceneController_ZGRV>();
        game.timeOutPeriod = 12;
        AddWorlds();
        LightingZone.Lighting = game.backgrounds.lightingPresets[(int)GravityState.Zero];
        game.astronauts = [AddAstronaut(Crew.Female, new(-2.3f, 2.4f, 0)), AddAstronaut(Crew.Male, new(1.7f, 1.5f, 0))];
        AddProps();
        AddStar();
        AddPanel();
        this.AddStardust(from: -1);
    }

    void AddWorlds()
    {
        var worlds = Add<GravityBackgroundManager>(name: "Worlds");
        game.backgrounds = worlds;
        worlds.lightingZone = LightingZone;
        // The worlds are in the order of GravityState.
        worlds.gravityBackgrounds = [AddHeavyWorld(worlds), AddMoon(), AddOpenSpace(), AddHome()];
        worlds.lightingPresets = [WorldLighting.Heavy, WorldLighting.Moon, WorldLighting.Space, LightingPresets.Day];
        for (int i = 0; i < worlds.gravityBackgrounds.Count; i++)
            worlds.gravityBackgrounds[i].IsActive = i == (int)GravityState.Zero;
    }

    SceneObject AddHeavyWorld(GravityBackgroundManager worlds)
    {
        var heavy = AddWorld("Heavy world", new FloorPanel(Pattern.Rock(new(0xF0A048))) { FrontZ = FrontZ, BackZ = 16 });
        worlds.heavyPlanetForeGround =
            AddLayer("Near crags", GravityToys.CreateCrags(seed: 3, new(0xD9772E), new(0xF6B45C), height: 1.5f), z: 5.5f);
        worlds.heavyPlanetMidGround =
            AddLayer("Middle crags", GravityToys.CreateCrags(seed: 5, new(0xE08F4A), new(0xFAC67E), height: 2.7f), z: 9);
        worlds.heavyPlanetBackGround =
            AddLayer("Far crags", GravityToys.CreateCrags(seed: 8, new(0xEBA868), new(0xFFD79A), height: 4), z: 13);
        return heavy;

        Transform AddLayer(string name, Model crags, float z)
        {
            var layer = heavy.AddChild(name, new(0, 0, z));
            layer.AddRenderer(crags, RenderRole.Backdrop);
            return layer.Transform;
        }
    }

    SceneObject AddMoon()
    {
        var hills = Skyline.Hills(new(0xA9B3D0), new(0x7E89B4)) with { Height = .5f };
        var moon = AddWorld("Moon", new LandBackdrop(Pattern.Craters(new(0xC9D0E4)), hills) { FrontZ = FrontZ });
        AddPlanet(Toy.Planet(new(0x3FA4E8), new(0x7ED06A), hasRing: false), new(4.6f, 5.2f, 15), scale: 1.2f, moon);
        return moon;
    }

    SceneObject AddOpenSpace()
    {
        var space = Add("Open space");
        AddPlanet(Toy.Planet(new(0xE0689C), new(0xF6A8B8)), new(-7.6f, -6.6f, 19), scale: 6.4f, space);
        AddPlanet(Toy.Planet(new(0x48B8C8), new(0x9CE8D0), hasRing: false), new(6.2f, 5.4f, 20), scale: 1.1f, space);
        return space;
    }

    SceneObject AddHome()
    {
        var home = AddWorld("Home", new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { FrontZ = FrontZ });
        AddTree(x: -5.8f, z: 4.6f);
        AddTree(x: 5.9f, z: 5.4f);
        AddTree(x: 3.6f, z: 8);
        return home;

        void AddTree(float x, float z) =>
            Add(Toy.Tree(), new(x, 0, z), yaw: x * 9, parent: home.Transform).AddTapResponse(sound: "leaves_rustle");
    }

    void AddPlanet(Toy planet, Vector3 position, float scale, SceneObject world) =>
        Add(planet, position, scale: scale, parent: world.Transform).DisableColliders();

    // Adds the scenery of a world, with an invisible floor on which the props land.
    SceneObject AddWorld(string name, IPrefab land)
    {
        var world = Add(name);
        Add(land, parent: world.Transform);
        world.AddChild("Floor", new(0, -1.5f, 0)).WithBoxCollider(new(60, 3, 12));
        // An invisible ceiling prevents props from flying far above the screen.
        world.AddChild("Lid", new(0, 10, 0)).WithBoxCollider(new(60, 3, 12));
        return world;
    }

    TottleOrbitalBehaviour AddAstronaut(Appearance appearance, Vector3 position)
    {
        var body = Add(Toy.Person(appearance), position, FacingCamera, AstronautSize);
        body.Require<Animator>().Controller = AstronautAnimators.Astronaut;
        body.Add<ScreenWrap>();
        body.AddFigure<AstronautTottle>();
        return body.Add<TottleOrbitalBehaviour>(behaviour =>
        {
            behaviour.dustParticles = AddBurst(ParticleEffect.Dust, default, Add("Dust").Transform, scale: 1.3f);
            behaviour.walkTarget = Add("Way in").Transform;
        });
    }

    void AddProps()
    {
        var controller = Add<GravityPropController>(name: "Things");
        game.gravityPropController = controller;
        var hands =
            game.astronauts.SelectMany(static behaviour => behaviour.GetAllInChildren<PropHoldPoint>(includeInactive: true)).ToArray();
        var dust = AddBurst(ParticleEffect.Dust, default, Add("Dust of things").Transform, scale: 1.3f);
        const HoldPosition AnyHand = HoldPosition.RightHand | HoldPosition.LeftHand;
        controller.gravityProps =
        [
            AddProp(Toy.TeddyBear(), size: 1.2f, new(-3.8f, 3.9f, 0), HoldPosition.BothHands, hands, dust),
            AddProp(Toy.BeachBall(), size: 1.1f, new(-.2f, 3.95f, 0), HoldPosition.BothHands, hands, dust),
            AddProp(Toy.RubberDuck(), size: 1.3f, new(3.9f, 4.1f, 0), HoldPosition.BothHands, hands, dust),
            AddProp(Toy.Guitar(), size: 1.6f, new(-4.1f, 1.4f, 0), HoldPosition.BothHands, hands, dust),
            AddProp(Toy.Cupcake(), size: 1.1f, new(-.4f, 1.9f, 0), AnyHand, hands, dust),
            AddProp(Toy.Banana(), size: 1.2f, new(3.4f, 2.7f, 0), AnyHand, hands, dust),
        ];
    }

    /// <summary>Adds a prop that is scaled to the given length of its longest side, in units.</summary>
    GravityProp AddProp(Toy toy, float size, Vector3 position, HoldPosition holdPosition, PropHoldPoint[] hands, ParticleSystem dust)
    {
        var toySize = toy.Bounds.Max - toy.Bounds.Min;
        float worldScale = GetScaleForSize(toySize, size);
        float scale = worldScale / ToyScale;
        float halfHeight = toySize.Y * worldScale / 2;
        var sceneObject = Add(toy.Name, position, new(0, FacingCamera, 0));
        sceneObject.Transform.Sizing = Sizing.Toy;
        AddCentredModel(sceneObject, toy, scale);
        sceneObject.WithBoxCollider(toySize * scale);
        sceneObject.Add<PhysicsBody>(static body => body.FrozenAxes = Axes.OutOfPlane);
        sceneObject.Add<SinkingWrap>();
        return sceneObject.Add<GravityProp>(prop =>
        {
            prop.holdPosition = holdPosition;
            prop.dragRotation = new(0, FacingCamera, 0);
            prop.returnToOrigin = false;
            prop.dustParticles = dust;
            prop.groundLevel = halfHeight;
            prop.draggingPlane = new(0, halfHeight, 0);
            prop.attachPoints = [.. hands];
        });
    }

    /// <summary>Returns the scale at which the longest side of a toy has the given length.</summary>
    static float GetScaleForSize(Vector3 toySize, float size) => size / MathF.Max(toySize.X, MathF.Max(toySize.Y, toySize.Z));

    // Adds the model of a toy without its colliders, with its centre at the position of the parent.
    static void AddCentredModel(SceneObject parent, Toy toy, float scale)
    {
        var centre = toy.Bounds.Centre;
        // The parent has the same rotation as the hands that hold it, so the model is rotated back towards the camera.
        var model = parent.AddChild("Look", new Vector3(centre.X, -centre.Y, centre.Z) * scale, new(0, FacingCamera, 0), scale);
        toy.Build(model);
        foreach (var collider in model.GetAllInChildren<Collider>(includeInactive: true)) collider.Remove();
    }

    void AddStar()
    {
        var rock = Add("Rock", new(4.75f, .1f, .9f), new(0, 15, 0));
        rock.Transform.Sizing = Sizing.Toy;
        rock.WithModel(GravityToys.Rock);
        Add(StarBrick.Prefab, new(4.75f, .4f, .9f), yaw: -10, scale: .8f).Add<Starbrick_ZGRV>();
    }

    void AddPanel()
    {
        const float ButtonSize = 104;
        var canvas = AddCanvas("Worlds to choose", new(1280, 720), distance: 4);
        game.gravitySelectionCanvas = canvas.Object;
        (GravityState State, Texture Icon)[] worlds =
        [
            (GravityState.Low, GravityIcons.Low), (GravityState.Zero, GravityIcons.Zero),
            (GravityState.Normal, GravityIcons.Normal), (GravityState.Heavy, GravityIcons.Heavy),
        ];
        game.choices = [.. worlds.Select(static world => world.State)];
        var panel = canvas.Rect.AddChild("Panel", new(4 * ButtonSize, ButtonSize), new(0, -20), new(.5f, 1));
        game.panel = panel.Add<GravitySelectionPanelGroup>();
        game.panel.buttons = [.. worlds.Select(AddButton)];

        UiButton AddButton((GravityState State, Texture Icon) world, int index)
        {
            var position = new Vector2((index - 1.5f) * 1.3f * ButtonSize, 0);
            var rect = panel.AddChild($"{world.State} world", new(ButtonSize), position);
            rect.Add<UiImage>(image =>
            {
                image.Texture = world.Icon;
                image.TouchMargin = 12;
            });
            var button = rect.Add<UiButton>(static button => button.FadesWhenDisabled = false);
            button.Clicked += () => game.SelectGravity(index);
            return button;
        }
    }
}
