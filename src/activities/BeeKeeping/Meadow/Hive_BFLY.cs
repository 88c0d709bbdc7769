namespace Mobbi.BeeKeeping;

/// <summary>Takes the pollen of a bee that lands on it, and is glad of it.</summary>
public sealed class Hive_BFLY : Perch
{
    public AttachPoint attachPoint = null!;
    public ParticleSystem smallParticles = null!;

    static SceneController_BFLY Controller => SceneController_BFLY.Instance;

    protected override void HandleTap()
    {
        Sound.Restart(SFX.beee_bee_on_tap, Transform);
        Object.Animate("Wobble");
        Controller.bee.SetTargetAttachPoint(attachPoint);
    }

    protected override void OnStarted() => attachPoint.OnItemAttached += HandleItemAttached;

    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        if (item is not BeeKeepingBee_BFLY bee || Controller.pollen.TryDepositPollen() is not (not DepositType.None and var deposit))
            return;
        if (deposit == DepositType.Big) Controller.bigCelebrationParticles.RevealConfetti();
        else smallParticles.Play();
        bee.Celebrate(isBig: deposit == DepositType.Big);
    }
}
