namespace Toybox;

/// <summary>Something that a finger may mean.</summary>
/// <param name="Shape">What it has hit: a collider, or a picture of the user interface. A press ends when that is switched off.</param>
/// <param name="Layer">Whatever has a higher one is on top. Cameras use their depth, the user interface <see cref="Pointers.OnTop"/> and
/// more.</param>
/// <param name="Distance">Within one layer, lower ones are on top.</param>
/// <param name="IsSolid">Stops the finger even if nobody listens, as a picture of the user interface does.</param>
public readonly record struct PointerHit(Component Shape, Vector3 Point, int Layer, float Distance, bool IsSolid = false)
{
    public SceneObject Object => Shape.Object;
}
