namespace Mobbi.DoctorDoctor;

/// <summary>Warning lamp on the X-ray box.</summary>
sealed class HeartbeatXRaySiren : Component
{
    /// <summary>Bright dome with a glow. Covers the dark dome while the lamp is on.</summary>
    public Transform lightRenderer = null!;

    public ParticleSystem flashParticles = null!;

    public void TurnOn()
    {
        lightRenderer.SetShown(true);
        Flash();
    }

    public void TurnOff() => lightRenderer.SetShown(false);

    public void Flash()
    {
        if (!flashParticles.IsPlaying) flashParticles.Play();
    }
}
