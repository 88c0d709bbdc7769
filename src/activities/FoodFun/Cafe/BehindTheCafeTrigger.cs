namespace Mobbi.FoodFun;

/// <summary>
/// Component for the area behind the café, where the building hides characters. Characters in this area are not given any food.
/// </summary>
public sealed class BehindTheCafeTrigger : Component
{
    /// <summary>Size of the area behind the café along the x and z axes, centred on the object.</summary>
    public Vector2 size;

    /// <summary>Whether a point is in the area behind the café.</summary>
    public bool IsHiding(Vector3 point)
    {
        var offset = Vector3.Abs(point - Transform.Position);
        return offset.X < size.X / 2 && offset.Z < size.Y / 2;
    }
}
