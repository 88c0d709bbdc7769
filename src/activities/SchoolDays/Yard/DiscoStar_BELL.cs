namespace Mobbi.SchoolDays;

/// <summary>Component for a star on the wall of the school yard. When all figures are in the yard, a tap starts or ends a disco.</summary>
public sealed class DiscoStar_BELL : AbstractTappable
{
    /// <summary>Cooldown after a disco has started or ended, in seconds. The star ignores taps in the meantime.</summary>
    const float TapCooldown = 5;

    public List<ParticleSystem> starParticles = [];
    public DiscoBall discoBall = null!;
    public DiscoLight discoLight = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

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

    /// <summary>Stops the disco: hides the disco ball, and resets the lighting and the particle effects.</summary>
    public void StopDisco()
    {
        foreach (var sparks in starParticles) sparks.Stop();
        discoLight.ResetColor();
        discoBall.Hide();
    }

    protected override void HandleTap()
    {
        if (!Yard.CanStartDisco)
        {
            ShowDiscoUnavailable();
            return;
        }
        Yard.ResetTimeout();
        IsTouchable = false;
        CallAfter(TapCooldown, () => IsTouchable = true);
        if (Yard.IsDiscoDancing) Yard.StopDisco();
        else StartDisco();
    }

    // Makes the star swing. Called for taps until all figures are in the yard.
    void ShowDiscoUnavailable()
    {
        Transform.PunchRotation(new(0, 0, 25), seconds: 1, vibrato: 4);
        Sound.Restart(SFX.default_star_ping, Transform);
    }

    void StartDisco()
    {
        foreach (var sparks in starParticles) sparks.Play();
        discoBall.Reveal();
        Yard.StartDisco();
    }
}
