namespace Mobbi.RacingCars;

/// <summary>Disco ball that replaces the stage light while the radio is playing, and makes all spectators dance.</summary>
public sealed class DiscoBall_TRPY : MirrorBall
{
    public CubeMapLight discoBallShaderEffect = null!;
    public LightToggle_TRPY lightToggle = null!;
    public ParticleSystem discoParticles = null!;

    public override void Reveal()
    {
        lightToggle.Hide();
        base.Reveal();
        discoBallShaderEffect.SetOn(true);
        discoParticles.Play();
        foreach (var head in SceneController_TRPY.Instance.brickHeads)
        {
            if (head.IsDragging) continue;
            head.Settle(() => DanceEndlessly(head));
            head.IsTouchable = false;
        }
    }

    static void DanceEndlessly(BrickHead head)
    {
        if (head.IsAttached) head.BobUpAndDown(BrickHead.Endless);
        else head.Dance(BrickHead.Endless);
    }

    public override void Hide()
    {
        SceneController_TRPY.Instance.ResetTimeout();
        lightToggle.Reveal();
        base.Hide();
        discoBallShaderEffect.SetOn(false);
        discoParticles.Stop();
        foreach (var head in SceneController_TRPY.Instance.brickHeads)
        {
            if (!head.IsDragging) head.Settle();
        }
    }
}
