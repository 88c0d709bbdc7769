using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>Offers to build the last model once more: a while after it is done, its picture becomes a button for that.</summary>
public class RedoPuzzle : Component
{
    const float Delay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Wired in the scene, as the next ones are: a model is to be built.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    public void HandlePuzzleFinished() => After(Delay, ChangeRefImage);

    public void HandleClickedAtRedoBtn()
    {
        if (canClickAtRedoBtn) ResetPuzzle();
    }

    public void ChangeRefImage()
    {
        Panel.ShowReferenceImage();
        Panel.ChangeReferenceImage(redoImage);
        canClickAtRedoBtn = true;
    }

    public void ResetPuzzle()
    {
        Controller.ResetPuzzle();
        Panel.RestartPuzzle();
        ShowModel();
        canClickAtRedoBtn = false;
    }

    static void ShowModel() => Panel.ChangeReferenceImage(Controller.buildBlueprints[Controller.CurrentLevel].referenceImage);
}
