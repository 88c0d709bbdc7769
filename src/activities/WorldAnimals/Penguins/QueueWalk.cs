namespace Mobbi.WorldAnimals;

/// <summary>
/// Walk of a penguin in a line. It moves up when there is space ahead, and steps back when too close to the next penguin.
/// </summary>
sealed class QueueWalk(Penguin penguin)
{
    /// <summary>Minimum distance to the next penguin, in units. Slightly smaller than the initial spacing.</summary>
    const float MinSpacing = QueueLine.PlaceSpacing - .001f;

    /// <summary>Minimum speed for a penguin to count as walking, in units per second.</summary>
    const float MinWalkSpeed = .01f;

    /// <summary>Speed multiplier for each physics step.</summary>
    const float Friction = .98f;

    /// <summary>Whether the penguin stands still, apart from tiny movements.</summary>
    public bool IsStanding => MathF.Abs(penguin.CurrentWalkSpeed) < MinWalkSpeed;

    /// <summary>Updates the penguin's speed. Called in each physics step.</summary>
    public void UpdateSpeed() =>
        penguin.CurrentWalkSpeed = Math.Clamp(Friction * GetNextSpeed(), -penguin.walkMaxSpeed, penguin.walkMaxSpeed);

    /// <summary>Moves the penguin along the line for one frame.</summary>
    public void Advance(Line line)
    {
        float speed = penguin.CurrentWalkSpeed;
        penguin.QueuedDistance += speed * Time.Delta;
        penguin.Transform.Position = line.GetPoint(penguin.QueuedDistance);
        if (MathF.Abs(speed) > MinWalkSpeed) TurnAlong(line);
    }

    float GetNextSpeed()
    {
        float speed = penguin.CurrentWalkSpeed;
        if (penguin.CanQueueForward()) return speed + penguin.acceleration * Time.PhysicsStep;
        if (penguin.NextPenguin is not { } next) return 0;
        float distance = Math.Clamp(next.QueuedDistance - penguin.QueuedDistance, -1, 1);
        if (distance >= MinSpacing) return 0;
        return speed - (1 - distance) * penguin.repulsionMultiplier * penguin.acceleration * Time.PhysicsStep;
    }

    void TurnAlong(Line line)
    {
        var rotation = line.GetRotation(MathF.Min(penguin.QueuedDistance, line.Length - .01f));
        if (penguin.CurrentWalkSpeed < 0)
        {
            // A penguin that steps back turns around, with its face towards the camera.
            rotation = Blend.Lerp(Quaternion.Concatenate(Angle.Euler(0, 180, 0), rotation), Penguin.FacingCamera, .05f);
        }
        penguin.TurnSmoothlyTo(rotation);
    }
}
