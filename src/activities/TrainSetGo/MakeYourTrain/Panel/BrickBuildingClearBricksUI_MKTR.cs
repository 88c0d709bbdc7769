using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Component for the vacuum cleaner button of the building yard, which removes all bricks. It is visible while the brick shelf is open.
/// </summary>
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
