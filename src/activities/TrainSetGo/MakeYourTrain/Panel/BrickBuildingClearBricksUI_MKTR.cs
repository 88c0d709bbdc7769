using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The vacuum button of the yard, which removes all bricks. It appears when the brick shelf opens, and disappears at once when the shelf
/// closes.
/// </summary>
public class BrickBuildingClearBricksUI_MKTR : BrickBuildingClearBricksUI
{
    public void ShowUI()
    {
        displayClearBricksUI = true;
        IsInteractable = true;
        Restart(ref showing, DisplayClearBricksUI());
    }

    public void HideUI()
    {
        displayClearBricksUI = false;
        IsInteractable = false;
        showing.Stop(this);
        ResetClearBricksUI();
    }

    protected override void OnStarted() => HideUI();
}
