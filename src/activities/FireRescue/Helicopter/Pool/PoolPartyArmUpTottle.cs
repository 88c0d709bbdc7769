namespace Mobbi.FireRescue;

/// <summary>Holds its left arm up.</summary>
public sealed class PoolPartyArmUpTottle : PoolPartyTottle
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetLeftArmLiftAmount(.5f);
    }
}
