namespace Mobbi.FireRescue;

/// <summary>Keeps what a finger carries near the place where it belongs.</summary>
static class Leash
{
    const float Inside = .95f;

    /// <summary>Ends a drag that has gone too far, and puts the thing back within reach of its place.</summary>
    public static void KeepNear(this AbstractTouchable thing, Transform place, bool isAtEnd = false)
    {
        float most = HelicopterHighSceneController.Instance.TottleMaxDragDistance, away = thing.Transform.Position.X - place.Position.X;
        if (MathF.Abs(away) <= most && !isAtEnd) return;
        thing.CancelDrag();
        thing.Transform.Position = thing.Transform.Position with { X = place.Position.X + MathF.CopySign(Inside * most, away) };
    }
}
