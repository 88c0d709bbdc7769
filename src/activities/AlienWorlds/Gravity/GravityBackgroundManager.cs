namespace Mobbi.SpaceShuttle;

/// <summary>
/// Scenery and lighting of the gravity sub-scene, which match the world that the player has chosen. The high-gravity world shakes when an
/// object lands.
/// </summary>
public sealed class GravityBackgroundManager : Component
{
    /// <summary>Duration of the blend between the lighting of two worlds, in seconds.</summary>
    const float BlendTime = 1.2f;

    /// <summary>Initial tilt of the shaking scenery, in degrees about each axis.</summary>
    static readonly Vector3 tilt = new(0, 0, 1);

    /// <summary>Scenery of each world, in the order of <see cref="GravityState"/>.</summary>
    public List<SceneObject> gravityBackgrounds = [];

    /// <summary>Lighting of each world, in the order of <see cref="GravityState"/>.</summary>
    public List<LightingPreset> lightingPresets = [];

    /// <summary>Foreground scenery of the high-gravity world.</summary>
    public Transform heavyPlanetForeGround = null!;
    public Transform heavyPlanetMidGround = null!;
    public Transform heavyPlanetBackGround = null!;

    public LightingZone lightingZone = null!;

    Coroutine? blending;

    /// <summary>Shows the scenery and lighting of the world with the given gravity.</summary>
    public void UpdateBackgrounds(GravityState state)
    {
        for (int i = 0; i < gravityBackgrounds.Count; i++) gravityBackgrounds[i].IsActive = i == (int)state;
        LightingPreset oldLighting = lightingZone.Lighting;
        LightingPreset newLighting = lightingPresets[(int)state];
        Over(ref blending, BlendTime, progress => lightingZone.Lighting = progress < 1
            ? oldLighting.Mix(newLighting, progress) : newLighting);
    }

    /// <summary>Shakes the scenery of the high-gravity world when a prop hits the ground. The background layers shake longer.</summary>
    public void WobbleWorldWhenPropTouchTheGround()
    {
        Shake(heavyPlanetForeGround, seconds: .2f);
        Shake(heavyPlanetMidGround, seconds: .3f);
        Shake(heavyPlanetBackGround, seconds: .5f);

        static void Shake(Transform layer, float seconds) => layer.PunchRotation(tilt, seconds);
    }
}
