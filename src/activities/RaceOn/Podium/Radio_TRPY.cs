namespace Mobbi.RacingCars;

/// <summary>A tap makes a disco of the prize-giving, and the next one ends it. Dropped anywhere, it hops back.</summary>
public sealed class Radio_TRPY : BaseProp
{
    public ParticleSystem particles = null!;
    public Animator animator = null!;
    public DiscoBall_TRPY discoBall = null!;

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (IsPlaying)
        {
            Stop();
            return;
        }
        PlaySound(SFX.rcrs_boombox_disco);
        Show(true);
        discoBall.Reveal();
        particles.Play();
        // From where it stands, also when it is tapped again in the air.
        Tweening.Finish(Transform);
        Transform.Wobble().While(() => !IsDragging);
    }

    public void Stop()
    {
        StopSound(SFX.rcrs_boombox_disco);
        Show(false);
        discoBall.Hide();
        particles.Stop();
    }

    protected override void HandleTap() => Play();

    void Show(bool playing)
    {
        IsPlaying = playing;
        animator.SetBool("Playing", playing);
    }
}
