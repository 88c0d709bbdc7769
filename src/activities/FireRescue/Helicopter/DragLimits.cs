namespace Mobbi.FireRescue;

/// <summary>Extension methods that keep dragged objects near their mission site or near the fire station.</summary>
static class DragLimits
{
    const float EdgeMargin = .95f;

    /// <summary>Ends the drag of an object that is too far away from its place, and moves the object back within reach.</summary>
    /// <param name="isOffScreen">Whether the object is off the screen. If so, it is moved back from any distance.</param>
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
