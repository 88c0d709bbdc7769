namespace Mobbi.SpaceShuttle;

/// <summary>Builds the scenery of the rocket's flight: the planets, the clouds around them, and the stars that rush past.</summary>
static class FlightParts
{
    /// <summary>Z coordinate of the ground's front edge, which is always off-screen, even in a narrow view.</summary>
    const float FrontZ = -36;

    /// <summary>Adds the planets and the flight between them. Only the first planet is visible initially.</summary>
    public static PlanetTransitionController_RCKT AddFlight(this SubScene scene, RocketLauncher_RCKT launcher)
    {
        var flight = scene.Add<PlanetTransitionController_RCKT>(name: "Flight");
        var cloudCanvas = scene.AddCanvas("Clouds", new(1280, 720), distance: 2);
        flight.cloudsTransition = CurtainTransition.Create<CurtainTransition>(cloudCanvas, CurtainStyle.Clouds);
        var backgroundManager = scene.Add<BackgroundManager_RCKT>(name: "Planets");
        flight.backgroundManager = backgroundManager;
        backgroundManager.stage = scene.LightingZone;
        backgroundManager.backgroundObjects = [.. PlanetDesign.All.Select(scene.AddPlanet)];
        backgroundManager.lightingPresets = [.. PlanetDesign.All.Select(static planet => planet.Lighting)];
        backgroundManager.spaceLighting = PlanetDesign.Space;
        scene.LightingZone.Lighting = backgroundManager.lightingPresets[0];
        scene.AddLightSpeedFlight(flight, launcher);
        return flight;
    }

    static SceneObject AddPlanet(this SubScene scene, PlanetDesign design, int index)
    {
        var planet = scene.Add(design.Name);
        planet.IsActive = index == 0;
        scene.Add(design.Land with { FrontZ = FrontZ }, parent: planet.Transform);
        scene.Add(design.Neighbour, design.NeighbourPosition, scale: design.NeighbourSize, parent: planet.Transform).DisableColliders();
        foreach (var (toy, x, z, size) in design.Props)
            scene.Add(toy, new(x, 0, z), yaw: 12 * x, scale: size, parent: planet.Transform).AddTapResponse(sound: "sfx_boing_small");
        return planet;
    }

    /// <summary>Adds the stars that rush past during the rocket's flight.</summary>
    static void AddLightSpeedFlight(this SubScene scene, PlanetTransitionController_RCKT flight, RocketLauncher_RCKT launcher)
    {
        var lightSpeed = scene.Add("Light speed");
        flight.lightSpeedScenario = lightSpeed;
        AddStreaks(lightSpeed);
        lightSpeed.AddTouchArea(new Vector3(40, 24, .1f), new(0, 4, 5));
        lightSpeed.Add<LightSpeedSky>(sky =>
        {
            sky.flight = flight;
            sky.launcher = launcher;
            sky.sparks = scene.AddBurst(ParticleEffect.Stars, new(0, 3.6f, -2), lightSpeed.Transform, scale: 2.4f, seconds: .4f);
        });
        lightSpeed.IsActive = false;
    }

    static void AddStreaks(SceneObject lightSpeed)
    {
        var streaks = lightSpeed.AddChild("Streaks", new(0, 12, 6), new(90, 0, 0));
        streaks.Add<ParticleSystem>(RocketParticles.SetUpStreaks);
    }
}
