namespace Toybox.Toys;

/// <summary>A simple shape by which a toy is touched and bumps into others.</summary>
public readonly record struct CollisionShape(CollisionShape.Kind Shape, Vector3 Centre, Vector3 Size)
{
    public enum Kind { Box, Sphere, Capsule }

    public static CollisionShape Box(Vector3 size, Vector3 centre) => new(Kind.Box, centre, size);

    public static CollisionShape Sphere(float radius, Vector3 centre) => new(Kind.Sphere, centre, new(2 * radius));

    /// <summary>An upright rod with round ends, as high as it is from end to end.</summary>
    public static CollisionShape Capsule(float radius, float height, Vector3 centre) =>
        new(Kind.Capsule, centre, new(2 * radius, height, 2 * radius));

    internal void AddTo(SceneObject sceneObject)
    {
        var centre = Centre;
        var size = Size;
        switch (Shape)
        {
            case Kind.Box: sceneObject.Add<BoxCollider>(box => (box.Centre, box.Size) = (centre, size)); break;
            case Kind.Sphere: sceneObject.Add<SphereCollider>(ball => (ball.Centre, ball.Radius) = (centre, size.X / 2)); break;
            case Kind.Capsule:
                sceneObject.Add<CapsuleCollider>(rod => (rod.Centre, rod.Radius, rod.Height) = (centre, size.X / 2, size.Y));
                break;
        }
    }
}
