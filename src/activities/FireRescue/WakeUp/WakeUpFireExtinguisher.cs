using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>Fire extinguisher on the wall of the fire station. Sprays foam when tapped while a figure is holding it.</summary>
sealed class WakeUpFireExtinguisher : BaseProp
{
    const float SpraySeconds = 2;

    // Local position of the fire extinguisher in a figure's hand. Chosen so that the hand holds the handle.
    static readonly Vector3 positionInHand = new(0, -1.05f, .1f);

    /// <summary>The fire extinguisher's attach point on the wall.</summary>
    public AttachPoint originAttachPoint = null!;

    public ParticleSystem particles = null!;

    Coroutine? spraying;

    public bool IsHeld => IsAttached && AttachPoint != originAttachPoint;

    public void TurnOn()
    {
        Firehouse.PlayAudio(AudioId.StartFireExtinguisher);
        particles.Play();
    }

    public void TurnOff()
    {
        Firehouse.PlayAudio(AudioId.StopFireExtinguisher);
        particles.Stop();
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        if (point != originAttachPoint) Transform.LocalPosition = positionInHand;
        base.HandleAttachedToPoint(point);
    }

    protected override void OnStarted()
    {
        AttachToPoint(originAttachPoint);
        base.OnStarted();
    }

    protected override void HandleTap()
    {
        Firehouse.ResetTimeout();
        Object.TriggerAnimation("Wobble");
        if (!IsHeld)
        {
            Sound.Play("metal_knock", Transform);
            return;
        }
        TurnOn();
        After(ref spraying, SpraySeconds, () =>
        {
            if (!Firehouse.IsAlarmSounding) TurnOff();
        });
    }
}
