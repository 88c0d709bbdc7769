using Mobbi;
using Mobbi.UI;
using Quillmark.AnnouncementsUI;

namespace Toybox.Game.Tests;

public sealed class NewsListTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Swipe_snaps_to_the_next_news_and_the_play_button_opens_its_activity()
    {
        app.Start();
        NewsApp.Click("All news");
        var list = Scenes.FindFirst<AnnouncementsPanel>()!;
        Assert.Equal([true, false], Scenes.FindAll<AnnouncementPanelElement>().Select(card => card.playButton.Object.IsActive));
        Assert.Equal("All <b>aboard</b>!", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);

        Screenshot.Save("List of news");

        Assert.Equal(0, SwipeBy(-.15f));
        Assert.Equal(1, SwipeBy(-.3f));
        Assert.Equal("Soon on the farm", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);
        Assert.Equal(1, SwipeBy(-.3f));

        app.Play.PressKey(Key.Back).Wait(1);
        Assert.False(list.Object.IsActive);
        Assert.Equal(LandingPage.SceneName, Scenes.Active.Name);

        app.Play.Tap("All news").Wait(1).Tap("Earlier").Wait(1).Tap("Play").WaitUntil(() => Scenes.Active.Name == "TrainSetGo");

        float SwipeBy(float fractionOfScreen)
        {
            app.Play.Swipe(fractionOfScreen).Wait(.5f);
            return list.scrollableList.FocusPosition;
        }
    }
}
