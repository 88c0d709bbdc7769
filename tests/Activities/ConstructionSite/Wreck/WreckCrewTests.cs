using Toybox.Toys;

namespace Mobbi.ConstructionSite.Tests;

public sealed class WreckCrewTests
{
    [Fact]
    public void The_crowd_admires_a_full_swing_and_gasps_at_the_impact()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(3);
        play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(.8f, .45f)).Wait(.8f).Lift();
        play.WaitUntil(() => controller.crowdSfxSource.Clip?.Name.Contains("ohh") == true, timeout: 2);
        play.WaitUntil(() => controller.crowdSfxSource.Clip?.Name.Contains("shocked") == true, timeout: 2);
    }

    [Fact]
    public void Tower_segments_dropped_by_their_builders_are_still_brought_to_the_tower()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.Wait(1.5f);
        foreach (var builder in controller.keepOnWreckers) builder.LetGo();
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 60);
    }

    [Fact]
    public void Spectators_stand_apart_and_clear_of_the_tower_and_make_room_for_a_dropped_builder()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        var crew = controller.keepOnWreckers;
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(8);
        AssertApart(1.2f);
        Assert.All(crew, builder => Assert.InRange(TestScene.GetPixel(builder.Transform.Position).X, 60,
            TestScene.GetPixel(controller.wreckTower.Transform.Position).X - 110));

        foreach (var builder in crew) CarryBuilder(builder, screenPosition: new(.22f, .2f));
        AssertApart(.7f);

        void CarryBuilder(KeepOnWrecker builder, Vector2 screenPosition)
        {
            play.Touch(builder.Transform.Position.Add(y: .8f)).MoveTo(Screen.Size * screenPosition, seconds: 1)
                .Wait(.2f).Lift().Wait(2);
        }

        void AssertApart(float minDistance)
        {
            foreach (var builder in crew)
                foreach (var other in crew.Where(other => other != builder))
                {
                    float distance = Vector3.Distance(builder.Transform.Position, other.Transform.Position);
                    Assert.True(distance > minDistance, $"{builder.Transform.Position} is in {other.Transform.Position}.");
                }
        }
    }

    [Fact]
    public void Tapping_the_ship_reaches_the_ship_and_not_the_crew_in_front_of_it()
    {
        var (play, _) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.Wait(10);
        var ship = Scenes.FindAll<DistantBGElement>().Single(static element => element.Name == "Ship");
        int tapCount = 0;
        ship.Require<TapResponse>().Tapped += () => tapCount++;

        play.Tap(ship.Transform.Position.Add(y: 1.8f));
        Assert.Equal(1, tapCount);
    }
}
