namespace Mobbi.SpaceShuttle;

/// <summary>Scene in which the player builds rockets that fly from planet to planet.</summary>
sealed class RocketScene : SubScene
{
    /// <summary>Z coordinate of the astronauts on the ground.</summary>
    const float CrewDepth = -2.6f;
    const float CrewSize = 1.25f;

    SceneController_RCKT game = null!;
    RocketLauncher_RCKT launcher = null!;
    Brickbuilder_RCKT building = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.3f, -18), new(0, 3.45f, 0));
        ViewSettings.overrideFOV = 28;
        SetSoundscape("buildrocket", ambience: "planet_06");
        game = AddController<SceneController_RCKT>();
        game.timeOutPeriod = 12;
        launcher = Add<RocketLauncher_RCKT>(name: "Launcher");
        game.launcher = launcher;
        building = this.AddBuilding(launcher);
        launcher.planetTransitionController = this.AddFlight(launcher);
        AddCrew();
        this.AddBall(launcher.Astronauts);
        AddButtons();
        this.AddStardust(from: -.5f);
    }

    void AddCrew()
    {
        // The astronauts land on the left, because the launch panel on the right would cover an astronaut who has not boarded yet.
        launcher.figFemaleLandPoint = AddMarker("Female astronaut landing point", new(-4.5f, 0, CrewDepth));
        launcher.figMaleLandPoint = AddMarker("Male astronaut landing point", new(-3.1f, 0, CrewDepth));
        launcher.astronautFigFemale = AddAstronaut(Crew.Female, launcher.figFemaleLandPoint);
        launcher.astronautFigMale = AddAstronaut(Crew.Male, launcher.figMaleLandPoint);
        List<AttachPoint> seats = [.. launcher.rktBricks.SelectMany(static brick => brick.RocketAttachPoints)];
        launcher.figFemaleStartPoint = seats[0];
        launcher.figMaleStartPoint = seats[1];
    }

    AstronautTottle AddAstronaut(Appearance appearance, Transform home)
    {
        var body = Add(Toy.Person(appearance), home.LocalPosition, FacingCamera, CrewSize);
        body.Require<Animator>().Controller = AstronautAnimators.Astronaut;
        body.Add<TottleBrick>(tottleBrick => tottleBrick.initialPosition = home);
        return body.AddFigure<AstronautTottle>();
    }

    void AddButtons()
    {
        var screen = AddCanvas("Buttons", new(1280, 720), distance: 4).Rect;
        var vacuum = new BrickMenu(screen, this.AddBrick).AddVacuumButton(building, new(-24, -24));
        vacuum.Clicked += building.ClickedOnHoover;
        game.referencePanel = screen.AddPicturePanel<ReferencePanel_RCKT>(new(-144, -20), size: 112, Palette.Honey);
        game.referencePanel.referenceImage.Texture = RocketBricks.Picture;
        AddLaunchPanel();
    }

    void AddLaunchPanel()
    {
        var canvas = AddCanvas("Launch panel", new(2048, 1152), distance: 3);
        game.rocketPanel = LaunchPanel.AddTo<RocketPanelController_RCKT>(canvas, x: 630, new(0x1FA9A6), scale: .7f);
        game.rocketPanel.countdownStart = 3;
        var check = Add<RocketLaunchSetupTrigger_RCKT>(name: "Launch check");
        check.launcher = launcher;
        check.rocketLauncherPanelController = game.rocketPanel;
    }
}
