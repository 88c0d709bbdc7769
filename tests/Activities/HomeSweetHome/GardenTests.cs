using Toybox.Toys.Building;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class GardenTests
{
    [Fact]
    public void A_figure_on_a_high_tower_is_not_hidden_behind_the_menu()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Garden")).Wait(2);
        var soil = BrickBuilding.Instance.AnchoredKiroBricks[0].Transform.Position;
        play.Tap(BrickBuilding.Instance.resetButton!.Name).Wait(3);
        foreach (int layer in (int[])[1, 5]) play.Drag("Arch in the menu", to: soil + Grid.GetPosition(2, layer, 0).Add(y: .2f)).Wait(1);
        play.Drag("Brick in the menu", to: soil + Grid.GetPosition(2, 9, 0).Add(y: .2f)).Wait(1);
        string boy = ZIRO_SceneController.Instance.kids.Find(static kid => kid.Object.IsActive)!.Name;

        play.Drag(boy, to: soil + Grid.GetPosition(2, 11, 0)).Wait(3);

        play.GetTouchPoint(boy);
    }
}
