namespace Mobbi.Zelt.BrickBuilding;

/// <summary>What a building stands on. Nobody can take it away.</summary>
public class BasePlate : BuildComponentProp
{
    public override bool IsAttached => true;

    protected override void OnStarted()
    {
        base.OnStarted();
        IsTouchable = false;
    }
}
