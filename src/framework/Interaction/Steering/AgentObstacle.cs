namespace Mobbi;

/// <summary>Circular obstacle that steered agents avoid.</summary>
public class AgentObstacle : Component
{
    public float radius = 4;
}
