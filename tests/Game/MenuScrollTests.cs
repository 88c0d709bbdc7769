using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class MenuScrollTests
{
    readonly TestApp app = new();

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void Menu_scrolls_to_the_card_of_the_last_activity(int width, int height)
    {
        try
        {
            Screen.Resize(width, height);
            foreach (int index in (int[])[0, 4, 20, Catalogue.All.Count - 4, Catalogue.All.Count - 1])
            {
                OpenMenuAt(index);
                var viewport = Scenes.FindFirst<ScrollViewMainMenu>()!.reorderableList.Object.GetInParents<UiScrollView>()!.Viewport;
                var card = FindCard(index);
                foreach (var corner in new[] { card.Area.Min, card.Area.Max })
                {
                    var position = viewport.Transform.PointFromWorld(card.Transform.PointToWorld(new(corner, 0))).AsVector2();
                    Assert.True(viewport.Area.Contains(position), $"{index}: {position} is not in {viewport.Area}");
                }
            }
        }
        finally { Screen.Resize(width: 1280, height: 720); }
    }

    /// <summary>Opens the menu as if the player came back from an activity.</summary>
    void OpenMenuAt(int index)
    {
        app.Open(FrontEnd.MenuScene);
        MainMenu.LastButtonIndex = index;
        NavigationUtils.LoadScene(FrontEnd.MenuScene, showLoadingAnimation: false, isRemoteContent: false,
            FrontEnd.MenuScene, product: null);
        app.Play.Wait(3);
    }

    static UiRect FindCard(int index) =>
        Scenes.FindFirst<ScrollViewMainMenu>()!.scrollViewContent.Children[index].Object.Get<UiRect>()!;
}
