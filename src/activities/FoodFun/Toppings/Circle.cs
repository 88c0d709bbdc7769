namespace Mobbi.FoodFun;

/// <summary>Circle that a slot for a topping occupies on the pizza. Used by <see cref="CirclePacker"/>.</summary>
/// <param name="scale">Scale of the topping's slot, which does not affect the packing.</param>
public sealed class Circle(Vector2 center, float radius, float scale)
{
    public Vector2 Center { get; set; } = center;

    public float Radius => radius;

    public float Scale => scale;
}
