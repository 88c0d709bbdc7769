namespace Toybox.Toys;

/// <summary>A simple shape by which a toy is touched and bumps into others.</summary>
public readonly record struct Solid(Solid.Form Shape, Vector3 Centre, Vector3 Size)
{
    public enum Form { Box, Ball, Capsule }

    public static Solid Box(Vector3 size, Vector3 centre) => new(Form.Box, centre, size);

    public static Solid Ball(float radius, Vector3 centre) => new(Form.Ball, centre, new(2 * radius));

    /// <summary>An upright rod with round ends, as high as it is from end to end.</summary>
    public static Solid Capsule(float radius, float height, Vector3 centre) =>
        new(Form.Capsule, centre, new(2 * radius, height, 2 * radius));

    internal void Furnish(SceneObject thing)
    {
        var (centre, size) = (Centre, Size);
        switch (Shape)
        {
            case Form.Box: thing.With<BoxCollider>(box => (box.Centre, box.Size) = (centre, size)); break;
            case Form.Ball: thing.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (centre, size.X / 2)); break;
            case Form.Capsule:
                thing.With<CapsuleCollider>(rod => (rod.Centre, rod.Radius, rod.Height) = (centre, size.X / 2, size.Y));
                break;
        }
    }
}
