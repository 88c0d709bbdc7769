namespace Mobbi.RescueAdventure;

/// <summary>Headlights that a tap switches on and off. They go out by themselves.</summary>
public sealed class FrontLights : Component, IPointerDown, IPointerClick
{
    const float LightTime = 8;

    /// <summary>The beam.</summary>
    public SceneObject frontLightSprites = null!;

    public SoundSource aSource = null!;

    public SoundClip lightOn = null!;
    public SoundClip lightOff = null!;

    Coroutine? toggleOff;

    /// <summary>Keeps the finger from the engine, which would drive.</summary>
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
