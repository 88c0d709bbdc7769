namespace Mobbi.RescueAdventure;

/// <summary>Blue light and a siren. A tap on it also drives the engine, and one while it drives makes that dart ahead.</summary>
public sealed class SirenController : Component, IPointerDown, IPointerUp
{
    const float SirenTime = 3.5f;

    public SceneObject sirenLights = null!;

    public SoundSource audioSource = null!;

    public SoundClip sirenAudio = null!;

    public FireTruckSceneController game = null!;

    Coroutine? sounding;

    /// <summary>It is silent.</summary>
    public bool IsReady => sounding is not { IsRunning: true };

    /// <summary>Keeps the finger from the engine, which would drive.</summary>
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
