namespace Mobbi.RacingCars;

/// <summary>A tap makes a disco of the prize-giving, and the next one ends it.</summary>
public sealed class Radio_TRPY : AbstractTappable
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
        Transform.Wobble();
    }

    public void Stop()
    {
        StopSound(SFX.rcrs_boombox_disco);
        Show(false);
        discoBall.Hide();
        particles.Stop();
    }

    protected override void HandleTap()
    {
        SceneController_TRPY.Instance.ResetTimeout();
        Play();
    }

    void Show(bool playing)
    {
        IsPlaying = playing;
        animator.SetBool("Playing", playing);
    }
}
