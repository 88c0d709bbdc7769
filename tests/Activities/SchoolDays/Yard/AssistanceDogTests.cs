using Toybox.Toys.Motion;

namespace Mobbi.SchoolDays.Tests;

public sealed class AssistanceDogTests : YardFixture
{
    static AssistDog_BELL Dog => Scenes.FindAll<AssistDog_BELL>().Single();

    [Fact]
    public void The_dog_follows_its_girl_inside_even_after_it_was_dragged_away()
    {
        var dog = Dog;
        play.WaitUntil(() => !dog.IsBusy);
        Yard.bell.OnTouchedBellButton();
        play.WaitUntil(() => dog.IsBusy, timeout: 5);

        play.Drag(dog.Name, new Vector3(0, 1, -1));

        play.WaitUntil(() => dog.Transform.Position.X > 8);
    }

    [Fact]
    public void The_dog_sits_down_after_a_tap_and_gets_up_after_the_next_one()
    {
        var dog = Dog;
        play.Wait(4);

        play.Tap(dog.Name).Wait(.5f);
        Assert.True(IsSitting());

        play.Wait(2).Tap(dog.Name).Wait(.5f);
        Assert.False(IsSitting());

        bool IsSitting() => dog.Require<Animator>().CurrentState()?.Clip == AnimalTricks.Sitting;
    }

    [Fact]
    public void The_dog_does_not_dance_without_a_disco_when_the_player_returns()
    {
        play.Wait(4).Tap("Left arrow").Wait(4).Tap("Right arrow").Wait(3);
        Assert.False(Dog.animator.GetBool(Animator.Hash("IsDancing")));
    }

    [Fact]
    public void Kids_do_not_run_away_from_the_dog()
    {
        var kid = Yard.kids[1];
        play.Wait(4).Drag(Dog.Name, kid.Transform.Position.Add(x: .5f, y: .3f)).Wait(6);

        for (int i = 0; i < 10; i++)
        {
            play.Wait(.5f);
            float distance = Vector3.Distance(kid.sceneStandingPoint.Position, kid.Transform.Position);
            Assert.InRange(distance, 0, .1f);
        }
    }
}
