using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Vantaro;

/// <summary>Closes the information screen of an activity (mini-game).</summary>
public class VantaroExitItemInfoScreen : Component
{
    public void HideItemInfoScreen()
    {
        VantaroButtonManager.Instance?.ShowVantaroButton();
        ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }
}
