using Toybox.Toys.Building;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class GardenTests
{
    [Fact]
    public void A_figure_on_a_high_tower_is_not_hidden_behind_the_menu()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Garden")).Wait(2);
        var soil = BrickBuilding.Instance.AnchoredKiroBricks[0].Transform.Position;
        string kidName = ZIRO_SceneController.Instance.kids.Find(static kid => kid.Object.IsActive)!.Name;
        play.Tap(BrickBuilding.Instance.resetButton!.Name).Wait(3);
        AddToTower("Arch menu item", layer: 1);
        AddToTower("Arch menu item", layer: 5);
        AddToTower("Brick menu item", layer: 9);

        play.Drag(kidName, to: soil + Grid.GetPosition(2, 11, 0)).Wait(3);

        // GetTouchPoint throws an exception if the figure is hidden.
        play.GetTouchPoint(kidName);

        void AddToTower(string brick, int layer) => play.Drag(brick, to: soil + Grid.GetPosition(2, layer, 0).Add(y: .2f)).Wait(1);
    }
}
