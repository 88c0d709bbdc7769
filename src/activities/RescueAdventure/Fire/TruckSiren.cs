namespace Mobbi.RescueAdventure;

/// <summary>Component for a parked fire engine, whose siren and blue light are turned on with a tap for a few seconds.</summary>
public sealed class TruckSiren : BlockingTapResponse
{
    /// <summary>Blue light of the parked fire engine, shown while the siren sounds.</summary>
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
