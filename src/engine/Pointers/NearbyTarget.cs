namespace Toybox;

/// <summary>Object that a touch narrowly missed.</summary>
/// <param name="Object">Object that receives the pointer events.</param>
/// <param name="Point">Screen position at which the object can be hit, in pixels.</param>
readonly record struct NearbyTarget(SceneObject Object, Vector2 Point);
