namespace Mobbi.FamilyCamping;

/// <summary>Procedural animations of a canoe. Each method starts a movement and returns a wait for its end.</summary>
/// <param name="getRestPosition">Returns the canoe's current rest position.</param>
sealed class CanoeMotion(Transform canoe, Func<Vector3> getRestPosition)
{
    const float FallSpeed = 5.75f;

    /// <summary>Makes the canoe bob once around its rest position.</summary>
    /// <param name="curve">Offset from the rest position over normalised time (0 to 1), as a fraction of the maximum offset.</param>
    public Wait Bob(KeyframeCurve curve)
    {
        Vector3 sway = new(GameRandom.Range(-.4f, .2f), GameRandom.Range(-.05f, .1f), 0);
        return Move(GameRandom.Range(2.5f, 4), progress => getRestPosition() + sway * curve.Evaluate(progress));
    }

    /// <summary>Moves the canoe to its rest position in a straight line.</summary>
    public Wait ReturnToRest(float seconds)
    {
        var start = canoe.Position;
        return Move(seconds, progress => Vector3.Lerp(start, getRestPosition(), progress));
    }

    /// <summary>Makes the canoe surge forward and drift back.</summary>
    public Wait JumpForward()
    {
        const float Distance = 1;
        var start = canoe.Position;
        return Move(seconds: 2, progress => start.Add(x: Distance * Bulge(progress)));
    }

    /// <summary>Moves the canoe to its rest position in another lane. It falls back slightly on the way.</summary>
    public Wait SwapLanes()
    {
        const float SwerveDistance = .5f;
        var start = canoe.Position;
        return Move(seconds: 1.2f, progress =>
            Vector3.Lerp(start, getRestPosition(), progress).Add(x: -SwerveDistance * Bulge(progress)));
    }

    /// <summary>Makes the canoe shoot forward out of the rapids.</summary>
    public Wait LeaveRapids()
    {
        const float Distance = 5;
        var start = canoe.Position;
        return Move(seconds: 2.3f, progress => start.Add(x: Distance * progress));
    }

    /// <summary>Drops a lifted canoe straight down onto the water.</summary>
    /// <param name="surface">Landing point on the water.</param>
    public Wait FallTo(Vector3 surface)
    {
        var start = canoe.Position;
        float fallTime = MathF.Max((start.Y - surface.Y) / FallSpeed, Time.FrameSeconds);
        return Move(fallTime, progress => Vector3.Lerp(start, surface, progress));
    }

    /// <summary>Makes a canoe that has just landed on the water dip and resurface.</summary>
    /// <param name="surface">Position of the canoe on the water.</param>
    public Wait CanoeSplash(Vector3 surface)
    {
        const float Depth = .15f;
        return Move(seconds: .3f, progress => surface.Add(y: -Depth * Bulge(progress)));
    }

    /// <summary>Half sine wave: rises from 0 to 1 and falls back to 0 as progress goes from 0 to 1.</summary>
    static float Bulge(float progress) => MathF.Sin(MathF.PI * progress);

    Wait Move(float seconds, Func<float, Vector3> getPosition)
    {
        double startTime = Time.Now;
        return Wait.Until(() =>
        {
            float progress = MathF.Min((float)(Time.Now - startTime) / seconds, 1);
            canoe.Position = getPosition(progress);
            return progress >= 1;
        });
    }
}
