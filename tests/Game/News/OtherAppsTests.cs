using Mobbi;
using Quillmark.CrossPromoUI;
using Quillmark.Device;

namespace Toybox.Game.Tests;

public sealed class OtherAppsTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Other_apps_require_the_age_gate_and_open_only_web_pages()
    {
        app.Start(FrontEnd.MenuScene);
        Screenshot.Save("Menu");
        NewsApp.Click("More");
        var views = Scenes.FindAll<CrosspromoProductView>();
        Assert.Equal(["Wool Farm", "Second", "Third"], views.Select(view => view.title.Text));
        Assert.Equal([false, true, false], views.Select(view => view.preorderTab.IsActive));
        Assert.Single(app.Server.requests, "GET campaigns");

        Screenshot.Save("Other apps");

        var opened = new List<string>();
        ExternalLinks.Opening += opened.Add;
        foreach (var (view, age) in new[] { (views[0], 4), (views[0], 40), (views[1], 40) })
        {
            view.Object.Get<UiButton>()!.Click();
            app.Play.Wait(.5f);
            foreach (char digit in $"{DateTime.Now.Year - age}") app.Play.Tap($"{digit}");
            app.Play.Wait(3);
        }
        Assert.Equal(["https://store.example/quillmark.woolfarm"], opened);

        app.Play.PressKey(Key.Back).Wait(1);
        Assert.False(views[0].Object.IsActiveInHierarchy);
        Assert.Equal(FrontEnd.MenuScene, Scenes.Active.Name);
    }
}
