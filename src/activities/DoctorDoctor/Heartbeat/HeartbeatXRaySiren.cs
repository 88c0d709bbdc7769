namespace Mobbi.DoctorDoctor;

/// <summary>Warning lamp on top of the X-ray box.</summary>
sealed class HeartbeatXRaySiren : Component
{
    /// <summary>Transform of the lamp's glowing dome, which covers the dark dome while the lamp is on.</summary>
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
