namespace Toybox;

/// <summary>Something that a finger may mean.</summary>
/// <param name="Layer">Whatever has a higher one is on top. Cameras use their depth, the user interface <see cref="Pointers.OnTop"/> and more.</param>
/// <param name="Distance">Within one layer, lower ones are on top.</param>
/// <param name="IsSolid">Stops the finger even if nobody listens, as a picture of the user interface does.</param>
public readonly record struct PointerHit(SceneObject Object, Vector3 Point, int Layer, float Distance, bool IsSolid = false);
