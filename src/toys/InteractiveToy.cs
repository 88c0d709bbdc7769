namespace Toybox.Toys;

/// <summary>
/// Prefab of a toy with all its components, animations and sounds, so that it responds to taps and drags without further code. A scene can
/// change the components of the created object.
/// </summary>
/// <param name="Build">Adds the model and the components to a new scene object.</param>
public sealed record InteractiveToy(string Name, Action<SceneObject> Build) : IPrefab
{
    void IPrefab.Build(SceneObject sceneObject) => Build(sceneObject);
}
