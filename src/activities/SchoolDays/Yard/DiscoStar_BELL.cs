namespace Mobbi.SchoolDays;

/// <summary>Star on the schoolyard wall that starts or stops a disco when tapped. Only works while all figures are in the yard.</summary>
public sealed class DiscoStar_BELL : AbstractTappable
{
    /// <summary>Cooldown between taps that start or stop the disco, in seconds.</summary>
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

    /// <summary>Stops the disco effects: hides the disco ball, and resets the lighting and the star's particles.</summary>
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
