namespace Mobbi.RescueAdventure;

/// <summary>Parked fire engine. Tapping it turns on its siren and blue light for a few seconds.</summary>
public sealed class TruckSiren : BlockingTapResponse
{
    /// <summary>Blue light of the parked fire engine. Active while the siren sounds.</summary>
    public SceneObject sirenParticles = null!;

    public SoundClip sirenClip = null!;

    public TruckSiren() => reactionDelay = 4;

    public override void OnPointerClick(PointerEvent pointer)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        base.OnPointerClick(pointer);
    }

    protected override void PlayResponse()
    {
        sirenParticles.IsActive = true;
        aSource.PlayOneShot(sirenClip);
    }

    protected override void HandleFinished()
    {
        sirenParticles.IsActive = false;
        aSource.Stop();
    }
}
