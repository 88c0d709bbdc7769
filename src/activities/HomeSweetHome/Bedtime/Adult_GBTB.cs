namespace Mobbi.HomeSweetHome;

/// <summary>A parent, who gets off a stool as easily as off the floor.</summary>
public sealed class Adult_GBTB : Tottle_HH
{
    public override bool IsInAir => false;

    /// <summary>With both hands full it still has a smile for whoever taps.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        if (!IsHoldingProp) return;
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 2, true);
        PushExpression(HumanExpression.Happy, 2, true);
        Sound.PlayIfIdle(VO.character_laugh, Transform);
    }
}
