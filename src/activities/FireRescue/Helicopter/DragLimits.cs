namespace Mobbi.FireRescue;

/// <summary>Extension method that keeps dragged objects near their mission site or the fire station.</summary>
static class DragLimits
{
    const float EdgeMargin = .95f;

    /// <summary>Ends the drag of an object that is too far from its place, and moves it back within reach.</summary>
    /// <param name="isOffScreen">Whether the object is off-screen. If so, it is moved back from any distance.</param>
    /// <param name="place">Mission site or fire station to which the object belongs.</param>
    public static void KeepNear(this AbstractTouchable touchable, Transform place, bool isOffScreen = false)
    {
        float maxDistance = HelicopterHighSceneController.Instance.TottleMaxDragDistance;
        float offset = touchable.Transform.Position.X - place.Position.X;
        if (MathF.Abs(offset) <= maxDistance && !isOffScreen) return;
        touchable.CancelDrag();
        float x = place.Position.X + MathF.CopySign(EdgeMargin * maxDistance, offset);
        touchable.Transform.Position = touchable.Transform.Position with { X = x };
    }
}
