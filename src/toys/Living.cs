namespace Toybox.Toys;

/// <summary>
/// A design that comes with all that makes it answer: components, movements and sounds. What a scene wants otherwise it changes on the
/// object.
/// </summary>
/// <param name="Furnish">Gives an object all that.</param>
public sealed record Living(string Name, Action<SceneObject> Furnish) : IDesign
{
    void IDesign.Furnish(SceneObject thing) => Furnish(thing);
}
