using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class PagodaTests
{
    readonly PlaySession play = Open("Pagoda");

    static MatchingPairGameController Game => MatchingPairGameController.Instance!;

    [Theory]
    [InlineData(0), InlineData(2), InlineData(6)]
    public void The_doors_hide_two_of_each_kind_and_the_first_two_opened_are_never_a_pair(int difficulty)
    {
        Game.difficulty = difficulty;
        for (int i = 0; i < 20; i++)
        {
            Game.NewGame();

            Game.ClosedDoorTapped(Game.pagodaDoors[0]);
            Game.ClosedDoorTapped(Game.pagodaDoors[1]);
            Assert.False(Game.pagodaDoors[1].IsMatched);

            foreach (var door in Game.pagodaDoors[2..]) Game.ClosedDoorTapped(door);
            var doorCountByAnimal = Game.pagodaDoors.CountBy(static door => door.MatchingGameProp!.GetMatchingIndex());
            Assert.All(doorCountByAnimal, static count => Assert.Equal(2, count.Value));
            play.Wait(.1f);
        }
    }

    [Fact]
    public void The_gong_starts_a_new_game_and_doors_ignore_taps_until_it_begins()
    {
        var first = Game.pagodaDoors[0];
        FindAllPairs();
        Assert.True(Game.IsAllDoorMatched());

        Game.GongTapped();
        play.Wait(3);
        Game.ClosedDoorTapped(first);
        Assert.False(first.IsOpen);

        play.WaitUntil(() => !Game.UserStartedGame(), timeout: 5);
        Assert.DoesNotContain(Game.pagodaDoors, static door => door.IsOpen || door.IsMatched);
        Game.ClosedDoorTapped(first);
        Assert.True(first.IsOpen);
    }

    [Fact]
    public void Quick_taps_on_the_gong_do_not_delay_the_next_game()
    {
        FindAllPairs();
        for (int i = 0; i < 30; i++)
        {
            Game.GongTapped();
            play.Wait(.2f);
        }
        Assert.False(Game.IsAllDoorMatched());
    }

    [Theory]
    [InlineData(0), InlineData(.1f), InlineData(.2f)]
    public void No_animal_reaches_through_a_door_that_rattles_while_it_closes(float delay)
    {
        foreach (var door in Game.pagodaDoors.Take(2)) Game.ClosedDoorTapped(door);
        play.Wait(1);
        Assert.True(Game.pagodaDoors[0].IsAnimalVisible);

        Game.NewTurn();
        play.Wait(delay);
        Game.DoorTapIncentive();
        play.Wait(2);

        Assert.DoesNotContain(Game.pagodaDoors, static door => door.IsAnimalVisible);
    }

    [Fact]
    public void Stars_that_have_grown_during_a_whirl_shrink_again()
    {
        var stars = Scenes.FindAll<StarTwinkle>().ToList();
        for (int whirl = 0; whirl < 6; whirl++)
        {
            foreach (var star in stars)
            {
                star.Transform.LocalScale = new(3);
                star.SetUpScaleChange();
            }
            play.Wait(20);
            Assert.All(stars, static star => Assert.InRange(star.Transform.LocalScale.X, 1, 2.5f));
        }
    }

    [Fact]
    public void The_owl_is_dragged_in_front_of_the_doors()
    {
        play.Touch("owl").MoveTo(Screen.Size / 2).Wait(.5f);

        play.AssertTouchable("owl");
    }

    [Fact]
    public void The_animal_behind_a_closed_door_is_not_drawn()
    {
        var door = Game.pagodaDoors[0];

        Game.ClosedDoorTapped(door);
        var animalRenderer = door.MatchingGameProp!.bodyRenderer!;
        Assert.False(animalRenderer.IsEnabled);
        play.Wait(1);
        Assert.True(animalRenderer.IsEnabled);

        door.Close();
        play.Wait(1);
        Assert.False(animalRenderer.IsEnabled);
        door.Open();
        play.Wait(.3f);
        Assert.True(animalRenderer.IsEnabled);
    }

    [Fact]
    public void A_panda_that_is_dragged_along_the_floor_faces_the_camera()
    {
        var panda = Game.babyPanda;
        var finger = play.Touch(panda.Transform.Position.Add(y: .4f));

        finger.MoveTo(panda.Transform.Position.Add(x: -2, y: .4f), seconds: .6f);

        Assert.True(panda.IsDragged);
        Assert.True(panda.Transform.Forward.Z < -.99f);
    }

    static void FindAllPairs()
    {
        // Opens every door once, which places an animal behind each door.
        foreach (var door in Game.pagodaDoors) Game.ClosedDoorTapped(door);
        foreach (var pair in Game.pagodaDoors.GroupBy(static door => door.MatchingGameProp!.GetMatchingIndex()))
        {
            Game.NewTurn();
            foreach (var door in pair) Game.ClosedDoorTapped(door);
        }
    }
}
