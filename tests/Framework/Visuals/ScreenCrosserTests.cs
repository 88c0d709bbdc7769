using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ScreenCrosserTests
{
    const float BalloonY = 2;
    const float CrossingSeconds = 4;
    const float SecondsUntilAppearance = 10;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TransitionData transitionData = new SceneObject(name: "Here").Add<TransitionData>();

    [Fact]
    public void Object_appears_at_the_edge_of_the_screen()
    {
        var balloon = AddCrossingBalloon();
        play.Wait(SecondsUntilAppearance - .1f);
        Assert.False(balloon.Object.IsActive);

        play.Wait(.2f);
        Assert.Equal(new(12.4f, BalloonY, 0), balloon.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 1);
    }

    [Fact]
    public void Object_disappears_when_it_has_crossed_the_screen()
    {
        var balloon = AddCrossingBalloon();

        play.Wait(SecondsUntilAppearance + CrossingSeconds + .1f);

        Assert.False(balloon.Object.IsActive);
        Assert.False(balloon.isMoving);
    }

    [Fact]
    public void Next_crossing_begins_ten_seconds_after_the_previous_one()
    {
        var balloon = AddCrossingBalloon();
        play.Wait(SecondsUntilAppearance + CrossingSeconds + .1f);

        play.Wait(SecondsUntilAppearance - CrossingSeconds - .5f);
        Assert.False(balloon.Object.IsActive);

        play.Wait(1.5f);
        Assert.True(balloon.Object.IsActive);
    }

    [Fact]
    public void Tapped_object_continues_on_its_way()
    {
        var balloon = AddCrossingBalloon();

        play.Wait(SecondsUntilAppearance + CrossingSeconds / 2).Tap("Balloon");
        Assert.Equal(1, balloon.taps);
        Assert.True(balloon.isMoving);
        Assert.Equal(0, balloon.Transform.Position.X, 1f);

        play.Wait(CrossingSeconds / 2 + .1f);
        Assert.False(balloon.Object.IsActive);
        Assert.False(balloon.isMoving);
    }

    [Fact]
    public void Tapped_object_appears_again()
    {
        var balloon = AddCrossingBalloon();
        play.Wait(SecondsUntilAppearance + CrossingSeconds / 2).Tap("Balloon").Wait(CrossingSeconds / 2 + .1f);

        play.Wait(SecondsUntilAppearance - CrossingSeconds + 1);

        Assert.True(balloon.Object.IsActive);
    }

    [Fact]
    public void Chance_to_appear_grows_whenever_the_object_stays_away()
    {
        var balloon = AddBox("Balloon").Add<Balloon>(balloon =>
        {
            balloon.transitionData = transitionData;
            balloon.chanceToAppear = -.95f;
            balloon.timeBetweenAppearances = 1;
        });

        play.Wait(.1f);
        for (int absences = 1; absences < 10; absences++)
        {
            play.Wait(1);
            Assert.Equal(-.95f + .1f * absences, balloon.chanceToAppear, .01f);
        }
        play.WaitUntil(() => balloon.isMoving);
        Assert.Equal(-.95f, balloon.chanceToAppear);
    }

    [Fact]
    public void Object_that_is_hidden_on_its_way_appears_again_later()
    {
        var balloon = AddBox("Balloon").Add<Balloon>(balloon =>
        {
            balloon.transitionData = transitionData;
            balloon.chanceToAppear = 1;
            balloon.timeBetweenAppearances = 1;
        });
        play.WaitUntil(() => balloon.isMoving);

        balloon.Object.IsActive = false;
        play.Wait(1.1f);
        Assert.True(balloon.isMoving);
    }

    // Adds a balloon that crosses the screen from right to left.
    Balloon AddCrossingBalloon() => AddBox("Balloon", y: BalloonY).Add<Balloon>(balloon =>
    {
        balloon.transitionData = transitionData;
        balloon.chanceToAppear = 1;
        balloon.direction = ScreenCrosser.Direction.LEFT;
        balloon.timeToMoveAcrossScreen = CrossingSeconds;
    });

    sealed class Balloon : ScreenCrosser
    {
        public int taps;

        protected override void OnTapped() => taps++;
    }
}
