namespace Mobbi.HomeSweetHome;

/// <summary>Component for the brick buildings in the vegetable garden. While the player is dragging a brick, no hints are shown.</summary>
public sealed class ZIRO_BrickBuilding : BrickBuilding
{
    public override void OnBrickDragBegin(KiroBrick brick) => ZIRO_SceneController.Instance.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => ZIRO_SceneController.Instance.ResetTimeout();
}
