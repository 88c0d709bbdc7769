using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>Hangs on the wall. In somebody's hand it sprays at a tap.</summary>
sealed class WakeUpFireExtinguisher : BaseProp
{
    const float SpraySeconds = 2;

    /// <summary>Its place on the wall.</summary>
    public AttachPoint originAttachPoint = null!;

    public ParticleSystem particles = null!;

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

    protected override void OnStarted()
    {
        AttachToPoint(originAttachPoint);
        base.OnStarted();
    }

    protected override void HandleTap()
    {
        Firehouse.ResetTimeout();
        Object.Act("Wobble");
        if (!IsHeld) return;
        TurnOn();
        After(SpraySeconds, () =>
        {
            if (!Firehouse.IsSounding) TurnOff();
        });
    }
}
