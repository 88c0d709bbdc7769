namespace Mobbi.Treehouse;

/// <summary>Turns over and over when it is tapped, with whoever stands on it, and lies just as before.</summary>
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
            Sound.PlayIfIdle(figure.TottleType == Tottle_TH.FigType.Adult ? VO.th_grandma_spin : VO.character_weee, figure.Transform);
        var rest = Transform.LocalRotation;
        // Slow at first, and faster and faster.
        Over(Seconds, progress => Transform.LocalRotation = rest * Angle.Euler(360 * Turns * progress * progress, 0, 0), () =>
        {
            Transform.LocalRotation = rest;
            IsTouchable = true;
            (bridgeAttachPoint.Attached as Tottle_TH)?.ResetNeck();
        });
    }
}
