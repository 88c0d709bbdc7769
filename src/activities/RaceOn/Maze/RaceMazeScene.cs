using Toybox.Toys.Mazes;
using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars;

/// <summary>
/// Sub-scene of the racing maze, seen from above. A crocodile car drives through the desert, a rocket through the snow, and a bee across a
/// lawn.
/// </summary>
sealed class RaceMazeScene : MazeScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Day with { SunDirection = Vector3.Normalize(new(-.4f, .45f, -.8f)) };
        LightingZone.ShadowBounds = new(new(-22, -10, -4), new(22, 10, 3));
        SetSoundscape("maze", around: "country");
        (DisplayCar Car, MazeTheme[] Themes, RoadTileSet Road, Pattern Ground, Colour Arrows)[] plans =
        [
            (new(BodyType.Type_9, WheelType.Type_2, CharacterType.Type_1), CourseScenery.Sand,
                new(0xA86A34, 0xFFEFCB, 0xE0B47C, Tracks: true), Pattern.Sand(new(0xF0C88C)), Palette.Carrot),
            (new(BodyType.Type_8, WheelType.Type_8, CharacterType.Type_2), CourseScenery.Snow,
                new(0x5F8FC8, 0xBFDBF6, 0xFFFFFF, Tracks: true), Pattern.Snow(new(0xD9E8FA)), Palette.Plum),
            (new(BodyType.Type_7, WheelType.Type_7, CharacterType.Type_3), CourseScenery.Lawn,
                new(0xFFFAEE, 0x7E8298, 0xFFFAEE, Tracks: false), Pattern.Grass(), Palette.Poppy),
        ];
        MazeVehicleSprites[] vehicles =
            [.. plans.Select(static plan => MazeVehicleSprites.FromPortrait(new(plan.Car) { Width = 512, Margin = .05f }))];
        var game = AddMaze<MazeController_FTFL, MazeSelectionScreen_FTFL, MazeArrowPanel>(new()
        {
            Vehicles = vehicles,
            UnderVehicle = CourseScenery.UnderCar,
            Themes = [.. plans.SelectMany(static plan => plan.Themes)],
            Goal = CourseScenery.Goal,
            GoalHeight = .8f,
            Road = plans[0].Road.Draw(),
            Shadow = CourseScenery.Shadow,
            Arrow = CourseScenery.Arrow,
            Panel = CourseScenery.Panel,
            ButtonColour = Palette.Carrot,
        });
        game.celebrationPause = .75f;
        game.starDelay = .75f;
        game.selectionScreenContainer.driveSpeed = 2000;
        game.confettiParticles = AddConfetti();
        game.idleScenery = AddPaddock();
        game.courses = [.. plans.Select((plan, i) => new MazeCourse_FTFL(vehicles[i],
            [.. plan.Themes.Select(static theme => theme.Pieces)], plan.Road.Draw(), AddGround(plan.Ground), plan.Arrows))];
        ((MazeSelectionScreen_FTFL)game.selectionScreenContainer).controller = game;
        Add("Chequered flag", parent: OwnCamera.Transform).Add<FlagTransitionController>(static flag => flag.distance = 6);
    }

    SceneObject AddPaddock()
    {
        var paddock = Add("Paddock");
        AddToy(Toy.TrafficCone(Palette.Carrot), -7.4f, 5.2f, 1.4f, "cone");
        AddToy(PitModels.CreateTyres(3, Palette.Honey), -3.4f, 4.9f, 1, SFX.rcrs_boing);
        AddToy(Toy.Trophy(), 0, 4.8f, 1.5f, "sfx_bell");
        AddToy(PitModels.CreateTyres(3, Palette.Poppy), 3.4f, 4.9f, 1, SFX.rcrs_boing);
        AddToy(Toy.TrafficCone(Palette.Carrot), 7.4f, 5.2f, 1.4f, "cone");
        AddToy(HeadModels.Fans[1], -6.6f, -7.6f, 1.15f, "vo_character_laugh");
        AddToy(HeadModels.Fans[3], -3.2f, -7.6f, 1.15f, "vo_character_weee");
        AddToy(HeadModels.Fans[5], .2f, -7.6f, 1.15f, "vo_character_laugh");
        AddToy(HeadModels.Fans[2], 3.6f, -7.6f, 1.15f, "vo_character_weee");
        AddToy(HeadModels.Fans[4], 7, -7.6f, 1.15f, "vo_character_laugh");
        return paddock;

        void AddToy(IPrefab toy, float x, float y, float size, string sound)
        {
            var spot = Add("Spot", new(x, y, 0), new(-14, 0, 0), parent: paddock.Transform);
            Add(toy, scale: size, parent: spot.Transform).AddTapResponse(sound);
        }
    }
}
