using Quillmark.Core;
using Quillmark.UI;

namespace Mobbi.UI;

/// <summary>Confirmation dialog for quitting the app from the main menu.</summary>
sealed class ExitPrompt(MainMenu menu)
{
    // Delay after which the dialog can be opened again, in seconds. Without it, the key that closes the dialog could reopen it.
    const float ReopenDelay = .25f;

    bool isExitPromptOpen;

    public bool IsOpen => isExitPromptOpen;

    public void Show()
    {
        isExitPromptOpen = true;
        string question = Languages.Translate("UI/ui_exit_prompt");
        ServiceContainer.GetService<IDialogService>()?.ShowUserDialog(question, DialogButtonOptions.YesNo, HandleAnswer);
    }

    void HandleAnswer(DialogResult answer)
    {
        if (answer == DialogResult.Yes) World.Quit();
        if (menu.IsAlive) menu.After(ReopenDelay, () => isExitPromptOpen = false);
    }
}
