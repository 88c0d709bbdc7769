using CharacterId = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures.Tests;

public sealed class WorldTripDragTests : WorldTripFixture
{
    [Fact]
    public void Pressing_a_character_in_front_of_the_plane_selects_the_character()
    {
        LandOnTheIsland();
        var monkey = FindCharacter(CharacterId.Monkey);
        monkey.Transform.Position = new(-2, 0, 2.7f);

        play.Touch(monkey.Require(Joint.Head).PointToWorld(new(0, .5f, 0)));

        Assert.Equal(monkey.Object, Pointers.Fingers.Single().Pressed);
    }

    [Fact]
    public void Characters_dropped_into_a_crowd_stay_on_the_screen()
    {
        LandOnTheIsland();
        var crowd = game.characters.FindAll(static character => character is { IsActiveAndEnabled: true } and not Toucan);

        foreach (var character in crowd)
        {
            character.LeaveSeat();
            character.IsDragged = true;
            character.Transform.Position = new(3.8f, 0, WorldTripCharacters.FrontZ);
            character.IsDragged = false;
            play.Wait(3);
        }

        Assert.All(crowd, static character => Assert.True(PixelOf(character.Transform.Position).Y > 0));
    }

    [Fact]
    public void A_penguin_dropped_beside_the_ice_returns_to_the_ice_and_slides()
    {
        var penguin = FindCharacter(CharacterId.Penguin);
        var start = GetTouchPoint(penguin);
        play.Touch(start).MoveTo(start with { X = .1f * Screen.Width }).Lift();
        Assert.False(game.antarctica.IsCharacterOnIce(penguin));

        play.WaitUntil(() => game.antarctica.IsCharacterOnIce(penguin), timeout: 30)
            .WaitUntil(() => penguin.CurrentWalkSpeed == 0, timeout: 5);
        var position = penguin.Transform.Position;
        play.Wait(2);
        Assert.True(Vector3.Distance(position, penguin.Transform.Position) > .2f);
    }

    [Fact]
    public void A_character_on_the_tail_can_be_dragged_away_while_the_lid_is_open()
    {
        var penguin = FindCharacter(CharacterId.Penguin);
        penguin.SnapToPeg(game.airplane.exteriorPegs[1]);
        game.airplane.Open();
        play.Wait(2);

        play.Touch(GetTouchPoint(penguin)).MoveTo(Screen.Size * new Vector2(.7f, .2f)).Lift();

        Assert.Null(penguin.Seat);
    }
}
