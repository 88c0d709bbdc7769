namespace Mobbi.BeeKeeping;

/// <summary>Beehive in the meadow, where the bee lands to deposit its pollen and then dances.</summary>
public sealed class Hive_BFLY : Perch
{
    public AttachPoint attachPoint = null!;
    public ParticleSystem smallParticles = null!;

    static SceneController_BFLY Controller => SceneController_BFLY.Instance;

    protected override void OnStarted() => attachPoint.OnItemAttached += HandleItemAttached;

    protected override void HandleTap()
    {
        Sound.Restart(SFX.beee_bee_on_tap, Transform);
        Object.TriggerAnimation("Wobble");
        Controller.bee.SetTargetAttachPoint(attachPoint);
    }

    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        if (item is not BeeKeepingBee_BFLY bee) return;
        var deposit = Controller.pollen.TryDepositPollen();
        if (deposit == DepositType.None) return;
        bool isBig = deposit == DepositType.Big;
        if (isBig) Controller.bigCelebrationParticles.RevealConfetti();
        else smallParticles.Play();
        bee.Celebrate(isBig);
    }
}
