namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the headlights of the fire engine. A tap turns them on or off. After a while, they turn off on their own.
/// </summary>
public sealed class FrontLights : Component, IPointerDown, IPointerClick
{
    /// <summary>Delay before the headlights turn off on their own, in seconds.</summary>
    const float LightTime = 8;

    /// <summary>Light beams of the fire engine's headlights.</summary>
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
