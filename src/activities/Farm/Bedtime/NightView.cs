namespace Mobbi.Farm;

/// <summary>
/// Sets the lighting of the bedtime scene, and shows either the pillow of an empty bed or the quilt of an occupied one by changing the
/// camera's layer mask.
/// </summary>
public sealed class NightView : Component
{
    /// <summary>Layer for objects that are rendered only while the bed is empty.</summary>
    public const int EmptyBedLayer = 21;

    /// <summary>Layer for objects that are rendered only while an animal is asleep in the bed.</summary>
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
