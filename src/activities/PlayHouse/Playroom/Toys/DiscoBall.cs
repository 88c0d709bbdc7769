namespace Mobbi.PlayHouse;

/// <summary>Disco ball that replaces the playroom lamp while the radio is playing, and darkens the room.</summary>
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
