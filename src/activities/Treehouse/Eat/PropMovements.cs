namespace Mobbi.Treehouse;

/// <summary>Extension methods that animate props.</summary>
static class PropMovements
{
    /// <summary>
    /// Throws a prop in an arc to an attach point, which may be moving. Returns false if the point is unavailable or the player is dragging
    /// the prop.
    /// </summary>
    public static bool FlyTo(this BaseProp prop, AttachPoint point, Action? onComplete = null)
    {
        const float Seconds = .9f;
        const float Height = 1.2f;
        if (!point.IsAvailable || prop.IsDragging) return false;
        Tweening.CompleteNow(prop);
        // Stops the prop's return to its origin, if that is in progress.
        Tweening.Kill(prop.Transform);
        point.ReserveFor(prop);
        prop.Detach();
        prop.IsTouchable = false;
        Sound.PlayIfIdle(SFX.default_jump, prop.Transform);
        var startPosition = prop.Transform.Position;
        var startRotation = prop.Transform.Rotation;
        prop.Over(Seconds, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, point.Transform.Position, Height, progress);
            prop.Transform.SetPose(position, Blend.Lerp(startRotation, point.Transform.Rotation, progress));
        }, onComplete: () =>
        {
            prop.IsTouchable = true;
            prop.AttachToPoint(point);
            onComplete?.Invoke();
        });
        return true;
    }

    /// <summary>
    /// Makes a prop wobble to draw the player's attention. Any earlier wobble is completed first, so that the prop always ends up upright.
    /// </summary>
    public static void Wobble(this BaseProp prop)
    {
        Tweening.CompleteNow(prop);
        prop.Transform.PunchRotation(new(0, 0, 14), seconds: 1).WithTag(prop);
    }
}
