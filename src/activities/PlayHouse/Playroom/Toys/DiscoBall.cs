namespace Mobbi.PlayHouse;

/// <summary>The disco ball, which takes the lamp's place while the radio plays. The room darkens for its spots.</summary>
sealed class DiscoBall : MirrorBall
{
    public DiscoBallShaderEffect discoBallShaderEffect = null!;
    public LightToggle lightToggle = null!;
    public LightingZone stage = null!;
    public LightingPreset usualMood = null!, discoMood = null!;

    public DiscoBall() => dropBounce = .75f;

    public override void Reveal()
    {
        lightToggle.Hide();
        base.Reveal();
        discoBallShaderEffect.SetEffect(true);
        stage.FadeTo(discoMood, lowerSeconds);
    }

    public override void Hide()
    {
        lightToggle.Reveal();
        base.Hide();
        discoBallShaderEffect.SetEffect(false);
        stage.FadeTo(usualMood, lowerSeconds);
    }
}
