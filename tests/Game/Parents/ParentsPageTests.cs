/*
 * Checks how the parents' area moves between its pages, and from the information page to the
 * details of an activity. The tests click real buttons, let the session run for a moment and then
 * read the state of the menu. `GetTab` finds a tab by using the page as an index.
 */
using Mobbi;
using Mobbi.UI;
using R3;

namespace Toybox.Game.Tests;

public sealed class ParentsPageTests
{
    readonly ParentsArea parents = new();

    [Fact]
    public void Parents_area_begins_with_the_information_page()
    {
        Assert.Equal("Information", ParentsArea.Title);
        Assert.True(GetTab(ParentsPage.Information).panel.IsActive);
    }

    [Fact]
    public void Tab_shows_only_its_page_and_changes_the_header_colour()
    {
        // Waits only .1 seconds, less than `Open` does, so the help tab is clicked soon after the
        // first change. The settings panel must not stay active as a result.
        parents.Play.Tap("Settings").Wait(.1f);
        GetTab(ParentsPage.Help).button.Click();
        parents.Play.Wait(.4f);

        Assert.Equal(["Help"], ParentsArea.Menu.tabs.Where(static tab => tab.panel.IsActive).Select(static tab => tab.panel.Name));
        Assert.Equal(GetTab(ParentsPage.Help).HeaderColor, ParentsArea.Menu.headerImages[0].Colour);

        parents.Open(ParentsPage.Information);
        Assert.Equal("Information", ParentsArea.Title);
    }

    [Fact]
    public void Overview_belongs_to_no_tab()
    {
        parents.Play.Tap("Overview");

        Assert.Equal("About this app", ParentsArea.Title);
        // Compares references: a tab counts as selected when its button shows the very object held
        // in `selectedSprite`.
        Assert.All(ParentsArea.Menu.tabs,
            static tab => Assert.NotSame(tab.selectedSprite, tab.button.Object.Get<UiImage>()!.Texture));
    }

    [Theory]
    [InlineData("Farm", "5")]
    [InlineData("Puzzle_Bath", "1")]
    public void Activity_has_an_information_page(string activity, string sceneCount)
    {
        // The interpolated string turns the product id into text, which allows a comparison with
        // the plain name.
        Scenes.FindAll<ActivityInfoButton>().First(button => $"{button.productData.iapProductId}" == activity).button.Click();
        parents.Play.Wait(.2f);
        var info = ParentsArea.FindSingle<ItemInfoScreen>();
        Assert.Equal(sceneCount, info.sceneText.Text);
        Assert.Single(info.loadedContentContainer.Children);
        Assert.NotNull(info.activityIconImage.Texture);

        // The back key must close just the information screen and leave the parents' area open
        // beneath it.
        parents.Play.PressKey(Key.Back).Wait(.2f);
        Assert.Empty(Scenes.FindAll<ItemInfoScreen>());
        Assert.NotNull(Scenes.FindFirst<ParentCenter>());
    }

    static MenuButtonPanel.MenuTab GetTab(ParentsPage page) => ParentsArea.Menu.tabs[(int)page];
}
