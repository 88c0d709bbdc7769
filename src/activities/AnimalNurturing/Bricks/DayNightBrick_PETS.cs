namespace Mobbi.AnimalNurturing;

/// <summary>
/// Brick with a sun on one side and a moon on the other. When used, it turns around and switches the bedroom between day and night.
/// </summary>
public sealed class DayNightBrick_PETS : BedroomBrick_PETS
{
    const float FadeSeconds = 3;
    const float TurnSeconds = 2;

    /// <summary>Opacity of the bedroom's sunbeams by day.</summary>
    const float RayOpacity = .2f;

    public LightingZone stage = null!;
    public LightingPreset dayLighting = null!;
    public LightingPreset nightLighting = null!;

    /// <summary>Renderers of the bedroom's god rays (sunbeams), which are only visible by day.</summary>
    public ModelRenderer[] GodRays = [];

    bool isDay = true;

    protected override void UseBrick()
    {
        isDay = !isDay;
        if (isDay) FadeTo(dayLighting, RayOpacity, brickYaw: 0, SFX.pets_bedroom_sun_brick_ontap);
        else FadeTo(nightLighting, rayOpacity: 0, brickYaw: 180, SFX.pets_bedroom_moon_brick_ontap);
    }

    /// <summary>Fades the bedroom's lighting to day or night, and turns the brick to the matching side.</summary>
    void FadeTo(LightingPreset lighting, float rayOpacity, float brickYaw, string sound)
    {
        stage.FadeTo(lighting, FadeSeconds);
        foreach (var ray in GodRays) ray.FadeTo(rayOpacity, FadeSeconds);
        Transform.RotateLocalTo(new Vector3(0, brickYaw, 0), TurnSeconds).WithEase(Ease.Linear);
        Sound.PlayIfIdle(sound, Transform);
    }

    /// <summary>Resets the brick and the sunbeams to day, because it is always day when the pet enters the bedroom.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        isDay = true;
        Transform.LocalEulerAngles = default;
        foreach (var ray in GodRays)
        {
            Tweening.Kill(ray);
            ray.Opacity = RayOpacity;
        }
    }
}
