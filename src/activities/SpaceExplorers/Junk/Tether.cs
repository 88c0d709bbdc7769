namespace Mobbi.SpaceExplorers;

/// <summary>
/// Tether between the astronaut and the shuttle, which straightens as the astronaut drifts away. At its limit or at the screen edge, it
/// pulls the astronaut back until it is slack again.
/// </summary>
sealed class Tether(SJ_Astronaut astronaut)
{
    /// <summary>Distance from the floating position within which the tether is slack, in units.</summary>
    const float SlackDistance = 2;

    /// <summary>Distance from the floating position beyond which the tether pulls the astronaut back, in units.</summary>
    const float PullDistance = 10;

    /// <summary>Squared distance from the floating position at which the tether is fully taut, in square units.</summary>
    const float LengthSquared = 125;

    /// <summary>Fraction of the remaining distance by which the tether pulls the astronaut back per frame.</summary>
    const float Pull = .008f;

    /// <summary>Width of the screen border in which the tether pulls the astronaut back, as a fraction of the screen size.</summary>
    const float ScreenMargin = .1f;

    Tweener? loosening;
    bool isLoose;
    bool isPulling;

    BezierHose Hose => astronaut.hose;

    /// <summary>Slackens the tether over two seconds, so that the astronaut can drift away from the shuttle.</summary>
    public void Loosen()
    {
        loosening?.Kill();
        loosening = Tweening.To(astronaut, () => Hose.hoseElasticity, 1, seconds: 2, value => Hose.hoseElasticity = value)
            .WhenDone(() => isLoose = true);
    }

    public void Tighten()
    {
        loosening?.Kill();
        isLoose = false;
        isPulling = false;
        Hose.hoseElasticity = 0;
    }

    /// <summary>Updates the shape of the tether, and pulls the astronaut back if necessary. Called every frame.</summary>
    public void Update()
    {
        UpdateBend();
        if (!isLoose) return;
        var offset = astronaut.Transform.Position - astronaut.driftTo.Position;
        float distanceSquared = offset.LengthSquared();
        UpdatePulling(distanceSquared);
        if (isPulling) astronaut.Transform.Position -= Pull * offset;
        Hose.hoseElasticity = 1 - GetTension(distanceSquared);
    }

    /// <summary>
    /// Updates the tether's bend, which increases with its length up to a maximum. A long tether also bends towards the camera, so that it
    /// passes in front of the shuttle instead of through it.
    /// </summary>
    void UpdateBend()
    {
        const float BendPerUnit = .1f;
        const float MaxBend = .5f;
        const float MinDetourLength = 2;
        float length = Vector3.Distance(Hose.hoseAnchor.Position, Hose.Transform.Position);
        Hose.bend = MathF.Min(length * BendPerUnit, MaxBend);
        Hose.detour = new(0, 0, -Math.Clamp((length - MinDetourLength) / 2, 0, 1));
    }

    void UpdatePulling(float distanceSquared)
    {
        bool isSlack = astronaut.draggable.IsDragging || distanceSquared < SlackDistance * SlackDistance;
        if (isPulling && isSlack)
        {
            isPulling = false;
            astronaut.HandleReturned();
        }
        else if (!isPulling && !isSlack && (distanceSquared > PullDistance * PullDistance || IsAstronautAtEdge()))
        {
            isPulling = true;
            astronaut.HandlePulled();
        }
    }

    bool IsAstronautAtEdge()
    {
        var position = Camera.GetCameraOf(astronaut).ToViewport(astronaut.attachHold.Position);
        return MathF.Min(position.X, position.Y) < ScreenMargin || MathF.Max(position.X, position.Y) > 1 - ScreenMargin;
    }

    /// <summary>Returns the tension of the tether, from 0 (slack) to 1 (taut).</summary>
    /// <param name="distanceSquared">Squared distance of the astronaut from the floating position, in square units.</param>
    static float GetTension(float distanceSquared)
    {
        const float SlackDistanceSquared = SlackDistance * SlackDistance;
        float clampedSquared = Math.Clamp(distanceSquared, SlackDistanceSquared, LengthSquared);
        return (clampedSquared - SlackDistanceSquared) / (LengthSquared - SlackDistanceSquared);
    }
}
