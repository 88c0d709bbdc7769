namespace Mobbi.AnimalNurturing;

/// <summary>The sun is on one side of it and the moon on the other; it turns round, and the day with it.</summary>
public sealed class DayNightBrick_PETS : BedroomBrick_PETS
{
    const float FadeSeconds = 3;
    const float TurnSeconds = 2;

    public LightingZone stage = null!;
    public LightingPreset dayLighting = null!;
    public LightingPreset nightLighting = null!;
    public ModelRenderer[] GodRays = [];

    /// <summary>How clearly the sunbeams are seen.</summary>
    public float rayOpacity = .2f;

    bool day = true;

    protected override void Use()
    {
        day = !day;
        stage.FadeTo(day ? dayLighting : nightLighting, FadeSeconds);
        foreach (var ray in GodRays) ray.FadeTo(day ? rayOpacity : 0, FadeSeconds);
        Transform.RotateLocalTo(new Vector3(0, day ? 0 : 180, 0), TurnSeconds).Eased(Ease.Linear);
        Sound.PlayIfIdle(day ? SFX.pets_bedroom_sun_brick_ontap : SFX.pets_bedroom_moon_brick_ontap, Transform);
    }

    /// <summary>Each time that somebody comes in, it is day.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        day = true;
        Transform.LocalAngles = default;
        foreach (var ray in GodRays)
        {
            Tweening.Kill(ray);
            ray.Opacity = rayOpacity;
        }
    }
}
