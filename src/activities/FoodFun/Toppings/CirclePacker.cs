namespace Mobbi.FoodFun;

/// <summary>
/// Circle packing algorithm for the topping slots on a pizza. Pushes overlapping circles apart and pulls all circles towards the origin,
/// more weakly with each iteration.
/// </summary>
public static class CirclePacker
{
    public static void Pack(List<Circle> circles, int iterations)
    {
        circles.Sort(CircleComparer);
        for (int pass = 1; pass <= iterations; pass++)
        {
            for (int i = 0; i < circles.Count; i++)
                for (int j = i + 1; j < circles.Count; j++) PushApart(circles[i], circles[j]);
            foreach (var circle in circles) circle.Center -= circle.Center * (.1f / pass);
        }
    }

    /// <summary>Compares two circles by their distance from the origin, with the farthest first.</summary>
    public static int CircleComparer(Circle a, Circle b) => b.Center.LengthSquared().CompareTo(a.Center.LengthSquared());

    static void PushApart(Circle circle, Circle other)
    {
        var offset = other.Center - circle.Center;
        float reach = circle.Radius + other.Radius;
        if (offset.LengthSquared() >= reach * reach - .01f) return;
        var push = offset.Normalized() * ((reach - offset.Length()) / 2);
        other.Center += push;
        circle.Center -= push;
    }
}
