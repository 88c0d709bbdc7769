namespace Mobbi.PlayHouse;

/// <summary>
/// Component for a disco ball that replaces the playroom's lamp while the radio is playing. The room is darker during this time.
/// </summary>
sealed class DiscoBall : MirrorBall
{
    public DiscoBallShaderEffect discoBallShaderEffect = null!;
    public LightToggle lightToggle = null!;
    public LightingZone stage = null!;
    public LightingPreset defaultLighting = null!;
    public LightingPreset discoLighting = null!;

    public DiscoBall() => dropBounce = .75f;

    public override void Reveal()
    {
        lightToggle.Hide();
        base.Reveal();
        discoBallShaderEffect.SetOn(true);
        stage.FadeTo(discoLighting, lowerSeconds);
    }

    public override void Hide()
    {
        lightToggle.Reveal();
        base.Hide();
        discoBallShaderEffect.SetOn(false);
        stage.FadeTo(defaultLighting, lowerSeconds);
    }
}
