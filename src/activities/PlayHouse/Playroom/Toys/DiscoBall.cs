namespace Mobbi.PlayHouse;

/// <summary>The disco ball. It replaces the lamp while the radio is playing, and the room is darker meanwhile.</summary>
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
        discoBallShaderEffect.SetEffect(true);
        stage.FadeTo(discoLighting, lowerSeconds);
    }

    public override void Hide()
    {
        lightToggle.Reveal();
        base.Hide();
        discoBallShaderEffect.SetEffect(false);
        stage.FadeTo(defaultLighting, lowerSeconds);
    }
}
