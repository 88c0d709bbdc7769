using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>
/// Component for the redo button, with which the player builds the last brick model again. Some seconds after the model is finished, the
/// picture panel turns into this button.
/// </summary>
public class RedoPuzzle : Component
{
    const float ButtonDelay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Called when the player starts to build a model: shows its picture on the panel.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    static void ShowModel() => Panel.ChangeReferenceImage(Controller.NextBlueprint.referenceImage);

    /// <summary>Called when the player has finished the last model: after a delay, turns the picture panel into a redo button.</summary>
    public void HandlePuzzleFinished() => After(ButtonDelay, ChangeRefImage);

    /// <summary>
    /// Called when the player taps the picture panel. Restarts the last model if the panel is currently acting as the redo button.
    /// </summary>
    public void HandleClickedAtRedoBtn()
    {
        if (canClickAtRedoBtn) ResetPuzzle();
    }

    /// <summary>Shows the redo icon on the picture panel.</summary>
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
