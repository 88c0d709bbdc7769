namespace Mobbi.RescueAdventure;

/// <summary>
/// Siren and blue light of the fire engine. A tap on the siren also starts the engine. If the engine already drives, it darts ahead.
/// </summary>
public sealed class SirenController : Component, IPointerDown, IPointerUp
{
    /// <summary>Time after which the siren stops by itself, in seconds.</summary>
    const float SirenTime = 3.5f;

    public SceneObject sirenLights = null!;

    public SoundSource audioSource = null!;

    public SoundClip sirenAudio = null!;

    public FireTruckSceneController game = null!;

    Coroutine? sounding;

    /// <summary>Whether the siren is silent.</summary>
    public bool IsReady => sounding is not { IsRunning: true };

    // Handled here, so that a press on the siren does not count as a press on the fire engine.
    public void OnPointerDown(PointerEvent pointer) { }

    public void OnPointerUp(PointerEvent pointer)
    {
        var truck = game.fireTruck;
        if (truck.IsFinishing || !IsReady) return;
        if (!truck.IsDriving) truck.TruckDrive();
        else if (!truck.IsDarting)
        {
            game.corvane.SetSpeedUp(true);
            game.durrin.SetSpeedUp(true);
            truck.TapInitiated();
            truck.OnSiren();
        }
        if (IsReady) TurnOnSiren();
    }

    public void TurnOnSiren()
    {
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
}
