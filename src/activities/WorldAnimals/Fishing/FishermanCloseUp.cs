namespace Mobbi.WorldAnimals;

/// <summary>Camera close-up of the fisherman when something bites and when he reels it in.</summary>
sealed class FishermanCloseUp(BoatAndFisherman boat)
{
    /// <summary>Aspect ratio for which the camera distances are specified.</summary>
    const float DesignAspect = 16f / 9;

    /// <summary>Whether close-ups are enabled. False by default.</summary>
    public bool zoomingEffectActive { get; set; }

    /// <summary>Zooms in on the fisherman and his rod. No effect if close-ups are disabled.</summary>
    /// <param name="distance">Distance between the camera and the fisherman's head, in units. Increased automatically in views narrower
    /// than 16:9.</param>
    /// <param name="duration">Duration of the close-up, in seconds.</param>
    /// <param name="smoothTime">Smoothing time of the camera movement, in seconds.</param>
    public void Begin(float distance, float duration, float smoothTime)
    {
        if (!zoomingEffectActive) return;
        // In a narrow view, the camera must be farther away to show the catch on the hook.
        if (Camera.Main is { } camera) distance *= MathF.Max(DesignAspect / camera.Aspect, 1);
        var head = boat.fisherman.HeadTransform.Position;
        // The catch hangs from the tip of the rod. It would be behind an arrow button if only the fisherman was in the middle.
        var focus = head with { X = (head.X + boat.fishingRod.lineEndRod.Position.X) / 2 };
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(focus, distance, duration, smoothTime);
    }
}
