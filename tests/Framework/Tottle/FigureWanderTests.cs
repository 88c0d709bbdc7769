using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class FigureWanderTests : FigureWalkFixture
{
    [Theory]
    [InlineData(typeof(NavmeshAiAgent))]
    [InlineData(typeof(SteeredAiAgent))]
    public void Figure_wanders_for_the_requested_time(Type agentType)
    {
        var leo = AddFigure<MobbiTottle>("Leo", agentType);
        var startPosition = leo.Transform.Position;

        Assert.True(leo.Wander(duration: 2));

        play.WaitUntil(() => Vector3.Distance(startPosition, leo.Transform.Position) > .2f, timeout: 1.9f);
        Assert.Equal("Wander", leo.StateName());

        play.Wait(2);
        Assert.True(leo.IsIdle);
    }

    [Fact]
    public void Figure_without_an_agent_cannot_wander() => Assert.False(AddFigure<MobbiTottle>("Mia", agentType: null, -3).Wander());
}
