namespace Mobbi.HomeSweetHome;

/// <summary>Buildings of the vegetable garden. While the player is dragging a brick, the sub-scene gives no hints.</summary>
public sealed class ZIRO_BrickBuilding : BrickBuilding
{
    public override void OnBrickDragBegin(KiroBrick brick) => ZIRO_SceneController.Instance.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => ZIRO_SceneController.Instance.ResetTimeout();
}
