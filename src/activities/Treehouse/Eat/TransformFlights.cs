namespace Mobbi.Treehouse;

/// <summary>How things get into a basket, a hand or onto the fire by themselves.</summary>
static class TransformFlights
{
    const float Seconds = .9f;
    const float Height = 1.2f;

    /// <summary>
    /// Flies in an arc to a point, wherever that goes meanwhile. If that has no room, or a finger has the thing, nothing happens.
    /// </summary>
    public static bool FlyTo(this BaseProp prop, AttachPoint point, Action? onComplete = null)
    {
        if (!point.IsAvailable || prop.IsDragging) return false;
        Tweening.Finish(prop);
        // It may be on its way home.
        Tweening.Kill(prop.Transform);
        point.ReserveFor(prop);
        prop.Detach();
        prop.IsTouchable = false;
        Sound.PlayIfIdle(SFX.default_jump, prop.Transform);
        var from = prop.Transform.Position;
        var rotation = prop.Transform.Rotation;
        prop.Over(Seconds, progress => prop.Transform.SetPose(Curves.Throw(from, point.Transform.Position, Height, progress),
            Blend.Lerp(rotation, point.Transform.Rotation, progress)), () =>
        {
            prop.IsTouchable = true;
            prop.AttachToPoint(point);
            onComplete?.Invoke();
        });
        return true;
    }

    /// <summary>Asks to be tapped. However often that happens, it stands as straight as before.</summary>
    public static void Wobble(this BaseProp prop)
    {
        Tweening.Finish(prop);
        prop.Transform.PunchRotation(new(0, 0, 14), 1).Tagged(prop);
    }
}
