namespace Toybox.Playthroughs;

/// <summary>Checks whether the player can reach an object on the screen.</summary>
static class ItemReach
{
    // Minimum distance from the screen at which an object counts as left behind by the camera, as a fraction of the screen size.
    const float OffscreenMargin = .3f;

    public static bool CanBeTouched(SceneObject item) => Visibility.FindTouchPoint(item, isStrict: false).IsFree;

    /// <summary>
    /// Whether an object is held by a character that can be dragged. The object itself may be hidden, like a balloon behind a button.
    /// </summary>
    public static bool IsHeldWithinReach(SceneObject item)
    {
        if (item.Transform.Parent is not { } parent) return false;
        var holder = Pointers.FindListener<IPointerListener>(parent.Object);
        return holder is not null && Pointers.CanBeDragged(holder) && CanBeTouched(holder);
    }

    /// <summary>Whether an object is on the screen or close to it.</summary>
    public static bool IsNearScreen(SceneObject item)
    {
        if (ScreenAreas.GetArea(item) is not { } area) return true;
        var distance = Vector2.Abs(area.Centre / Screen.Size - new Vector2(.5f));
        return MathF.Max(distance.X, distance.Y) < .5f + OffscreenMargin;
    }
}
