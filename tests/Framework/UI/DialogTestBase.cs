using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of dialogs. Records the answers of the player.</summary>
public abstract class DialogTestBase
{
    protected readonly NavigationService navigation;
    protected readonly DialogService dialogs;
    protected readonly List<string> events = [];

    protected DialogTestBase()
    {
        World.Start();
        navigation = NavigationService.Instance;
        ServiceContainer.AddService<INavigationService>(navigation);
        dialogs = DialogService.Instance;
    }

    protected int DialogCount => dialogs.Transform.Children.Count;

    /// <summary>Clicks a button of the dialog that was opened last.</summary>
    /// <param name="button">Name of the button.</param>
    protected void PressButton(string button)
    {
        dialogs.Transform.Children[^1].Object.Find(button)!.Get<UiButton>()!.Click();
        World.Step();
    }
}
