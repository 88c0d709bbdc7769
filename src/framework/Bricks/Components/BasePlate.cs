namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Base plate of a building area, which the player cannot move.</summary>
public class BasePlate : BuildComponentProp
{
    public override bool IsAttached => true;

    protected override void OnStarted()
    {
        base.OnStarted();
        IsTouchable = false;
    }
}
