namespace Toybox.Toys;

/// <summary>Collider shape for a toy: a box, sphere or capsule. Used for taps and physics.</summary>
public readonly record struct CollisionShape(CollisionShape.Kind Shape, Vector3 Centre, Vector3 Size)
{
    public enum Kind { Box, Sphere, Capsule }

    /// <summary>Joint with which the collider moves. If null, the collider does not follow the toy's animations.</summary>
    public Joint? ParentJoint { get; init; }

    public static CollisionShape Box(Vector3 size, Vector3 centre) => new(Kind.Box, centre, size);

    public static CollisionShape Sphere(float radius, Vector3 centre) => new(Kind.Sphere, centre, new(2 * radius));

    /// <summary>Creates an upright capsule collider.</summary>
    /// <param name="height">Total height, including the rounded ends.</param>
    public static CollisionShape Capsule(float radius, float height, Vector3 centre) =>
        new(Kind.Capsule, centre, new(2 * radius, height, 2 * radius));

    internal void AddTo(SceneObject sceneObject)
    {
        var centre = Centre;
        var size = Size;
        switch (Shape)
        {
            case Kind.Box:
                sceneObject.Add<BoxCollider>(box =>
                {
                    box.Centre = centre;
                    box.Size = size;
                });
                break;
            case Kind.Sphere:
                sceneObject.Add<SphereCollider>(sphere =>
                {
                    sphere.Centre = centre;
                    sphere.Radius = size.X / 2;
                });
                break;
            case Kind.Capsule:
                sceneObject.Add<CapsuleCollider>(capsule =>
                {
                    capsule.Centre = centre;
                    capsule.Radius = size.X / 2;
                    capsule.Height = size.Y;
                });
                break;
        }
    }
}
