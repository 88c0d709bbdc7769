namespace Mobbi.SpaceExplorers;

/// <summary>Ground, mountains and sky of the planet, which repeat endlessly as the player travels around it.</summary>
sealed class LandPrefab(SubScene scene, PlanetMissionController game)
{
    /// <summary>Adds the ground, the mountains and the sky to the planet sub-scene.</summary>
    public void Build()
    {
        var land = scene.Add<BackgroundSufaceSetup>(name: "Land");
        game.backgroundSufaceSetup = land;
        land.foregrounds = AddLayer("Ground", LandModels.Ground, y: 0, z: 0);
        land.midgrounds = AddLayer("Near ridge", LandModels.NearRidges, y: -.2f, z: 13);
        land.backgrounds = AddLayer("Middle ridge", LandModels.MiddleRidges, y: -.6f, z: 20);
        land.backgroundMountains = AddLayer("Far ridge", LandModels.FarRidges, y: -1, z: 29);
        AddBackgroundTouchArea();
        AddMoondust();
        AddDistantPlanets();
    }

    ModelRenderer AddLayer(string name, Model model, float y, float z)
    {
        var layer = scene.Add(name, new(0, y, z));
        layer.Add<LoopingPosition>();
        return layer.AddRenderer(model, RenderRole.Backdrop);
    }

    /// <summary>Adds an invisible touch area behind all other objects. Taps on it move the active explorer.</summary>
    void AddBackgroundTouchArea()
    {
        var background = scene.Add("Background", new(0, 8, 14));
        background.AddTouchArea(new(90, 44, .1f));
        background.Add<TapDragMovementController>().game = game;
        background.Add<LoopingPosition>();
    }

    void AddMoondust()
    {
        var ground = scene.Add("Moondust", new(0, -1, 4.5f));
        ground.Transform.Sizing = Sizing.Toy;
        ground.AddTouchArea(new Vector3(180, 4, 46));
        ground.Add<ParticleFloor>().pattern = Pattern.Craters(new(0xD4E4F0));
        ground.Add<LoopingPosition>();
    }

    /// <summary>Adds two planets to the sky, high enough above the horizon to stay visible.</summary>
    void AddDistantPlanets()
    {
        var sky = scene.Add("Home", new(0, 0, 60));
        var bluePlanet = Toy.Planet(new(0x2D8FF0), new(0x62C466), hasRing: false);
        scene.Add(bluePlanet, new(16, 11.5f, 0), scale: 3.4f, parent: sky.Transform).DisableColliders();
        var ringedPlanet = Toy.Planet(new(0xE8A060), new(0xF2C890));
        scene.Add(ringedPlanet, new(-13, 21, 6), scale: 2.4f, parent: sky.Transform).DisableColliders();
        sky.Add<FollowsCameraX>();
    }
}
