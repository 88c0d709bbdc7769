namespace Mobbi.ConstructionSite.Tests;

public sealed class BuildTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void The_crane_alone_builds_a_whole_house(int seed)
    {
        var (play, site, house) = Deliver(seed);
        play.RunUntil(() => house.FullyExploded).Run(3);
        foreach (var spot in house.BrickPositions)
            for (int tries = 0; !spot.IsLocked; tries++)
            {
                Assert.True(tries < 8, $"The crane does not get {spot.AcceptableBrick!.Name} to its place.");
                int finger = Hook(play, site, house.BuildComponenets.OfType<BuildItKiroBrick>().First(brick => !brick.IsClicked && house.CorrectTapOption(brick)));
                // What lay in the way is put aside.
                var held = site.buildItCrane.KiroBrick!;
                var goal = house.CorrectTapOption(held) ? spot.Transform.Position.Add(y: held.HookOffset + .3f) : new(tries % 2 == 0 ? -3.5f : 2, 6, 0);
                play.Move(finger, Site.PixelOf(goal)).Run(3).Release(finger).Run(2);
            }
        Assert.True(house.IsBuildComplete);
    }

    [Fact]
    public void A_brick_let_go_by_the_crane_during_the_delivery_falls()
    {
        var (play, site, house) = Deliver(1);
        var bricks = house.BuildComponenets.OfType<BuildItKiroBrick>();
        play.RunUntil(() => house.FullyExploded).Run(2);
        house.FullyExploded = false;
        int finger = Hook(play, site, bricks.First());
        var held = site.buildItCrane.KiroBrick!;
        play.Move(finger, Screen.Size * new Vector2(.3f, .7f)).Run(1);
        float high = held.Transform.Position.Y;
        play.Release(finger).Run(.4f);
        Assert.True(held.Transform.Position.Y < high - 1);
    }

    [Fact]
    public void Leaving_under_the_star_and_coming_back_begins_one_house_only()
    {
        var (play, site, house) = Deliver(1);
        play.RunUntil(() => house.FullyExploded).Run(2);
        foreach (var spot in house.BrickPositions)
        {
            spot.AcceptableBrick!.Click();
            play.Run(1);
        }
        Assert.True(house.IsBuildComplete);
        play.Tap("Right arrow").Run(1.5f).Tap("Left arrow").RunUntil(() => site.ActiveBuild is not null);
        var next = site.ActiveBuild;
        play.Run(8);
        Assert.Same(next, site.ActiveBuild);
    }

    static (Play, BuildItController, BuildBlueprint) Deliver(int seed)
    {
        var (play, site) = Site.Open<BuildItController>("Build", seed);
        play.RunUntil(() => site.buildItUIController.ReferenceImageMaximized).Tap("House picture");
        return (play, site, site.ActiveBuild!);
    }

    static int Hook(Play play, BuildItController site, BuildItKiroBrick brick)
    {
        int finger = play.Press("Cabin");
        play.Move(finger, Screen.Size * new Vector2(.5f, .8f), .2f).Move(finger, Site.PixelOf(brick.hookPoint.Position));
        play.RunUntil(() => site.buildItCrane.IsHoldingBrick, 6);
        return finger;
    }
}
