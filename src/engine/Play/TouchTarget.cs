namespace Toybox;

/// <summary>Touchable object on the screen.</summary>
/// <param name="Position">Screen position of the object, in pixels.</param>
readonly record struct TouchTarget(SceneObject Object, Vector2 Position);
