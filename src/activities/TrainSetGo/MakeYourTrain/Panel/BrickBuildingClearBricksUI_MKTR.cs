using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Vacuum button in the building yard, which removes all bricks. Visible while the brick shelf is open.</summary>
public class BrickBuildingClearBricksUI_MKTR : BrickBuildingClearBricksUI
{
    protected override void OnStarted() => HideUI();

    public void ShowUI()
    {
        IsInteractable = true;
        StartFading();
    }

    public void HideUI()
    {
        IsInteractable = false;
        StopFading();
    }
}
