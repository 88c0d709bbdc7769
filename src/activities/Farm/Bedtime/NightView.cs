namespace Mobbi.Farm;

/// <summary>
/// Component of the bedtime scene that sets the lighting, and switches between the pillow of an empty bed and the quilt of an occupied bed
/// by changing the layers that the camera renders.
/// </summary>
public sealed class NightView : Component
{
    /// <summary>Layer for objects that the camera only renders while the bed is empty.</summary>
    public const int EmptyBedLayer = 21;

    /// <summary>Layer for objects that the camera only renders while an animal sleeps in the bed.</summary>
    public const int OccupiedBedLayer = 22;

    public FarmSky sky = null!;

    Coroutine? tinting;

    public void SetBaseRenderCameraActive() => Camera.GetCameraOf(this).LayerMask = ~(1u << OccupiedBedLayer);

    public void SetDoorRenderCameraActive() => Camera.GetCameraOf(this).LayerMask = ~(1u << EmptyBedLayer);

    public void ResetBackgroundMaterials()
    {
        tinting?.Stop();
        sky.TintAmount = 0;
    }

    public void FadeToNight(float seconds) =>
        AnimateTint(to: 1, seconds, delay: DayNightCycle.Instance is { InTransitionDelay: true } ? DayNightCycle.TransitionDelay : 0);

    public void FadeToDay() => AnimateTint(to: 0, seconds: .3f, delay: 0);

    void AnimateTint(float to, float seconds, float delay)
    {
        float from = sky.TintAmount ?? to;
        Over(ref tinting, delay + seconds, t => sky.TintAmount = Blend.Lerp(from, to, (t * (delay + seconds) - delay) / seconds));
    }
}
