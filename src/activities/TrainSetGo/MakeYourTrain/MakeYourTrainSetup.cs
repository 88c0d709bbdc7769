namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the building yard, where the player builds the train: a lilac shed in early morning light, with room for loose bricks in front of
/// the track.
/// </summary>
static class MakeYourTrainSetup
{
    /// <summary>Z coordinate of the figures. They stand behind the loose bricks, with room to walk along the train.</summary>
    const float PeopleZ = 4.4f;

    static readonly Appearance conductor = Characters.Guard with { Name = "Conductor" };

    static readonly Toy paving = Paving.CreatePaving(Palette.Straw.Mix(Palette.Carrot, .18f), Palette.Straw.Mix(Palette.Milk, .18f),
        rowsBehindTrack: 4, rowsInFront: 7, halfLength: 11);

    public static void Build(StationGround ground)
    {
        ground.Add(paving);
        ground.Object.AddChild("Floor", new(0, -2, TrainBrick.LooseBrickZ)).Add<BoxCollider>(floor => floor.Size = new(60, 4.08f, 8));
        ground.Add(EngineShed.Toy, new(.8f, 0, 13), scale: 1.12f).AddTapResponse(sound: "sfx_door_knock");
        ground.Add(Toy.Bunting(width: 11), new(.8f, 5.2f, 11.9f)).AddTapResponse(sound: "sfx_flag_flutter");
        ground.Add(Toy.Workbench(), new(-6.6f, 0, 11), yaw: 8, scale: .8f).AddTapResponse(sound: "sfx_hammer_tap");
        ground.Add(Toy.Animal("kitten"), new(11.9f, 0, 8.9f), yaw: 200, scale: 1.15f).AddTapResponse(sound: "sfx_cat_meow");
        ground.Add(Toy.Crane(Palette.Sky, Palette.Straw), new(-10.8f, 0, 21), yaw: 80, scale: .85f)
            .AddTapResponse(sound: "sfx_crane_ratchet");
        ground.AddWaterTower(new(11.3f, 0, 21), yaw: -8);
        ground.AddLoadingPillar(new(9.9f, 0, 10.2f));
    }

    /// <summary>Adds the building yard's controller, with its figures and the brick shelf. Add the train before calling this.</summary>
    /// <param name="isBeginning">Whether the ride starts in the yard.</param>
    public static SceneController_MKTR AddYardController(this Scene scene, StationGround ground, BrickBuildingController_MKTR building,
        bool isBeginning)
    {
        // The camera is closer and lower than at other stations, because the train is large and the shelf covers the top of the screen.
        ground.Focus.LocalPosition = new(1.3f, 3.05f, 11);
        ground.SetLens(new(30, 10));
        var yard = ground.AddController<SceneController_MKTR>(yard =>
        {
            yard.brickBuildingController = building;
            yard.buildModeIntro = isBeginning;
            yard.cameraFocusPointIntro = ground.AddPoint("First look", new(.8f, 2.75f, 13));
            yard.cameraFocusPointMain = ground.Focus;
            AddConductor(ground, yard);
            AddWaitingPeople(ground, yard);
            LimitWalkableArea(ground, yard);
        });
        yard.brickBuildingUI = scene.AddShelf(yard, isEnabled: isBeginning);
        return yard;
    }

    static void AddConductor(StationGround ground, SceneController_MKTR yard)
    {
        yard.quennaTottle = ground.AddFigure(conductor, new(8, 0, Railway.PlatformZ + .3f), yaw: 270);
        yard.quennaSpawnPoint = ground.AddPoint("Conductor spawn point", new(8, 0, Railway.PlatformZ), yaw: 180);
        yard.conductorSeekTarget = ground.AddPoint("Boarding", new(3, 0, Railway.PlatformZ));
    }

    // Adds a row of places where figures stand, and figures on the first three. The row starts behind the engine, so that no figure hides
    // the engine's face.
    static void AddWaitingPeople(StationGround ground, SceneController_MKTR yard)
    {
        Vector3[] row = [.. Enumerable.Range(0, 6).Select(static i => new Vector3(-7.85f + 1.45f * i, 0, PeopleZ))];
        yard.standingSpots = [.. row.Select(position => ground.AddPoint("Standing room", position))];
        yard.trainStopTottles =
        [
            ground.AddFigure(Characters.RecyclingWorker, row[0], yaw: 150),
            ground.AddFigure(Characters.Wrenna, row[1], yaw: 155),
            ground.AddFigure(Characters.Harlo, row[2], yaw: 150),
        ];
    }

    // Keeps the figures behind the loose bricks and in front of the train.
    static void LimitWalkableArea(StationGround ground, SceneController_MKTR yard)
    {
        yard.backDragBoundary = ground.AddPoint("Back row", new(0, 0, PeopleZ + .2f));
        yard.frontDragBoundary = ground.AddPoint("Front row", new(0, 0, PeopleZ));
        yard.agentBounds.Transform.LocalPosition = new(0, 0, 3.9f);
        yard.agentBounds.depth = 3;
        yard.platformEnds = (-8.2f, 10.4f);
    }
}
