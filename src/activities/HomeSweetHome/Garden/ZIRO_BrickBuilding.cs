namespace Mobbi.HomeSweetHome;

/// <summary>The beds of the garden. Whoever builds there needs no invitation.</summary>
public sealed class ZIRO_BrickBuilding : BrickBuilding
{
    public override void OnBrickDragBegin(KiroBrick brick) => ZIRO_SceneController.Instance.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => ZIRO_SceneController.Instance.ResetTimeout();
}
