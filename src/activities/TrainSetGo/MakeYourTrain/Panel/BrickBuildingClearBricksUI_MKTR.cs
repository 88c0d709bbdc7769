using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>The vacuum of the yard. It comes with the open shelf, and is gone at once when that closes.</summary>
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
