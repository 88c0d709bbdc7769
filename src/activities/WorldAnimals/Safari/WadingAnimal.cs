namespace Mobbi.WorldAnimals;

/// <summary>Makes an animal stand in the water instead of on top of it while it is in an oval pool.</summary>
public sealed class WadingAnimal : Component
{
    /// <summary>Distance from the ground to the animal's feet in the pool, in units.</summary>
    const float Depth = .17f;

    /// <summary>
    /// Maximum distance from the centre of the pool at which all feet are in the water, as a fraction of the size of the pool.
    /// </summary>
    const float MaxDistance = .42f;

    public Vector3 poolCentre;

    /// <summary>Size of the pool along the x and z axes, in units.</summary>
    public Vector2 poolSize;

    Animal animal = null!;

    protected override void OnCreated() => animal = this.Require<Animal>();

    protected override void OnUpdate()
    {
        var offset = Transform.Position - poolCentre;
        bool isInPool = (new Vector2(offset.X, offset.Z) / poolSize).Length() < MaxDistance;
        animal.floorLevel = isInPool ? -Depth : 0;
    }
}
