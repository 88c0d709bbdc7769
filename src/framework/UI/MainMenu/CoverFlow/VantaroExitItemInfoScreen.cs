using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Vantaro;

/// <summary>Leaves the page about an activity.</summary>
public class VantaroExitItemInfoScreen : Component
{
    public void HideItemInfoScreen()
    {
        VantaroButtonManager.Instance?.ShowVantaroButton();
        ServiceContainer.GetService<INavigationService>()?.PopNavigationCommand();
    }
}
