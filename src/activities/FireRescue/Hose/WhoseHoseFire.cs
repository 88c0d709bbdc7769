namespace Mobbi.FireRescue;

/// <summary>Winning target of the hose puzzle: a fire on a balcony. Extinguishing it completes the level.</summary>
sealed class WhoseHoseFire : FR_Fire, IWhoseHoseWinningTarget
{
    const float ExtinguishSeconds = 5;

    public ParticleSystem smoke = null!;

    /// <summary>Sparkle effect that highlights the fire in the first level.</summary>
    public ParticleSystem highlight = null!;

    Transform IWhoseHoseWinningTarget.transform => Transform;

    SceneObject IWhoseHoseWinningTarget.gameObject => Object;

    static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public void ShowHighlight() => highlight.Play();

    public void HideHighlight() => highlight.Stop();

    public override void HandleHitByWater()
    {
        Game.ResetTimeout();
        HideHighlight();
        if (isExtinguishing) return;
        smoke.Play();
        Game.PlayAudio(WhoseHoseSceneController.AudioId.WaterOnFireStart);
        Extinguish(ExtinguishSeconds, static () => Game.PlayAudio(WhoseHoseSceneController.AudioId.WaterOnFireEnd));
    }
}
