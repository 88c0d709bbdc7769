namespace Mobbi;

public partial class CollectableObject
{
    /// <summary>Seconds between one and the next as they set out, as they begin to bob, and before they turn.</summary>
    const float NextFollowingDelay = .3f, NextLinearDelay = .15f, CelebrationDelay = .5f;

    /// <summary>Seconds that all of them dance.</summary>
    const float DanceTime = 5;

    /// <summary>So many and more dance in a circle.</summary>
    const int CircleOf = 5;

    /// <summary>Units of the canvas from one to the next in a line, and how far the line is above its middle.</summary>
    const float LineStep = 500, LineHeight = 115;

    /// <summary>How high they bob, in the world, and the seconds for once up and down.</summary>
    const float WaveHeight = .85f, WavePeriod = 1.75f;

    /// <summary>Radius of the circle in the world, and the degrees that it turns in a frame.</summary>
    const float CircleRadius = 3.2f, CircleTurn = 2.5f;

    Transform? centerPoint;
    int objectsEndedCount;

    // The more there are, the smaller each one is.
    float EndCelebrationScale => (collectableAmount - 2.5f) / -2.25f + 4.75f;

    void Celebrate()
    {
        (objectsEndedCount, IsCelebrating) = (0, true);
        OnCelebrationEvent?.Invoke();
        // Whoever hears that may have emptied the row.
        if (IsCelebrating) Begin(collectableAmount >= CircleOf ? GenerateCircularPositions() : GenerateLinearWavePositions());
    }

    IEnumerator<Wait> GenerateLinearWavePositions()
    {
        yield return Wait.Seconds(NextFollowingDelay);
        while (!isActiveScene) yield return Wait.Frame;
        var centre = AddCenterPoint();
        var points = new Transform[collectableAmount];
        for (int i = 0; i < points.Length; i++)
            points[i] = centre.Object.Child("Wave Point", new(LineStep * (i - (points.Length - 1) / 2f), LineHeight, 0)).Transform;
        for (int i = 0; i < points.Length; i++)
        {
            Begin(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(NextFollowingDelay);
        }
        for (int i = 0; i < points.Length; i++)
        {
            Begin(LinearWaveLoop(collectables.CollectedObjects[i], points[i]));
            yield return Wait.Seconds(NextLinearDelay);
        }
        EndAfterDance();
    }

    IEnumerator<Wait> GenerateCircularPositions()
    {
        yield return Wait.Seconds(NextFollowingDelay);
        while (!isActiveScene) yield return Wait.Frame;
        var centre = AddCenterPoint();
        var points = new Transform[collectableAmount];
        // Each is set on top before the circle turns on.
        for (int i = 0; i < points.Length; i++)
        {
            points[i] = centre.Object.Child($"Center Point {i}").Transform;
            points[i].Position = centre.Position + new Vector3(0, CircleRadius, 0);
            centre.TurnInWorld(z: 360f / points.Length);
        }
        for (int i = 0; i < points.Length; i++)
        {
            Begin(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(NextFollowingDelay);
        }
        yield return Wait.Seconds(CelebrationDelay);
        Begin(RotateCircularFormation(centre));
        EndAfterDance();
    }

    Transform AddCenterPoint() => centerPoint = collectables.CollectableObjectCanvas.Child("Center Point").Transform;

    void EndAfterDance()
    {
        Begin(CelebrationCompleteCheck());
        Begin(Utils.DoAfter(DanceTime, () => IsCelebrating = false));
    }

    IEnumerator<Wait> FollowPositionCelebration(int index, Transform point)
    {
        var (icon, particles) = (collectables.CollectedObjects[index], collectables.CollectedObjectsParticles[index]);
        Vector3 from = icon.Position, to = point.Position, size = icon.LocalScale, large = new(EndCelebrationScale);
        particles.Object.IsActive = true;
        particles.Rate = 2;
        yield return Wait.For(Begin(Utils.DoActionForDuration(.5f, t =>
        {
            icon.Position = Vector3.Lerp(from, to, t);
            icon.LocalScale = Vector3.Lerp(size, large, t);
        })));
        while (IsCelebrating)
        {
            icon.Position = point.Position;
            yield return Wait.Frame;
        }
        if (isActiveScene) Begin(CollectableDisappear(index));
        else Complete();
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
        for (float time = 0; time < .2f && icon.Object.IsActiveInHierarchy; time += Time.Delta)
        {
            icon.Position = Vector3.Lerp(from, rest, time / .2f);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> RotateCircularFormation(Transform centre)
    {
        while (IsCelebrating)
        {
            centre.TurnInWorld(z: CircleTurn);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> CollectableDisappear(int index)
    {
        var icon = collectables.CollectedObjects[index];
        if (index > 0) yield return Wait.Seconds(index * NextFollowingDelay);
        float size = icon.LocalScale.X;
        collectables.CollectedObjectsParticles[index].Rate = 0;
        OnObjectDisappear?.Invoke();
        yield return Wait.For(Begin(Utils.DoActionForDuration(.6f, t => icon.LocalScale = new(size * collectables.DisappearCurve.At(t)))));
        objectsEndedCount++;
        // It goes on when the dance is over.
        if (!loopedCollectableExperience) Run(CollectableRemain(icon));
    }

    static IEnumerator<Wait> CollectableRemain(Transform icon)
    {
        (icon.LocalPosition, icon.LocalRotation, icon.Object.IsActive) = (default, Quaternion.Identity, true);
        return Utils.DoActionForDuration(.3f, t => icon.LocalScale = new(t));
    }

    IEnumerator<Wait> CelebrationCompleteCheck()
    {
        while (isActiveScene && objectsEndedCount < collectableAmount) yield return Wait.Frame;
        if (isActiveScene) Complete();
    }

    void Complete()
    {
        OnCelebrationComplete?.Invoke();
        ResetCollectables();
    }
}
