using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class FigureFleeTests : FigureWalkFixture
{
    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_flees_to_the_requested_distance(Type agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        var ghost = AddSpot(-.5f, 5);
        Assert.True(leo.Flee(ghost, safeDistance: 3, doRun: true, () => events.Add("safe")));

        play.WaitUntil(() => leo.IsIdle, timeout: 3);
        Assert.Equal(3, Vector3.Distance(leo.Transform.Position, new(-.5f, 0, 0)), .15f);

        Assert.True(leo.Flee(ghost, safeDistance: 2, doRun: true, () => events.Add("safe")));

        play.Wait(Time.FrameSeconds);
        Assert.Equal("safe, safe", TakeEvents());
    }

    [Fact]
    public void Fleeing_figure_stays_inside_the_view()
    {
        var leo = AddFigure<MobbiTottle>("Leo", typeof(NavmeshAiAgent), 5);
        Assert.True(leo.Flee(AddSpot(4.5f), safeDistance: 3, doRun: true));
        play.WaitUntil(() => leo.IsIdle, timeout: 3);
        Assert.InRange(leo.Transform.Position.X, 5, 6);
    }

    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figures_at_the_same_position_can_flee_from_each_other(Type agentType)
    {
        MobbiTottle leo = AddFigure<MobbiTottle>("Leo", agentType);
        MobbiTottle mia = AddFigure<MobbiTottle>("Mia", agentType);
        Assert.True(leo.Flee(mia.Transform, safeDistance: 1.5f, doRun: true));
        Assert.True(mia.Flee(leo.Transform, safeDistance: 1.5f, doRun: true));
        play.WaitUntil(() => leo.IsIdle && mia.IsIdle, timeout: 3);
    }
}
