using Mobbi.CreativeBuilding;

namespace Mobbi;

/// <summary>
/// Component that allows the player to build the last model again. Some seconds after it is finished, the picture panel becomes a button
/// for this.
/// </summary>
public class RedoPuzzle : Component
{
    const float Delay = 6;

    public Texture? redoImage;

    bool canClickAtRedoBtn;

    static FreeBuildController Controller => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    /// <summary>Shows the picture of the model on the panel. Called when the player starts to build a model.</summary>
    public void HandlePuzzleStarted() => ShowModel();

    /// <summary>
    /// Turns the panel into a button for building the model again, after a delay. Called when the player has finished the last model.
    /// </summary>
    public void HandlePuzzleFinished() => After(Delay, ChangeRefImage);

    /// <summary>Restarts the last model if the panel is currently a button for this. Called when the player taps the panel.</summary>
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
