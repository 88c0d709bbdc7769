using Mobbi.Tottle;

namespace Mobbi.HomeDecorating.Tests;

public sealed class KitchenTests
{
    readonly PlaySession play;

    public KitchenTests()
    {
        HomeDecoratingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeDecorating/Kitchen")).Wait(2);
    }

    [Fact]
    public void Tapping_menu_items_places_them_on_the_board()
    {
        const int PlacedCount = 4;
        const int BaseBrickCount = 1;
        var building = SceneController_DECO.Instance.building;
        foreach (var button in SceneController_DECO.Instance.menu.Buttons.Take(PlacedCount))
        {
            button.OnTap();
            play.Wait(.1f);
        }
        play.Wait(2);
        Assert.Equal(BaseBrickCount + PlacedCount, building.AnchoredKiroBricks.Count);
    }

    [Theory]
    [InlineData("before the mixer", 0)]
    [InlineData("before the board", 4)]
    [InlineData("before the basin", 6)]
    public void A_brick_without_room_on_the_board_stands_upright_on_the_counter(string place, int menuIndex)
    {
        var kitchen = SceneController_DECO.Instance;
        kitchen.building.catchesBricks = false;
        kitchen.menu.Buttons[menuIndex].OnTap();
        play.Wait(2);
        var brick = Assert.Single(kitchen.building.LooseBricks).Transform;
        Assert.True(brick.Up.Y > .99f && MathF.Abs(brick.Position.Y) < .05f,
            $"{place} it lies at {brick.Position}, with its top towards {brick.Up}");
    }

    [Theory]
    [InlineData("mixer", .23f)]
    [InlineData("basin", .86f)]
    public void A_brick_dropped_above_the_mixer_or_the_basin_lands_in_front_of_it(string appliance, float x)
    {
        var menuItem = SceneController_DECO.Instance.menu.Buttons[4];
        play.Touch(menuItem.Transform.Position).MoveTo(Screen.Size * new Vector2(x, .65f), seconds: 1).Lift().Wait(2);
        var brick = Assert.Single(SceneController_DECO.Instance.building.LooseBricks).Transform;
        Assert.True(brick.Position.Z < -1.7f, $"It lies at {brick.Position}, in the {appliance}.");
    }

    [Fact]
    public void The_cook_sits_in_the_window_even_if_he_is_dropped_in_its_left_half()
    {
        var cook = play.Find<MobbiTottle>("Cook");
        play.Touch(cook.Name).MoveTo(Screen.Size * new Vector2(.44f, .65f)).Lift().Wait(1);
        Assert.True(cook.IsSitting);
    }

    [Fact]
    public void The_cook_clutches_his_cake_when_he_panics()
    {
        var cook = play.Find<MobbiTottle>("Cook");
        play.Drag("Cake", to: cook.Transform.Position.Add(y: 1.1f)).Wait(1);
        var cake = play.Find("Cake").Transform;
        float height = cake.Position.Y;
        Assert.True(cook.Freak());
        play.Wait(.6f);
        Assert.Equal(height, cake.Position.Y, tolerance: .2f);
    }

    [Fact]
    public void Tapping_the_face_of_the_cook_selects_the_cook_and_not_the_mixer_beside_him()
    {
        var eye = play.Find("Cook").Require(Joint.Head).PointToWorld(new(.3f, .5f, 0));
        play.Touch(eye);
        Assert.Equal("Cook", Pointers.Fingers.Single().Pressed?.Name);
    }
}
