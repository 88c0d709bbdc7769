namespace Mobbi.FoodFun;

/// <summary>Area behind the café where the building hides characters from view. Food cannot be given to characters there.</summary>
public sealed class BehindTheCafeTrigger : Component
{
    /// <summary>Size of the area along the x and z axes, centred on the object.</summary>
    public Vector2 size;

    /// <summary>Returns whether a point is in the area behind the café.</summary>
    public bool IsHiding(Vector3 point)
    {
        var offset = Vector3.Abs(point - Transform.Position);
        return offset.X < size.X / 2 && offset.Z < size.Y / 2;
    }
}
