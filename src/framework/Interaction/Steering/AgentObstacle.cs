namespace Mobbi;

/// <summary>Something round that agents walk around.</summary>
public class AgentObstacle : Component
{
    public float radius = 4;
}
