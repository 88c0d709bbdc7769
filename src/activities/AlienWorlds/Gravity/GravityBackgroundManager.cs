namespace Mobbi.SpaceShuttle;

/// <summary>Shows the world that belongs to a gravity, in its own light. The heavy one trembles when something lands.</summary>
public sealed class GravityBackgroundManager : Component
{
    /// <summary>Seconds in which the light of one world becomes that of another.</summary>
    const float BlendTime = 1.2f;

    static readonly Vector3 punch = new(0, 0, 1);

    /// <summary>In the order of <see cref="GravityState"/>.</summary>
    public List<SceneObject> gravityBackgrounds = [];
    public List<LightingPreset> lightingPresets = [];

    /// <summary>The layers of the heavy world, from near to far.⧉3</summary>
    public Transform heavyPlanetForeGround = null!;
    public Transform heavyPlanetMidGround = null!;
    public Transform heavyPlanetBackGround = null!;

    public LightingZone stage = null!;

    Coroutine? blending;

    public void UpdateBackgrounds(GravityState state)
    {
        for (int i = 0; i < gravityBackgrounds.Count; i++) gravityBackgrounds[i].IsActive = i == (int)state;
        LightingPreset from = stage.Lighting;
        LightingPreset to = lightingPresets[(int)state];
        Over(ref blending, BlendTime, progress => stage.Lighting = progress < 1 ? from.Mix(to, progress) : to);
    }

    public void WobbleWorldWhenPropTouchTheGround()
    {
        Shake(heavyPlanetForeGround, .2f);
        Shake(heavyPlanetMidGround, .3f);
        Shake(heavyPlanetBackGround, .5f);

        static void Shake(Transform layer, float seconds)
        {
            layer.PunchRotation(punch, seconds);
        }
    }
}
