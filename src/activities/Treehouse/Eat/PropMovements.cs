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
        if (prop.IsDragging) return false;
        Tweening.CompleteNow(prop);
        bool isFlying = prop.TryHopToAttachPoint(point, height: 1.2f, duration: .9f, onComplete, canBeCaught: false);
        if (isFlying) Sound.PlayIfIdle(SFX.default_jump, prop.Transform);
        return isFlying;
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
