namespace Mobbi.HomeSweetHome;

/// <summary>Component for the mother or the father in the bedtime sub-scene.</summary>
public sealed class Adult_GBTB : Tottle_HH
{
    /// <summary>Always false, because a parent who sits on a high stool would otherwise count as falling.</summary>
    public override bool IsInAir => false;

    /// <summary>Makes the parent smile and laugh, even if both hands are full.</summary>
    protected override void HandleTap()
    {
        base.HandleTap();
        if (!IsHoldingProp) return;
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 2, overrideCurrent: true);
        PushExpression(HumanExpression.Happy, duration: 2, overwritePreviousExpressions: true);
        Sound.PlayIfIdle(VO.character_laugh, Transform);
    }
}
