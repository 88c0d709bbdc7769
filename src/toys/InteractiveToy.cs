namespace Toybox.Toys;

/// <summary>
/// Prefab of a toy that comes with its components, animations and sounds, so that it responds to the player by itself. A scene can change
/// these on the created object.
/// </summary>
/// <param name="Build">Adds model and components to a new scene object.</param>
public sealed record InteractiveToy(string Name, Action<SceneObject> Build) : IPrefab
{
    void IPrefab.Build(SceneObject sceneObject) => Build(sceneObject);
}
