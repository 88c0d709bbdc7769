namespace Mobbi.HomeSweetHome;

/// <summary>Mother or father in the bedtime sub-scene.</summary>
public sealed class Adult_GBTB : Tottle_HH
{
    /// <summary>Always false. Otherwise, a parent sitting on a high stool would count as falling.</summary>
    public override bool IsInAir => false;

    /// <summary>Responds to a tap. The parent smiles and laughs even while holding the guitar or the book.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        if (!IsHoldingProp) return;
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 2, overrideCurrent: true);
        PushExpression(HumanExpression.Happy, duration: 2, overwritePreviousExpressions: true);
        Sound.PlayIfIdle(VO.character_laugh, Transform);
    }
}
