namespace Mobbi.RescueAdventure;

/// <summary>
/// Siren and blue light of the fire engine. Tapping the siren also starts the fire engine, or makes it dash ahead while driving.
/// </summary>
public sealed class SirenController : Component, IPointerDown, IPointerUp
{
    /// <summary>How long the siren sounds after a tap, in seconds.</summary>
    const float SirenTime = 3.5f;

    public SceneObject sirenLights = null!;

    public SoundSource audioSource = null!;

    public SoundClip sirenAudio = null!;

    public FireTruckSceneController game = null!;

    Coroutine? sounding;

    public bool IsSounding => sounding is { IsRunning: true };

    // Does nothing, but receives the press, which would otherwise count as a press on the fire engine.
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer)
    {
        var truck = game.fireTruck;
        if (truck.IsFinishing || IsSounding) return;
        if (!truck.IsDriving) truck.TruckDrive();
        else if (!truck.IsDashing) MakeTruckDash(truck);
        TurnOnSiren();
    }

    /// <summary>Turns on the siren and the blue light for a few seconds. Has no effect while they are already on.</summary>
    public void TurnOnSiren()
    {
        if (IsSounding) return;
        audioSource.PlayOneShot(sirenAudio);
        sirenLights.IsActive = true;
        After(ref sounding, SirenTime, TurnOffSiren);
    }

    public void TurnOffSiren()
    {
        sounding?.Stop();
        audioSource.Stop();
        sirenLights.IsActive = false;
    }

    void MakeTruckDash(FireTruck truck)
    {
        foreach (var fireman in game.Firemen) fireman.SetSpeedUp(isFaster: true);
        truck.TapInitiated();
        truck.OnSiren();
    }
}
