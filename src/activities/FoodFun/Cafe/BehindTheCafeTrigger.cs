namespace Mobbi.FoodFun;

/// <summary>The room behind the building. Whoever is there cannot be seen, and takes no food.</summary>
public sealed class BehindTheCafeTrigger : Component
{
    /// <summary>Along x and z, around its object.</summary>
    public Vector2 size;

    public bool Hides(Vector3 point) =>
        Vector3.Abs(point - Transform.Position) is var direction && direction.X < size.X / 2 && direction.Z < size.Y / 2;
}
