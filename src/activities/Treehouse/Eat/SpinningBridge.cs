namespace Mobbi.Treehouse;

/// <summary>Bridge that spins about its long axis when tapped, along with any figure on it.</summary>
public sealed class SpinningBridge : BaseProp
{
    const float Seconds = 1.95f;
    const int Turns = 4;

    public AttachPoint bridgeAttachPoint = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = false;
    }

    protected override void HandleTap()
    {
        IsTouchable = false;
        Sound.PlayIfIdle(SFX.th_bridge_spin, Transform);
        if (bridgeAttachPoint.Attached is Tottle_TH figure)
        {
            bool isAdult = figure.TottleType == Tottle_TH.FigType.Adult;
            Sound.PlayIfIdle(isAdult ? VO.th_grandma_spin : VO.character_weee, figure.Transform);
        }
        var restRotation = Transform.LocalRotation;
        Over(Seconds, progress =>
        {
            // The squared progress makes the bridge accelerate.
            float angle = 360 * Turns * progress * progress;
            Transform.LocalRotation = restRotation * Angle.Euler(angle, 0, 0);
        }, onComplete: () =>
        {
            Transform.LocalRotation = restRotation;
            IsTouchable = true;
            (bridgeAttachPoint.Attached as Tottle_TH)?.ResetNeck();
        });
    }
}
