namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the world trip's locations and their scenery.</summary>
static class LocationScenery
{
    public static T AddLocation<T>(this Scene scene, LightingPreset lighting, LandBackdrop backdrop) where T : WW_Location, new()
    {
        var location = scene.Add<T>();
        // The lower part of the sky is visible during a flight.
        location.lighting = lighting with { SkyBottomOffset = .2f };
        scene.Add(backdrop, parent: location.Transform);
        return location;
    }

    /// <summary>Adds an object to a location. It is shown and hidden together with the location.</summary>
    public static SceneObject AddScenery(this WW_Location location, IPrefab prefab, Vector3 position, float scale = 1, float yaw = 0) =>
        location.Object.Scene.Add(prefab, position, yaw, scale, location.Transform).MakeCollidersTriggers();

    /// <summary>Adds a branch for a small character to sit on, and returns its snap peg.</summary>
    public static BaseSnapPeg AddBranch(this WW_Location location, Vector3 position) =>
        location.AddScenery(WorldTripModels.Branch, position).AddPeg("Branch peg", default, yaw: 150);

    /// <summary>Adds a tree stump for a character of any size to sit on, and returns its snap peg.</summary>
    public static BaseSnapPeg AddStump(this WW_Location location) =>
        location.AddScenery(Toy.Stump(), new(-1.2f, 0, 1.1f)).AddPeg("Stump peg", new(0, .84f, 0), yaw: 170);
}
