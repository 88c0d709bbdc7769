namespace Mobbi.RescueAdventure.Tests;

public sealed class FireYardTests
{
    readonly PlaySession play;
    readonly FireGameController game;

    public FireYardTests()
    {
        RescueAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RescueAdventure/Fire")).Wait(1);
        game = FireGameController.Instance!;
    }

    Fireman Dorvan => game.fireman1;

    Fireman Durrin => game.fireman2;

    [Theory]
    [InlineData("Dorvan", "Durrin")]
    [InlineData("Durrin", "Dorvan")]
    public void Without_a_fire_a_held_fireman_soaks_his_friend_until_the_friend_runs_away(string name, string friendName)
    {
        var friend = play.Find<Fireman>(friendName);

        play.Touch(name);

        play.WaitUntil(() => friend.IsRunningAway, timeout: 5);
    }

    [Fact]
    public void A_fireman_dragged_past_his_friend_at_the_edge_moves_to_the_side_with_more_room()
    {
        Dorvan.Transform.Position = new(2.5f, 0, 0);
        Durrin.Transform.Position = new(4.2f, 0, 0);

        play.Touch("Dorvan").MoveTo(new Vector3(4.9f, 1, 0), seconds: .8f).Lift().Wait(.1f);

        Assert.True(IsOnScreen(Dorvan));
    }

    [Fact]
    public void A_dog_tapped_while_it_runs_off_the_screen_comes_back()
    {
        game.dog.RunAway(game.dog.hydrantTransform);
        play.WaitUntil(() => !IsOnScreen(game.dog));

        play.Tap("dalmatian");
        Assert.False(IsOnScreen(game.dog));

        play.WaitUntil(() => IsOnScreen(game.dog), timeout: 5);
    }

    [Fact]
    public void A_dog_that_falls_onto_a_fireman_steps_aside_before_it_sits_down()
    {
        const float MinDistance = .5f;

        play.Drag("dalmatian", to: Dorvan.Transform.Position.Add(y: 1.4f)).WaitUntil(() => game.dog.IsSitting, timeout: 5);

        Assert.True(MathF.Abs(game.dog.Transform.Position.X - Dorvan.Transform.Position.X) > MinDistance);
    }

    [Fact]
    public void A_dog_at_the_edge_moves_in_when_the_window_becomes_narrower()
    {
        Screen.Resize(width: 1680, height: 720);
        play.Wait(1);
        game.dog.Transform.Position = new(5.4f, 0, -.4f);
        game.dog.Sit();
        play.Wait(1);
        Assert.True(IsOnScreen(game.dog));

        Screen.Resize(width: 1280, height: 720);
        play.Wait(.3f);
        Assert.False(IsOnScreen(game.dog));

        play.WaitUntil(() => IsOnScreen(game.dog), timeout: 5);
    }

    [Fact]
    public void The_hydrant_sprays_until_the_last_finger_is_lifted()
    {
        var nozzles = play.Find<Hydrant>("Hydrant").squirters;
        var finger = play.Touch("Hydrant");

        play.Tap("Hydrant").Wait(.1f);
        Assert.All(nozzles, static nozzle => Assert.True(nozzle.IsSquirting));

        finger.Lift();
        Assert.All(nozzles, static nozzle => Assert.False(nozzle.IsSquirting));
    }

    [Theory]
    [InlineData("Door")]
    [InlineData("Shutter")]
    public void The_door_and_the_shutter_open_towards_the_yard_and_not_through_the_firemen_inside(string name)
    {
        var leaf = play.Find(name).Transform;

        play.Tap(name).Wait(.1f);

        Assert.True(leaf.DirectionToWorld(Vector3.UnitX).Z < 0);
    }

    static bool IsOnScreen(Animal animal) => Camera.Main!.ClampToView(animal.Transform.Position, margin: 0) == animal.Transform.Position;
}
