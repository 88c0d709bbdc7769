namespace Mobbi;

/// <summary>A circular obstacle that agents avoid.</summary>
public class AgentObstacle : Component
{
    public float radius = 4;
}
