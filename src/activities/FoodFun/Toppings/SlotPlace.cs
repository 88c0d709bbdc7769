namespace Mobbi.FoodFun;

/// <summary>Place of a slot for a topping on the pizza.</summary>
/// <param name="Position">Position relative to the centre of the pizza, in units.</param>
/// <param name="Scale">Scale of the slot.</param>
readonly record struct SlotPlace(Vector2 Position, float Scale)
{
    const float SlotRadius = PizzaPuzzlesController.SlotRadius;
    const float Unit = PizzaPuzzlesController.Unit;

    /// <summary>Possible scales of the slots before they are enlarged: large and small.</summary>
    static readonly float[] toppingSizes = [1.35f, 1];

    /// <summary>
    /// Returns random places for slots, which do not overlap and fill the cheese without covering the crust. The fewer slots there are, the
    /// larger they are.
    /// </summary>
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
