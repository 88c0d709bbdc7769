namespace Mobbi.DoctorDoctor;

/// <summary>The lamp on the X-ray box.</summary>
sealed class HeartbeatXRaySiren : Component
{
    /// <summary>The lit dome and its glow, over the dark one.</summary>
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
