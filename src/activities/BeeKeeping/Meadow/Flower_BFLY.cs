namespace Mobbi.BeeKeeping;

/// <summary>Flower that gives its pollen to the bee after a short time. Then it spins until it has new pollen.</summary>
public sealed class Flower_BFLY : Perch
{
    const float CollectSeconds = 2;
    const float CoolDownSeconds = 30;
    const float SpinSpeed = 200;

    public AttachPoint attachPoint = null!;

    /// <summary>Particle system for the sparkles that show that the flower has pollen.</summary>
    public ParticleSystem flowerEnabledParticles = null!;

    public ParticleSystem pollenCollectedParticles = null!;

    /// <summary>Renderer of the spinning petals, which get a random colour each time the player enters the scene.</summary>
    public ModelRenderer petals = null!;

    public bool HasPollen { get; private set; } = true;

    static SceneController_BFLY Controller => SceneController_BFLY.Instance;

    protected override void OnStarted()
    {
        attachPoint.OnItemAttached += HandleItemAttached;
        attachPoint.OnItemDetached += HandleItemDetached;
    }

    protected override void HandleTap()
    {
        Sound.Restart("sfx_flower", Transform);
        Object.TriggerAnimation("Wobble");
        // The bee does not leave the hive on its own. The player must lead it.
        bool isBeeAtHome = Controller.hive.attachPoint.IsOccupiedBy(Controller.bee);
        if (isBeeAtHome) Controller.ShowHintAt(this);
        else Controller.bee.SetTargetAttachPoint(attachPoint);
    }

    protected override void OnUpdate()
    {
        if (!HasPollen) SpinPetals();
    }

    void SpinPetals() => petals.Transform.LocalRotation *= Angle.Euler(0, SpinSpeed * Time.Delta, 0);

    // Makes the bee collect the flower's pollen. The bee receives it after a short time, even if it leaves early.
    void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        flowerEnabledParticles.Object.IsActive = false;
        After(CollectSeconds, FinishCollectingPollen);
        Controller.beeNavigationController.SetInputActive(false);
    }

    void FinishCollectingPollen()
    {
        attachPoint.Detach(Controller.bee);
        Controller.beeNavigationController.SetInputActive(true);
        Controller.pollen.AddPollen(1);
        pollenCollectedParticles.Play();
    }

    void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        Controller.bee.RemoveAttachPoint(attachPoint);
        HasPollen = false;
        After(CoolDownSeconds, ResetFlower);
    }

    void ResetFlower()
    {
        flowerEnabledParticles.Object.IsActive = true;
        HasPollen = true;
        Controller.bee.AddAttachPoint(attachPoint);
    }
}
