using Toybox.Toys.Mazes;
using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars;

/// <summary>
/// Racing maze sub-scene, seen from above. A crocodile car drives through the desert, a rocket car through the snow and a bee car across a
/// lawn.
/// </summary>
sealed class RaceMazeScene : MazeScene
{
    static readonly DisplayCar crocodile = new(BodyType.Type_9, WheelType.Type_2, CharacterType.Type_1);
    static readonly DisplayCar rocket = new(BodyType.Type_8, WheelType.Type_8, CharacterType.Type_2);
    static readonly DisplayCar bee = new(BodyType.Type_7, WheelType.Type_7, CharacterType.Type_3);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.4f, .45f, -.8f)) };
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        SetSoundscape("maze", ambience: "country");
        var plans = CreatePlans();
        MazeVehicleSprites[] vehicles = [.. plans.Select(static plan => RenderVehicle(plan.Car))];
        var game = AddGame(plans, vehicles);
        game.celebrationPause = .75f;
        game.starDelay = .75f;
        game.selectionScreenContainer.driveSpeed = 2000;
        game.confettiParticles = AddConfetti();
        game.idleScenery = AddPaddock();
        game.courses = [.. plans.Select((plan, i) => CreateCourse(plan, vehicles[i]))];
        ((MazeSelectionScreen_FTFL)game.selectionScreenContainer).controller = game;
        Add("Chequered flag", parent: OwnCamera.Transform).Add<FlagTransitionController>(static flag => flag.distance = 6);
    }

    /// <summary>Creates the plans of the three courses, each with its car and landscape.</summary>
    static CoursePlan[] CreatePlans() =>
    [
        new()
        {
            Car = crocodile,
            Themes = CourseScenery.Sand,
            Road = new(RimColour: 0xA86A34, GroundColour: 0xFFEFCB, LineColour: 0xE0B47C, HasTracks: true),
            Ground = Pattern.Sand(new(0xF0C88C)),
            ArrowColour = Palette.Carrot,
        },
        new()
        {
            Car = rocket,
            Themes = CourseScenery.Snow,
            Road = new(RimColour: 0x5F8FC8, GroundColour: 0xBFDBF6, LineColour: 0xFFFFFF, HasTracks: true),
            Ground = Pattern.Snow(new(0xD9E8FA)),
            ArrowColour = Palette.Plum,
        },
        new()
        {
            Car = bee,
            Themes = CourseScenery.Lawn,
            Road = new(RimColour: 0xFFFAEE, GroundColour: 0x7E8298, LineColour: 0xFFFAEE, HasTracks: false),
            Ground = Pattern.Grass(),
            ArrowColour = Palette.Poppy,
        },
    ];

    static MazeVehicleSprites RenderVehicle(DisplayCar car) =>
        MazeVehicleSprites.FromPortrait(new(car) { Width = 512, Margin = .05f });

    MazeController_FTFL AddGame(CoursePlan[] plans, MazeVehicleSprites[] vehicles) =>
        AddMaze<MazeController_FTFL, MazeSelectionScreen_FTFL, MazeArrowPanel>(new()
        {
            Vehicles = vehicles,
            UnderVehicle = CoursePictures.CarShadow,
            Themes = [.. plans.SelectMany(static plan => plan.Themes)],
            Goal = CoursePictures.Goal,
            GoalHeight = .8f,
            Road = plans[0].Road.Draw(),
            Shadow = CoursePictures.Shadow,
            Arrow = CoursePictures.Arrow,
            Panel = CoursePictures.SelectionScreenBackground,
            ButtonColour = Palette.Carrot,
        });

    MazeCourse_FTFL CreateCourse(CoursePlan plan, MazeVehicleSprites vehicle) => new(vehicle,
        Walls: [.. plan.Themes.Select(static theme => theme.Pieces)],
        Road: plan.Road.Draw(),
        Ground: AddGround(plan.Ground),
        ArrowColour: plan.ArrowColour);

    /// <summary>Adds the scenery shown while the player selects a car.</summary>
    SceneObject AddPaddock()
    {
        var paddock = Add("Paddock");
        AddToy(Toy.TrafficCone(Palette.Carrot), -7.4f, 5.2f, sound: "cone", scale: 1.4f);
        AddToy(TyreStack.Create(3, Palette.Honey), -3.4f, 4.9f, SFX.rcrs_boing, scale: 1);
        AddToy(Toy.Trophy(), 0, 4.8f, sound: "sfx_bell", scale: 1.5f);
        AddToy(TyreStack.Create(3, Palette.Poppy), 3.4f, 4.9f, SFX.rcrs_boing, scale: 1);
        AddToy(Toy.TrafficCone(Palette.Carrot), 7.4f, 5.2f, sound: "cone", scale: 1.4f);
        AddSpectator(1, -6.6f, voice: "vo_character_laugh");
        AddSpectator(3, -3.2f, voice: "vo_character_weee");
        AddSpectator(5, .2f, voice: "vo_character_laugh");
        AddSpectator(2, 3.6f, voice: "vo_character_weee");
        AddSpectator(4, 7, voice: "vo_character_laugh");
        return paddock;

        void AddSpectator(int index, float x, string voice) => AddToy(HeadPrefabs.Spectators[index], x, -7.6f, voice, scale: 1.15f);

        void AddToy(IPrefab toy, float x, float y, string sound, float scale)
        {
            // The toys are tilted, because the camera looks from above.
            var spot = Add("Spot", new(x, y, 0), new(-14, 0, 0), parent: paddock.Transform);
            Add(toy, scale: scale, parent: spot.Transform).AddTapResponse(sound);
        }
    }

    /// <summary>Car and landscape of a maze course.</summary>
    sealed record CoursePlan
    {
        public required DisplayCar Car { get; init; }

        public required MazeTheme[] Themes { get; init; }

        public required RoadTileSet Road { get; init; }

        public required Pattern Ground { get; init; }

        public required Colour ArrowColour { get; init; }
    }
}
