using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>The button with the vacuum. It comes and goes with the panel, and asks nobody else whether the child is here.</summary>
public class BrickBuildingClearBricksUI_MKTR : BrickBuildingClearBricksUI
{
    public void ShowUI()
    {
        IsInteractable = true;
        enableUICoroutine.Stop(this);
        enableUICoroutine = Run(DisplayClearBricksUI());
    }

    public void HideUI()
    {
        IsInteractable = displayClearBricksUI = false;
        enableUICoroutine.Stop(this);
        ResetClearBricksUI();
    }

    protected override void OnStarted() => HideUI();

    protected override IEnumerator<Wait> DisplayClearBricksUI()
    {
        (displayClearBricksUI, sceneCheck) = (true, null);
        return base.DisplayClearBricksUI();
    }
}
