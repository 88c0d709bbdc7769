using Mobbi;
using Quillmark.CrossPromoUI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

public sealed class OtherAppsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Other_apps_are_listed_until_the_back_key_is_pressed()
    {
        var views = OpenOtherApps();
        Assert.Equal(["Wool Farm", "Second", "Third"], views.Select(view => view.title.Text));
        Assert.Equal([false, true, false], views.Select(view => view.preorderTab.IsActive));
        Assert.Single(app.Server.requests, "GET campaigns");

        Screenshot.Save("Other apps");

        app.Play.PressKey(Key.Back).Wait(1);
        Assert.False(views[0].Object.IsActiveInHierarchy);
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
    }

    [Fact]
    public void Other_apps_require_the_age_gate_and_open_only_web_pages()
    {
        var views = OpenOtherApps();
        var openedPages = new List<string>();
        ExternalLinks.Opening += openedPages.Add;

        OpenStorePage(views[0], age: 4);
        Assert.Empty(openedPages);

        OpenStorePage(views[0], age: 40);
        OpenStorePage(views[1], age: 40);
        Assert.Equal(["https://store.example/quillmark.woolfarm"], openedPages);
    }

    List<CrosspromoProductView> OpenOtherApps()
    {
        app.Start(FrontEnd.MenuScene);
        Screenshot.Save("Menu");
        NewsApp.Click("More");
        return Scenes.FindAll<CrosspromoProductView>();
    }

    void OpenStorePage(CrosspromoProductView view, int age)
    {
        view.Require<UiButton>().Click();
        app.Play.Wait(.5f);
        foreach (char digit in $"{DateTime.Now.Year - age}") app.Play.Tap($"{digit}");
        app.Play.Wait(3);
    }
}
