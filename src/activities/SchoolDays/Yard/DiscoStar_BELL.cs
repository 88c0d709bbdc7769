namespace Mobbi.SchoolDays;

/// <summary>The star that begins the disco once everybody is out in the yard, and ends it.</summary>
public sealed class DiscoStar_BELL : AbstractTappable
{
    // Seconds between two taps that count.
    const float Pause = 5;

    public List<ParticleSystem> starParticles = [];
    public DiscoBall discoBall = null!;
    public DiscoLight discoLight = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Ball and light of a disco that has ended.</summary>
    public void StopDisco()
    {
        foreach (var sparks in starParticles) sparks.Stop();
        discoLight.ResetColor();
        discoBall.Hide();
    }

    protected override void OnStarted()
    {
        discoBall.OnColorChange += discoLight.FlashColor;
        discoBall.OnTap += static endsDisco =>
        {
            if (!endsDisco) return;
            Yard.ResetTimeout();
            Yard.StopDisco();
        };
    }

    protected override void HandleTap()
    {
        if (!Yard.CanStartDisco)
        {
            // As long as there is nobody to dance, it only sways.
            Transform.PunchRotation(new(0, 0, 25), 1, 4);
            Sound.Restart(SFX.default_star_ping, Transform);
            return;
        }
        Yard.ResetTimeout();
        IsTouchable = false;
        CallAfter(Pause, () => IsTouchable = true);
        if (Yard.IsDiscoDancing)
        {
            Yard.StopDisco();
            return;
        }
        foreach (var sparks in starParticles) sparks.Play();
        discoBall.Reveal();
        Yard.StartDisco();
    }
}
