namespace Mobbi.FoodFun;

/// <summary>Circle that stands for a topping slot on the pizza. Arranged by <see cref="CirclePacker"/>.</summary>
/// <param name="scale">Scale of the topping slot. Does not affect the packing.</param>
public sealed class Circle(Vector2 center, float radius, float scale)
{
    public Vector2 Center { get; set; } = center;

    public float Radius => radius;

    public float Scale => scale;
}
