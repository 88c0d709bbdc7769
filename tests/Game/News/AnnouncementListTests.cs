using Mobbi;
using Mobbi.UI;
using Quillmark.AnnouncementsUI;

namespace Toybox.Game.Tests;

public sealed class AnnouncementListTests : IDisposable
{
    readonly NewsApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void List_shows_a_play_button_for_each_activity_that_exists()
    {
        var list = OpenList();
        Assert.Equal([true, false], Scenes.FindAll<AnnouncementPanelElement>().Select(card => card.playButton.Object.IsActive));
        Assert.Equal("All <b>aboard</b>!", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);

        Screenshot.Save("List of news");
    }

    [Fact]
    public void Swipe_snaps_to_the_next_news()
    {
        var list = OpenList();
        Assert.Equal(0, SwipeBy(-.15f));
        Assert.Equal(1, SwipeBy(-.3f));
        Assert.Equal("Soon on the farm", list.headline.Text);
        Assert.Equal((RgbaColour)new Colour(0xCC3333), list.headline.Colour);
        Assert.Equal(1, SwipeBy(-.3f));

        float SwipeBy(float fractionOfScreen)
        {
            app.Play.Swipe(fractionOfScreen).Wait(.5f);
            return list.scrollableList.FocusPosition;
        }
    }

    [Fact]
    public void Back_key_closes_the_list_but_not_the_title_page()
    {
        var list = OpenList();
        app.Play.PressKey(Key.Back).Wait(1);
        Assert.False(list.Object.IsActive);
        Assert.Equal(LandingPage.SceneName, Scenes.Active.Name);
    }

    [Fact]
    public void Play_button_opens_the_activity_of_the_news()
    {
        OpenList();
        app.Play.Swipe(-.3f).Wait(.5f);
        app.Play.Tap("Earlier").Wait(1).Tap("Play").WaitUntil(() => Scenes.Active.Name == "TrainSetGo");
    }

    AnnouncementsPanel OpenList()
    {
        app.Start();
        NewsApp.Click("All news");
        return Scenes.FindFirst<AnnouncementsPanel>()!;
    }
}
