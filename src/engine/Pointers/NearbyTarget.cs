namespace Toybox;

/// <summary>Touchable object near a touch that hit nothing.</summary>
/// <param name="Object">Object that receives the pointer events.</param>
/// <param name="Point">Nearest screen position at which the object can be hit, in pixels.</param>
readonly record struct NearbyTarget(SceneObject Object, Vector2 Point);
