/*
 * Starts the app in the parents' area and gives tests access to its menu, title, settings and
 * pages. The static members search the running scenes at each call, so they work only after an
 * instance has been created.
 */
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game.Tests;

/// <summary>Test fixture that runs the app and opens the parents' area.</summary>
sealed class ParentsArea
{
    public ParentsArea()
    {
        AppSetup.Initialise();
        Play = PlaySession.Open(FrontEnd.ParentsScene).Wait(.5f);
    }

    public static MenuButtonPanel Menu => Scenes.FindFirst<MenuButtonPanel>()!;

    /// <summary>Title of the open page.</summary>
    public static string Title => Scenes.FindFirst<ParentCenter>()!.Object.Find("Title")!.Get<UiLabel>()!.Text;

    public static SettingsService Settings => ServiceContainer.GetService<SettingsService>()!;

    public PlaySession Play { get; }

    /// <summary>
    /// Fails the test if there is no such component, and also if there are several.
    /// </summary>
    public static T FindSingle<T>() where T : Component => Assert.Single(Scenes.FindAll<T>());

    /// <summary>
    /// The page's number is the index of its tab, so the enum must keep the order of the tabs. The
    /// wait lets the page change finish.
    /// </summary>
    public void Open(ParentsPage page)
    {
        Menu.tabs[(int)page].button.Click();
        Play.Wait(.4f);
    }
}
