using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class MenuScrollTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => Screen.Resize(width: 1280, height: 720);

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Menu_scrolls_to_the_card_of_the_last_activity(int width, int height)
    {
        const int First = 0;
        const int OnFirstScreen = 4;
        const int InMiddle = 20;
        int last = Catalogue.All.Count - 1;
        int onLastScreen = last - 3;
        Screen.Resize(width, height);

        foreach (int index in new[] { First, OnFirstScreen, InMiddle, onLastScreen, last })
        {
            ReturnToMenuFrom(index);
            AssertIsInView(index);
        }
    }

    /// <summary>Opens the menu as if the player had just left the activity at the given index.</summary>
    void ReturnToMenuFrom(int index)
    {
        app.Open(FrontEnd.MenuScene);
        MainMenu.LastButtonIndex = index;
        NavigationUtils.LoadScene(FrontEnd.MenuScene, showLoadingAnimation: false, isRemoteContent: false,
            FrontEnd.MenuScene, product: null);
        app.Play.Wait(3);
    }

    // Asserts that the card at the given index is completely visible.
    static void AssertIsInView(int index)
    {
        var menu = Scenes.FindFirst<ScrollViewMainMenu>()!;
        var viewport = menu.reorderableList.Object.GetInParents<UiScrollView>()!.Viewport;
        var card = menu.scrollViewContent.Children[index].Require<UiRect>();
        Assert.All([card.Area.Min, card.Area.Max], corner =>
        {
            var position = viewport.Transform.PointFromWorld(card.Transform.PointToWorld(new(corner, 0))).AsVector2();
            Assert.True(viewport.Area.Contains(position), $"{index}: {position} is not in {viewport.Area}");
        });
    }
}
