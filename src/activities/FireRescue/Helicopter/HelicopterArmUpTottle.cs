namespace Mobbi.FireRescue;

/// <summary>Figure at a helicopter mission that keeps its right arm raised.</summary>
public class HelicopterArmUpTottle : HelicopterSceneTottle
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetRightArmLiftAmount(.5f);
    }
}
