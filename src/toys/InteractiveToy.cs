namespace Toybox.Toys;

/// <summary>
/// A design that comes with all that makes it answer: components, movements and sounds. What a scene wants otherwise it changes on the
/// object.
/// </summary>
/// <param name="Build">Gives an object all that.</param>
public sealed record InteractiveToy(string Name, Action<SceneObject> Build) : IPrefab
{
    void IPrefab.Build(SceneObject sceneObject) => Build(sceneObject);
}
