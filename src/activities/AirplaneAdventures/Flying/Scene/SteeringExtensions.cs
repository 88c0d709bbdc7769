namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods for scenery towards which the plane flies when the player touches it.</summary>
static class SteeringExtensions
{
    /// <summary>Makes the plane fly towards touches on an object.</summary>
    public static SceneObject AddSteering(this SceneObject target, Airplane plane)
    {
        target.Add<TapDestinationTrigger>().airplane = plane;
        return target;
    }

    /// <summary>Adds scenery that moves and sounds when tapped, and towards which the plane then flies.</summary>
    public static SceneObject AddTappable(this Scene scene, Airplane plane, IPrefab prefab, Vector3 position, float scale, string sound,
        float yaw = 0)
    {
        var tappable = scene.Add(prefab, position, yaw, scale).MakeCollidersTriggers();
        tappable.AddTapResponse(sound);
        return tappable.AddSteering(plane);
    }
}
