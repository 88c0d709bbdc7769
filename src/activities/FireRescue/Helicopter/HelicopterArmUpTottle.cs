namespace Mobbi.FireRescue;

/// <summary>Holds its right arm up.</summary>
public class HelicopterArmUpTottle : HelicopterSceneTottle
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        animator.SetRightArmLiftAmount(.5f);
    }
}
