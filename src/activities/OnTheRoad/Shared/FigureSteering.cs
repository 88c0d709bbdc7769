namespace Mobbi.OnTheRoad;

/// <summary>Steering for figures that walk among other figures.</summary>
static class FigureSteering
{
    /// <summary>Radius around a figure that others avoid, in units.</summary>
    const float FigureRadius = .35f;

    /// <summary>Adds an AI agent that steers a figure around obstacles, and makes the figure an obstacle for others.</summary>
    public static SteeredAiAgent AddSteering(this SceneObject figure)
    {
        figure.Add<AgentObstacle>(static obstacle => obstacle.radius = FigureRadius);
        return figure.Add<SteeredAiAgent>(static steering =>
        {
            steering.AvoidDistance = 1.6f;
            steering.AvoidBuffer = .35f;
            steering.ArrivalThreshold = .4f;
        });
    }
}
