namespace Mobbi;

/// <summary>Circular obstacle that agents avoid.</summary>
public class AgentObstacle : Component
{
    public float radius = 4;
}
