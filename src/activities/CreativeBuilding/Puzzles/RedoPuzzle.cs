using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>
/// Lets the player build the latest model again. Some seconds after the model is finished, its picture becomes a button for this.
/// </summary>
public class RedoPuzzle : Component
{
    const float Delay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Called when the player starts with a model.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    /// <summary>Called when the player has finished the last model.</summary>
    public void HandlePuzzleFinished() => After(Delay, ChangeRefImage);

    /// <summary>Called when the picture panel is tapped.</summary>
    public void HandleClickedAtRedoBtn()
    {
        if (canClickAtRedoBtn) ResetPuzzle();
    }

    /// <summary>Changes the picture of the panel to that of the button.</summary>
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
