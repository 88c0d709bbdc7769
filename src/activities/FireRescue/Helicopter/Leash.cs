namespace Mobbi.FireRescue;

/// <summary>Keeps what a finger carries near the place where it belongs.</summary>
static class Leash
{
    const float EdgeMargin = .95f;

    /// <summary>Ends a drag that has gone too far, and puts the thing back within reach of its place.</summary>
    public static void KeepNear(this AbstractTouchable touchable, Transform target, bool isAtEnd = false)
    {
        float max = HelicopterHighSceneController.Instance.TottleMaxDragDistance;
        float away = touchable.Transform.Position.X - target.Position.X;
        if (MathF.Abs(away) <= max && !isAtEnd) return;
        touchable.CancelDrag();
        touchable.Transform.Position = touchable.Transform.Position with { X = target.Position.X + MathF.CopySign(EdgeMargin * max, away) };
    }
}
