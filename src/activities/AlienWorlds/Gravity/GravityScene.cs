namespace Mobbi.SpaceShuttle;

/// <summary>Scene in which the player chooses between four worlds, and explores their gravity with two astronauts and six props.</summary>
sealed class GravityScene : SubScene
{
    const float AstronautSize = 1.3f;

    SceneController_ZGRV game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -14), new(0, 2.85f, 0));
        ViewSettings.overrideFOV = 28;
        game = AddController<SceneController_ZGRV>();
        game.timeOutPeriod = 12;
        game.backgrounds = this.AddWorlds();
        LightingZone.Lighting = game.backgrounds.lightingPresets[(int)GravityState.Zero];
        game.astronauts = [AddAstronaut(Crew.Female, new(-2.3f, 2.4f, 0)), AddAstronaut(Crew.Male, new(1.7f, 1.5f, 0))];
        game.gravityPropController = new GravityPropParts(this, game.astronauts).Build();
        AddStar();
        AddPanel();
        this.AddStardust(from: -1);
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
            behaviour.walkTarget = Add("Entry point").Transform;
        });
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
        var canvas = AddCanvas("World menu", new(1280, 720), distance: 4);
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
