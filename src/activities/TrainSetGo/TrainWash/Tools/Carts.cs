namespace Mobbi.TrainSetGo;

/// <summary>How tools choose the cart that they work on.</summary>
static class Carts
{
    /// <summary>The place in the list of the nearest one that is there; the first of equals.</summary>
    public static int NearestTo(this List<BasePlate_MKTR> carts, Vector3 point)
    {
        var (nearest, least) = (0, float.PositiveInfinity);
        for (int i = 0; i < carts.Count; i++)
        {
            float far = Vector3.DistanceSquared(carts[i].Transform.Position, point);
            if (far < least && carts[i].Object.IsActiveInHierarchy) (nearest, least) = (i, far);
        }
        return nearest;
    }
}
