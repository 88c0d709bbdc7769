namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that make the plane fly to where the player touches the scenery.</summary>
static class SteeringExtensions
{
    /// <summary>Makes the plane fly to where the player touches the object.</summary>
    public static SceneObject AddSteering(this SceneObject target, Airplane plane)
    {
        target.Add<TapDestinationTrigger>().airplane = plane;
        return target;
    }

    /// <summary>Adds tappable scenery. A tap makes it move and play a sound, and makes the plane fly there.</summary>
    public static SceneObject AddTappable(this Scene scene, Airplane plane, IPrefab prefab, Vector3 position, float scale, string sound,
        float yaw = 0)
    {
        var tappable = scene.Add(prefab, position, yaw, scale).MakeCollidersTriggers();
        tappable.AddTapResponse(sound);
        return tappable.AddSteering(plane);
    }
}
