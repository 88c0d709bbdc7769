namespace Mobbi.HomeSweetHome;

/// <summary>Brick building in the vegetable garden. Suppresses idle prompts while the player is dragging a brick.</summary>
public sealed class ZIRO_BrickBuilding : BrickBuilding
{
    public override void OnBrickDragBegin(KiroBrick brick) => ZIRO_SceneController.Instance.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => ZIRO_SceneController.Instance.ResetTimeout();
}
