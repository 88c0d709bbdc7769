namespace Mobbi.FamilyCamping;

/// <summary>Movements of a canoe. Each method starts a movement, and returns a wait that ends together with it.</summary>
/// <param name="getRestPosition">Returns the position around which the canoe bobs, and to which it returns.</param>
sealed class CanoeMotion(Transform canoe, Func<Vector3> getRestPosition)
{
    const float FallSpeed = 5.75f;

    /// <summary>Makes the canoe bob once around its rest position.</summary>
    /// <param name="curve">Offset from the rest position over the progress of the movement, as a fraction of the maximum offset.</param>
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

    /// <summary>Makes the canoe shoot forward and drift back.</summary>
    public Wait JumpForward()
    {
        const float Distance = 1;
        var start = canoe.Position;
        return Move(seconds: 2, progress => start.Add(x: Distance * Bulge(progress)));
    }

    /// <summary>Moves the canoe to its rest position in another lane. On the way, the canoe falls back a little.</summary>
    public Wait SwapLanes()
    {
        const float SwerveDistance = .5f;
        var start = canoe.Position;
        return Move(seconds: 1.2f, progress =>
            Vector3.Lerp(start, getRestPosition(), progress).Add(x: -SwerveDistance * Bulge(progress)));
    }

    /// <summary>Makes the canoe shoot out of the rapids.</summary>
    public Wait LeaveRapids()
    {
        const float Distance = 5;
        var start = canoe.Position;
        return Move(seconds: 2.3f, progress => start.Add(x: Distance * progress));
    }

    /// <summary>Drops a lifted canoe to a point on the water below it.</summary>
    public Wait FallTo(Vector3 surface)
    {
        var start = canoe.Position;
        float fallTime = MathF.Max((start.Y - surface.Y) / FallSpeed, Time.FrameSeconds);
        return Move(fallTime, progress => Vector3.Lerp(start, surface, progress));
    }

    /// <summary>Makes a canoe that has fallen into the water dip in and come up again.</summary>
    public Wait CanoeSplash(Vector3 surface)
    {
        const float Depth = .15f;
        return Move(seconds: .3f, progress => surface.Add(y: -Depth * Bulge(progress)));
    }

    /// <summary>Returns a half sine wave, which rises from 0 to 1 and falls back to 0 while the progress goes from 0 to 1.</summary>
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
