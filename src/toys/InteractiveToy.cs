namespace Toybox.Toys;

/// <summary>
/// Prefab of a ready-made interactive toy with components, animations and sounds. It responds to taps and drags without further code, and
/// scenes can adjust its components after creation.
/// </summary>
/// <param name="Build">Adds the model and the components to a new scene object.</param>
public sealed record InteractiveToy(string Name, Action<SceneObject> Build) : IPrefab
{
    void IPrefab.Build(SceneObject sceneObject) => Build(sceneObject);
}
