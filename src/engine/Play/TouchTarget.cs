namespace Toybox;

/// <summary>Object that can be touched.</summary>
/// <param name="Position">Screen position of the object in pixels.</param>
readonly record struct TouchTarget(SceneObject Object, Vector2 Position);
