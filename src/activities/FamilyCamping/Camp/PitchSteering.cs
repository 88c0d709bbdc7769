namespace Mobbi.FamilyCamping;

/// <summary>
/// Steers a kid across the pitch of the ball game at the camp, and keeps the kid between the left edge of the view and the river.
/// </summary>
/// <param name="centre">Point on the centre line of the pitch.</param>
/// <param name="depth">Maximum distance of the kid from the centre line along the z axis, in units.</param>
/// <param name="riverX">X coordinate of the edge of the pitch at the river, in units.</param>
sealed class PitchSteering(SteeredAgent agent, Transform centre, float depth, float riverX)
{
    /// <summary>Starts to steer the kid towards a target.</summary>
    public void Seek(Transform target)
    {
        agent.SeekTarget = target;
        Start(SteeredAgent.SteeringBehavior.Seek);
    }

    /// <summary>Starts to steer the kid away from a threat.</summary>
    public void Flee(Transform threat)
    {
        agent.FleeTarget = threat;
        Start(SteeredAgent.SteeringBehavior.Flee);
    }

    /// <summary>Stops steering the kid.</summary>
    public void Stop()
    {
        agent.Behavior = SteeredAgent.SteeringBehavior.None;
        agent.SeekTarget = null;
        agent.FleeTarget = null;
    }

    /// <summary>Moves the kid by one frame, within the pitch.</summary>
    public void Step()
    {
        agent.UpdateBehavior();
        var position = ClampToPitch(agent.Transform.Position);
        agent.Position = position;
        agent.Transform.Position = position;
    }

    /// <summary>Returns whether the kid is stuck at the edge of the pitch, as close as possible to a target outside it.</summary>
    public bool IsStuckAtEdge(Vector3 target)
    {
        const float Tolerance = .1f;
        var position = agent.Transform.Position;
        var destination = target with { Y = position.Y };
        var nearestPoint = ClampToPitch(destination);
        return nearestPoint != destination && Vector3.Distance(position, nearestPoint) < Tolerance;
    }

    void Start(SteeredAgent.SteeringBehavior behavior)
    {
        agent.ResetVelocityAndPosition(default, agent.Transform.Position);
        agent.Behavior = behavior;
    }

    Vector3 ClampToPitch(Vector3 position)
    {
        const float ViewMargin = .5f;
        float lineZ = centre.Position.Z;
        position.Z = Math.Clamp(position.Z, lineZ - depth, lineZ + depth);
        float left = Camera.GetCameraOf(agent).GetEdges(position).Left + ViewMargin;
        return position with { X = Math.Clamp(position.X, left, riverX) };
    }
}
