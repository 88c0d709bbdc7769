namespace Mobbi.FoodFun;

/// <summary>The room that a slot takes on the pizza.</summary>
/// <param name="scale">Carried along for whoever made it.</param>
public sealed class Circle(Vector2 center, float radius, float scale)
{
    public Vector2 Center { get; set; } = center;

    public float Radius => radius;

    public float Scale => scale;
}
