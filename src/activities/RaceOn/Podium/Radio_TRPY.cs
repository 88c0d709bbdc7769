namespace Mobbi.RacingCars;

/// <summary>Radio that starts or stops a disco when tapped. Returns to its place after a drag.</summary>
public sealed class Radio_TRPY : BaseProp
{
    public ParticleSystem particles = null!;
    public Animator animator = null!;
    public DiscoBall_TRPY discoBall = null!;

    public bool IsPlaying { get; private set; }

    /// <summary>Toggles the disco.</summary>
    public void Play()
    {
        if (IsPlaying) Stop();
        else StartDisco();
    }

    public void Stop()
    {
        StopSound(SFX.rcrs_boombox_disco);
        SetPlaying(false);
        discoBall.Hide();
        particles.Stop();
    }

    protected override void HandleTap() => Play();

    void StartDisco()
    {
        PlaySound(SFX.rcrs_boombox_disco);
        SetPlaying(true);
        discoBall.Reveal();
        particles.Play();
        // A second tap may come while the radio is still in the air. Put it down first, so that it wobbles around its resting position.
        Tweening.CompleteNow(Transform);
        Transform.Wobble().While(() => !IsDragging);
    }

    void SetPlaying(bool isPlaying)
    {
        IsPlaying = isPlaying;
        animator.SetBool("Playing", isPlaying);
    }
}
