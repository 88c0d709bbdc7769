namespace Mobbi;

/// <summary>Celebration formation in which the collectables line up, and move up and down in a wave.</summary>
sealed class CollectableWave(CollectableObject owner, Transform centre) : ICelebrationFormation
{
    /// <summary>Distance between adjacent collectables, in canvas units.</summary>
    const float Spacing = 500;

    /// <summary>Height of the line above the centre of the canvas, in canvas units.</summary>
    const float LineHeight = 115;

    /// <summary>Amplitude of the wave, in world units.</summary>
    const float Amplitude = .85f;

    /// <summary>Period of the wave, in seconds.</summary>
    const float Period = 1.75f;

    /// <summary>Delay between one collectable starting to move and the next, in seconds.</summary>
    const float StartInterval = .15f;

    /// <summary>Time that the collectables take to return to their rest positions after the celebration, in seconds.</summary>
    const float ReturnSeconds = .2f;

    public Transform[] Points { get; } = GenerateLinearWavePositions(centre, owner.collectableAmount);

    public IEnumerator<Wait> StartMoving()
    {
        for (int i = 0; i < Points.Length; i++)
        {
            owner.RunUntilReset(LinearWaveLoop(Points[i], owner.collectables.CollectedObjects[i]));
            yield return Wait.Seconds(StartInterval);
        }
    }

    // Adds points as children of the centre, side by side.
    static Transform[] GenerateLinearWavePositions(Transform centre, int count)
    {
        var points = new Transform[count];
        for (int i = 0; i < count; i++)
        {
            float x = Spacing * (i - (count - 1) / 2f);
            points[i] = centre.Object.AddChild("Wave Point", new(x, LineHeight, 0)).Transform;
        }
        return points;
    }

    // Coroutine that moves a point up and down until the celebration ends. The collectable then returns to its rest position in the line.
    IEnumerator<Wait> LinearWaveLoop(Transform point, Transform collectable)
    {
        var restPosition = point.Position;
        for (float time = 0; owner.IsCelebrating; time += Time.Delta)
        {
            point.Position = restPosition + new Vector3(0, MathF.Sin(MathF.Tau * time / Period) * Amplitude, 0);
            yield return Wait.NextFrame;
        }
        var startPosition = collectable.Position;
        yield return Wait.Over(ReturnSeconds, progress => collectable.Position = Vector3.Lerp(startPosition, restPosition, progress),
            asLongAs: () => collectable.Object.IsActiveInHierarchy);
    }
}
