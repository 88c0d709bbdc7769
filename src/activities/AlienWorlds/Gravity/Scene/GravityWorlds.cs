namespace Mobbi.SpaceShuttle;

/// <summary>Builds the four worlds that the player can choose: a heavy planet, the moon, open space, and home.</summary>
static class GravityWorlds
{
    /// <summary>Z coordinate of the ground's front edge, which is always off-screen, even in a narrow view.</summary>
    const float FrontZ = -36;

    /// <summary>Adds all worlds. Only open space is visible at first.</summary>
    public static GravityBackgroundManager AddWorlds(this SubScene scene)
    {
        var backgroundManager = scene.Add<GravityBackgroundManager>(name: "Worlds");
        backgroundManager.lightingZone = scene.LightingZone;
        // The worlds are in the order of GravityState.
        backgroundManager.gravityBackgrounds =
            [scene.AddHeavyWorld(backgroundManager), scene.AddMoon(), scene.AddOpenSpace(), scene.AddHome()];
        backgroundManager.lightingPresets = [WorldLighting.Heavy, WorldLighting.Moon, WorldLighting.Space, LightingPresets.Day];
        for (int i = 0; i < backgroundManager.gravityBackgrounds.Count; i++)
            backgroundManager.gravityBackgrounds[i].IsActive = i == (int)GravityState.Zero;
        return backgroundManager;
    }

    static SceneObject AddHeavyWorld(this SubScene scene, GravityBackgroundManager backgroundManager)
    {
        var heavy = scene.AddWorld("Heavy world", new FloorPanel(Pattern.Rock(new(0xF0A048))) { FrontZ = FrontZ, BackZ = 16 });
        backgroundManager.heavyPlanetForeGround =
            AddLayer("Near crags", GravityToys.CreateCrags(seed: 3, new(0xD9772E), new(0xF6B45C), height: 1.5f), z: 5.5f);
        backgroundManager.heavyPlanetMidGround =
            AddLayer("Middle crags", GravityToys.CreateCrags(seed: 5, new(0xE08F4A), new(0xFAC67E), height: 2.7f), z: 9);
        backgroundManager.heavyPlanetBackGround =
            AddLayer("Far crags", GravityToys.CreateCrags(seed: 8, new(0xEBA868), new(0xFFD79A), height: 4), z: 13);
        return heavy;

        Transform AddLayer(string name, Model crags, float z)
        {
            var layer = heavy.AddChild(name, new(0, 0, z));
            layer.AddRenderer(crags, RenderRole.Backdrop);
            return layer.Transform;
        }
    }

    static SceneObject AddMoon(this SubScene scene)
    {
        var hills = Skyline.Hills(new(0xA9B3D0), new(0x7E89B4)) with { Height = .5f };
        var moon = scene.AddWorld("Moon", new LandBackdrop(Pattern.Craters(new(0xC9D0E4)), hills) { FrontZ = FrontZ });
        scene.AddPlanet(Toy.Planet(new(0x3FA4E8), new(0x7ED06A), hasRing: false), new(4.6f, 5.2f, 15), scale: 1.2f, moon);
        return moon;
    }

    static SceneObject AddOpenSpace(this SubScene scene)
    {
        var space = scene.Add("Open space");
        scene.AddPlanet(Toy.Planet(new(0xE0689C), new(0xF6A8B8)), new(-7.6f, -6.6f, 19), scale: 6.4f, space);
        scene.AddPlanet(Toy.Planet(new(0x48B8C8), new(0x9CE8D0), hasRing: false), new(6.2f, 5.4f, 20), scale: 1.1f, space);
        return space;
    }

    static SceneObject AddHome(this SubScene scene)
    {
        var home = scene.AddWorld("Home", new LandBackdrop(Pattern.Grass(), Skyline.Hills()) { FrontZ = FrontZ });
        AddTree(x: -5.8f, z: 4.6f);
        AddTree(x: 5.9f, z: 5.4f);
        AddTree(x: 3.6f, z: 8);
        return home;

        void AddTree(float x, float z) =>
            scene.Add(Toy.Tree(), new(x, 0, z), yaw: x * 9, parent: home.Transform).AddTapResponse(sound: "leaves_rustle");
    }

    static void AddPlanet(this SubScene scene, Toy planet, Vector3 position, float scale, SceneObject world) =>
        scene.Add(planet, position, scale: scale, parent: world.Transform).DisableColliders();

    // Adds the scenery of a world, with an invisible floor on which the props land.
    static SceneObject AddWorld(this SubScene scene, string name, IPrefab land)
    {
        var world = scene.Add(name);
        scene.Add(land, parent: world.Transform);
        world.AddChild("Floor", new(0, -1.5f, 0)).WithBoxCollider(new(60, 3, 12));
        // An invisible ceiling prevents props from flying far above the screen.
        world.AddChild("Lid", new(0, 10, 0)).WithBoxCollider(new(60, 3, 12));
        return world;
    }
}
