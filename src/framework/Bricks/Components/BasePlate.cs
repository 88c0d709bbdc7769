namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Immovable base plate of a building area.</summary>
public class BasePlate : BuildComponentProp
{
    public override bool IsAttached => true;

    protected override void OnStarted()
    {
        base.OnStarted();
        IsTouchable = false;
    }
}
