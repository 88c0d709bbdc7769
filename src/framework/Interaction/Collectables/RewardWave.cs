namespace Mobbi;

/// <summary>Arrangement of collected rewards in a line during a celebration. The rewards move up and down in a wave.</summary>
static class RewardWave
{
    /// <summary>Distance between two rewards, in canvas units.</summary>
    const float Spacing = 500;

    /// <summary>Height of the line above the centre of the canvas, in canvas units.</summary>
    const float LineHeight = 115;

    /// <summary>Amplitude of the wave, in world units.</summary>
    const float Amplitude = .85f;

    /// <summary>Period of the wave, in seconds.</summary>
    const float Period = 1.75f;

    /// <summary>Adds target points for the rewards as children of the centre, side by side.</summary>
    public static Transform[] GenerateLinearWavePositions(Transform centre, int count)
    {
        var points = new Transform[count];
        for (int i = 0; i < count; i++)
        {
            float x = Spacing * (i - (count - 1) / 2f);
            points[i] = centre.Object.AddChild("Wave Point", new(x, LineHeight, 0)).Transform;
        }
        return points;
    }

    /// <summary>
    /// Coroutine that moves a target point up and down until the celebration ends. The reward then returns to its rest position in the
    /// line.
    /// </summary>
    public static IEnumerator<Wait> LinearWaveLoop(Transform point, Transform reward, CollectableCelebration celebration)
    {
        var restPosition = point.Position;
        for (float time = 0; celebration.IsCelebrating; time += Time.Delta)
        {
            point.Position = restPosition + new Vector3(0, MathF.Sin(MathF.Tau * time / Period) * Amplitude, 0);
            yield return Wait.NextFrame;
        }
        var startPosition = reward.Position;
        yield return Wait.Over(.2f, t => reward.Position = Vector3.Lerp(startPosition, restPosition, t),
            asLongAs: () => reward.Object.IsActiveInHierarchy);
    }
}
