namespace Mobbi.RescueAdventure;

/// <summary>Headlights of the fire engine. A tap turns them on or off, and they turn off by themselves after a while.</summary>
public sealed class FrontLights : Component, IPointerDown, IPointerClick
{
    /// <summary>Time after which the lights turn off by themselves, in seconds.</summary>
    const float LightTime = 8;

    /// <summary>Beam of light in front of the fire engine.</summary>
    public SceneObject frontLightSprites = null!;

    public SoundSource aSource = null!;

    public SoundClip lightOn = null!;
    public SoundClip lightOff = null!;

    Coroutine? toggleOff;

    // Handled here, so that a press on the lights does not start the fire engine.
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (frontLightSprites.IsActive)
        {
            TurnOff();
            return;
        }
        frontLightSprites.IsActive = true;
        aSource.PlayOneShot(lightOn);
        After(ref toggleOff, LightTime, TurnOff);
    }

    public void TurnOff()
    {
        toggleOff?.Stop();
        if (!frontLightSprites.IsActive) return;
        frontLightSprites.IsActive = false;
        aSource.PlayOneShot(lightOff);
    }
}
