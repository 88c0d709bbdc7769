namespace Mobbi.TrainSetGo;

/// <summary>How tools and people choose the cart that they work on.</summary>
static class Carts
{
    /// <summary>The place in the list of the nearest one that is there and fits; the first of equals, and 0 if there is none.</summary>
    public static int GetClosestCart<T>(this IReadOnlyList<T> carts, Vector3 point, Func<int, bool>? fits = null) where T : Component
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (int i = 0; i < carts.Count; i++)
        {
            float far = Vector3.DistanceSquared(carts[i].Transform.Position, point);
            if (far < least && carts[i].Object.IsActiveInHierarchy && fits?.Invoke(i) != false) (nearest, least) = (i, far);
        }
        return nearest;
    }
}
