using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class AgentPathTests : MeadowTestBase
{
    [Fact]
    public void Looping_path_is_followed_repeatedly()
    {
        const int RoundSeconds = 9;
        var agent = AddAgent(FollowPath);
        agent.Path = [AddSpot(5), AddSpot(5, 5), AddSpot(0, 5)];
        // The agent walks to the path, and then once around it.
        MoveAgents(2 + RoundSeconds, agent);
        var visitedPoints = new HashSet<int>();
        for (int second = 0; second < RoundSeconds; second++)
        {
            MoveAgents(1, agent);
            for (int i = 0; i < 3; i++)
            {
                Vector3 point = agent.Path[i].Position with { Y = 0 };
                if (Vector3.Distance(agent.Position, point) < 2) visitedPoints.Add(i);
            }
        }

        Assert.Equal(3, visitedPoints.Count);
    }

    [Fact]
    public void Single_path_ends_at_its_last_point()
    {
        var agent = AddAgent(FollowPath);
        agent.Path = [AddSpot(5), AddSpot(5, 5), AddSpot(0, 5)];
        agent.LoopPath = false;
        MoveAgents(20, agent);
        AssertNear(new(0, 0, 5), agent.Position, tolerance: .2f);
    }
}
