namespace Mobbi.SchoolDays;

/// <summary>Star on the wall. A tap starts or ends a disco while everybody is in the yard.</summary>
public sealed class DiscoStar_BELL : AbstractTappable
{
    /// <summary>Time during which the star ignores taps after it has started or ended a disco, in seconds.</summary>
    const float TapCooldown = 5;

    public List<ParticleSystem> starParticles = [];
    public DiscoBall discoBall = null!;
    public DiscoLight discoLight = null!;

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Hides the disco ball, and resets light and particles.</summary>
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
            // Before everybody is in the yard, the star only swings.
            Transform.PunchRotation(new(0, 0, 25), 1, 4);
            Sound.Restart(SFX.default_star_ping, Transform);
            return;
        }
        Yard.ResetTimeout();
        IsTouchable = false;
        CallAfter(TapCooldown, () => IsTouchable = true);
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
