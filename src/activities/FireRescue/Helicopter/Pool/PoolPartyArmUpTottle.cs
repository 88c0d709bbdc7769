namespace Mobbi.FireRescue;

/// <summary>Pool guest who keeps the left arm raised.</summary>
public sealed class PoolPartyArmUpTottle : PoolPartyTottle
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetLeftArmLiftAmount(.5f);
    }
}
