namespace Mobbi.HomeSweetHome;

/// <summary>A parent in the bedtime scene.</summary>
public sealed class Adult_GBTB : Tottle_HH
{
    /// <summary>Always false, since the parents also sit on high stools. They can stand up from there without a fall.</summary>
    public override bool IsInAir => false;

    /// <summary>Also smiles and laughs if the hands are full.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        if (!IsHoldingProp) return;
        SetTemporaryObjectOfInterest(Camera.For(this).Transform, 2, true);
        PushExpression(HumanExpression.Happy, 2, true);
        Sound.PlayIfIdle(VO.character_laugh, Transform);
    }
}
