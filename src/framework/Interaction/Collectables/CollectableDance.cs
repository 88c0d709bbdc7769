namespace Mobbi;

/// <summary>
/// How a full row celebrates: all that was collected comes out, swells and dances, in a line that waves or in a circle that turns. Then one
/// after the other vanishes.
/// </summary>
sealed class CollectableDance(CollectableObject row)
{
    /// <summary>Seconds between one and the next as they set out, as they begin to bob, and before they turn.</summary>
    const float NextFollowingDelay = .3f, NextLinearDelay = .15f, CelebrationDelay = .5f;

    /// <summary>Seconds that all of them dance.</summary>
    const float DanceTime = 5;

    /// <summary>From this many on they dance in a circle.</summary>
    const int CircleOf = 5;

    /// <summary>Units of the canvas from one to the next in a line, and how far the line is above its middle.</summary>
    const float LineStep = 500, LineHeight = 115;

    /// <summary>How high they bob, in the world, and the seconds for once up and down.</summary>
    const float WaveHeight = .85f, WavePeriod = 1.75f;

    /// <summary>Radius of the circle in the world, and the degrees that it turns in a frame.</summary>
    const float CircleRadius = 3.2f, CircleTurn = 2.5f;

    /// <summary>Of the way from the middle of the picture to its upper edge: further out, those at the top would not be seen.</summary>
    const float MostRadius = .7f;

    Transform? centerPoint;
    int objectsEndedCount;

    /// <summary>From when the row is full until the first one leaves the dance.</summary>
    public bool IsCelebrating { get; private set; }

    Collectables Things => row.collectables;

    int Count => row.collectableAmount;

    // The more there are, the smaller each one is.
    float EndCelebrationScale => (Count - 2.5f) / -2.25f + 4.75f;

    public void Begin()
    {
        objectsEndedCount = 0;
        IsCelebrating = true;
        row.TellCelebration();
        // Whoever hears that may have emptied the row.
        if (IsCelebrating) row.Begin(Count >= CircleOf ? GenerateCircularPositions() : GenerateLinearWavePositions());
    }

    /// <summary>The row ends the routines.</summary>
    public void End()
    {
        IsCelebrating = false;
        centerPoint.OrNull()?.Object.Destroy();
    }

    IEnumerator<Wait> GenerateLinearWavePositions()
    {
        yield return Wait.Seconds(NextFollowingDelay);
        while (!row.isActiveScene) yield return Wait.Frame;
        var centre = AddCenterPoint();
        var points = new Transform[Count];
        for (int i = 0; i < points.Length; i++)
            points[i] = centre.Object.AddChild("Wave Point", new(LineStep * (i - (points.Length - 1) / 2f), LineHeight, 0)).Transform;
        for (int i = 0; i < points.Length; i++)
        {
            row.Begin(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(NextFollowingDelay);
        }
        for (int i = 0; i < points.Length; i++)
        {
            row.Begin(LinearWaveLoop(Things.CollectedObjects[i], points[i]));
            yield return Wait.Seconds(NextLinearDelay);
        }
        yield return Wait.For(DanceOn());
    }

    IEnumerator<Wait> GenerateCircularPositions()
    {
        yield return Wait.Seconds(NextFollowingDelay);
        while (!row.isActiveScene) yield return Wait.Frame;
        var centre = AddCenterPoint();
        var edge = centre.PointToWorld(new(0, Things.CollectableObjectCanvas.Require<UiRect>().Area.Max.Y, 0));
        float radius = MathF.Min(CircleRadius, MostRadius * Vector3.Distance(centre.Position, edge));
        var points = new Transform[Count];
        // Each is set on top before the circle turns on.
        for (int i = 0; i < points.Length; i++)
        {
            points[i] = centre.Object.AddChild($"Center Point {i}").Transform;
            points[i].Position = centre.Position + new Vector3(0, radius, 0);
            centre.RotateInWorld(z: 360f / points.Length);
        }
        for (int i = 0; i < points.Length; i++)
        {
            row.Begin(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(NextFollowingDelay);
        }
        yield return Wait.Seconds(CelebrationDelay);
        row.Begin(RotateCircularFormation(centre));
        yield return Wait.For(DanceOn());
    }

    Transform AddCenterPoint() => centerPoint = Things.CollectableObjectCanvas.AddChild("Center Point").Transform;

    IEnumerator<Wait> DanceOn()
    {
        row.Begin(CelebrationCompleteCheck());
        yield return Wait.Seconds(DanceTime);
        IsCelebrating = false;
    }

    IEnumerator<Wait> FollowPositionCelebration(int index, Transform point)
    {
        var (icon, particles) = (Things.CollectedObjects[index], Things.CollectedObjectsParticles[index]);
        Vector3 from = icon.Position, to = point.Position, size = icon.LocalScale, large = new(EndCelebrationScale);
        particles.Object.IsActive = true;
        particles.Rate = 2;
        yield return Wait.Over(.5f, share =>
        {
            icon.Position = Vector3.Lerp(from, to, share);
            icon.LocalScale = Vector3.Lerp(size, large, share);
        });
        while (IsCelebrating)
        {
            icon.Position = point.Position;
            yield return Wait.Frame;
        }
        if (row.isActiveScene) yield return Wait.For(CollectableDisappear(index));
        else row.Complete();
    }

    IEnumerator<Wait> LinearWaveLoop(Transform icon, Transform point)
    {
        var rest = point.Position;
        for (float time = 0; IsCelebrating; time += Time.Delta)
        {
            point.Position = rest + new Vector3(0, MathF.Sin(MathF.Tau * time / WavePeriod) * WaveHeight, 0);
            yield return Wait.Frame;
        }
        var from = icon.Position;
        yield return Wait.Over(.2f, share => icon.Position = Vector3.Lerp(from, rest, share),
            asLongAs: () => icon.Object.IsActiveInHierarchy);
    }

    IEnumerator<Wait> RotateCircularFormation(Transform centre)
    {
        while (IsCelebrating)
        {
            centre.RotateInWorld(z: CircleTurn);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> CollectableDisappear(int index)
    {
        var icon = Things.CollectedObjects[index];
        if (index > 0) yield return Wait.Seconds(index * NextFollowingDelay);
        float size = icon.LocalScale.X;
        Things.CollectedObjectsParticles[index].Rate = 0;
        row.TellDisappearance();
        yield return Wait.Over(.6f, share => icon.LocalScale = new(size * Things.DisappearCurve.At(share)));
        objectsEndedCount++;
        if (!row.loopedCollectableExperience) CollectableRemain(icon);
    }

    // It is back in its slot. That goes on when the dance is over.
    void CollectableRemain(Transform icon)
    {
        icon.LocalPosition = default;
        icon.LocalRotation = Quaternion.Identity;
        icon.Object.IsActive = true;
        row.Over(.3f, share => icon.LocalScale = new(share));
    }

    IEnumerator<Wait> CelebrationCompleteCheck()
    {
        while (row.isActiveScene && objectsEndedCount < Count) yield return Wait.Frame;
        if (row.isActiveScene) row.Complete();
    }
}
