namespace Mobbi;

/// <summary>Checks whether the player can see and touch an object on a building, based on its collision outline.</summary>
static class OutlineVisibility
{
    /// <summary>Whether enough of an object's lower part is on-screen and not covered by a menu for the player to grab it.</summary>
    /// <param name="minFraction">Minimum visible fraction of the object's height, from 0 to 1.</param>
    public static bool IsInSight(IReadOnlyCollection<Vector2> outline, float minFraction, float depth, Camera camera, List<UiRect> menus)
    {
        if (outline.Count == 0) return true;
        Vector2 min = outline.Aggregate(Vector2.Min);
        Vector2 max = outline.Aggregate(Vector2.Max);
        var position = camera.ToScreen(new((min.X + max.X) / 2, Blend.Lerp(min.Y, max.Y, minFraction), depth)).AsVector2();
        return position.Y < Screen.Height && !menus.Exists(menu => menu.IsAlive() && menu.Contains(position));
    }
}
