namespace Mobbi.FoodFun;

/// <summary>Position and scale of a topping slot on the pizza.</summary>
/// <param name="Position">Position relative to the centre of the pizza, in units.</param>
/// <param name="Scale">Scale of the slot.</param>
readonly record struct SlotPlace(Vector2 Position, float Scale)
{
    const float SlotRadius = PizzaPuzzlesController.SlotRadius;
    const float Unit = PizzaPuzzlesController.Unit;

    /// <summary>Relative scales of large and small slots, before the layout is scaled to fill the pizza.</summary>
    static readonly float[] toppingSizes = [1.35f, 1];

    /// <summary>Generates a random layout of non-overlapping slots, scaled to fill the cheese without covering the crust.</summary>
    public static List<SlotPlace> Arrange(int count, float cheeseRadius)
    {
        List<Circle> circles = [.. Enumerable.Range(0, count).Select(static _ => GetRandomCircle())];
        CirclePacker.Pack(circles, iterations: 100);
        GameRandom.Shuffle(circles);
        float maxDistance = circles.Max(static circle => circle.Center.Length() + circle.Radius);
        float zoom = cheeseRadius / (Unit * maxDistance);
        return [.. circles.Select(circle => new SlotPlace(circle.Center * Unit * zoom, circle.Scale * zoom))];
    }

    static Circle GetRandomCircle()
    {
        float size = GameRandom.Pick(toppingSizes);
        return new(new(GameRandom.Range(-SlotRadius, SlotRadius), GameRandom.Range(-SlotRadius, SlotRadius)), size * SlotRadius, size);
    }
}
