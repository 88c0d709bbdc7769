using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>
/// Allows the player to build the last model again. Some seconds after it is finished, the picture panel becomes a button for this.
/// </summary>
public class RedoPuzzle : Component
{
    const float Delay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Called when the player starts to build a model.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    /// <summary>Called when the player has finished the last model.</summary>
    public void HandlePuzzleFinished() => After(Delay, ChangeRefImage);

    /// <summary>Called when the player taps the picture panel.</summary>
    public void HandleClickedAtRedoBtn()
    {
        if (canClickAtRedoBtn) ResetPuzzle();
    }

    /// <summary>Shows the button's picture on the panel.</summary>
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
