namespace Mobbi.HomeSweetHome;

/// <summary>The buildings of the vegetable garden. While the player moves a brick, the scene does not prompt.</summary>
public sealed class ZIRO_BrickBuilding : BrickBuilding
{
    public override void OnBrickDragBegin(KiroBrick brick) => ZIRO_SceneController.Instance.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => ZIRO_SceneController.Instance.ResetTimeout();
}
