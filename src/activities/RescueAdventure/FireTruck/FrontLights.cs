namespace Mobbi.RescueAdventure;

/// <summary>Headlights of the fire engine. Tapping them turns them on or off, and they turn off on their own after a while.</summary>
public sealed class FrontLights : Component, IPointerDown, IPointerClick
{
    /// <summary>Delay before the headlights turn off on their own, in seconds.</summary>
    const float LightTime = 8;

    /// <summary>Light beams of the headlights. Active while the headlights are on.</summary>
    public SceneObject frontLightSprites = null!;

    public SoundSource aSource = null!;

    public SoundClip lightOn = null!;
    public SoundClip lightOff = null!;

    Coroutine? turnOffDelay;

    // Does nothing, but receives the press, which would otherwise start the fire engine.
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
        After(ref turnOffDelay, LightTime, TurnOff);
    }

    public void TurnOff()
    {
        turnOffDelay?.Stop();
        if (!frontLightSprites.IsActive) return;
        frontLightSprites.IsActive = false;
        aSource.PlayOneShot(lightOff);
    }
}
