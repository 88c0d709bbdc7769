using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>
/// Redo button for building the last brick model again. The picture panel turns into this button some seconds after the model is finished.
/// </summary>
public class RedoPuzzle : Component
{
    const float ButtonDelay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Shows the picture of the next model on the panel. Called when the puzzle scene starts.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    static void ShowModel() => Panel.ChangeReferenceImage(Controller.NextBlueprint.referenceImage);

    /// <summary>Turns the picture panel into a redo button after a delay. Called when the player has finished the last model.</summary>
    public void HandlePuzzleFinished() => After(ButtonDelay, ChangeRefImage);

    /// <summary>Restarts the last model if the picture panel is currently the redo button. Called when the player taps the panel.</summary>
    public void HandleClickedAtRedoBtn()
    {
        if (canClickAtRedoBtn) ResetPuzzle();
    }

    /// <summary>Turns the picture panel into a redo button.</summary>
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
}
