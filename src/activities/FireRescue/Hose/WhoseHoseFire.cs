namespace Mobbi.FireRescue;

/// <summary>
/// Target of the hose puzzle: a fire on a balcony. The player extinguishes it with water from a spout, which completes the level.
/// </summary>
sealed class WhoseHoseFire : FR_Fire, IWhoseHoseWinningTarget
{
    const float ExtinguishSeconds = 5;

    public ParticleSystem smoke = null!;

    /// <summary>Particle system for the sparkles that highlight the fire in the first level.</summary>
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
