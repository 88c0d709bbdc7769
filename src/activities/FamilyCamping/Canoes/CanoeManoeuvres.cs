namespace Mobbi.FamilyCamping;

/// <summary>Movements of a canoe on the river. Each method is a coroutine. At its end, it starts the next movement.</summary>
sealed class CanoeManoeuvres(CanoeController canoe)
{
    /// <summary>Increase of the river's speed factor when the family paddles to another lane.</summary>
    const float SwerveBoost = .25f;

    /// <summary>Increase of the river's speed factor when the family paddles straight ahead.</summary>
    const float PaddleBoost = .75f;

    CanoeMotion Motion => canoe.Motion;

    /// <summary>Makes the canoe bob around its rest position until it begins another movement.</summary>
    public IEnumerator<Wait> WaterBobbing()
    {
        while (true)
        {
            yield return Motion.Bob(canoe.bobbingCurve);
            yield return Wait.Seconds(GameRandom.Range(1, 3));
        }
    }

    /// <summary>Moves the canoe from the bank to its lane, and makes the river flow.</summary>
    public IEnumerator<Wait> MoveToRiverPosition()
    {
        yield return Motion.ReturnToRest(seconds: 2);
        if (!canoe.controller.IsParalaxingEnabled) canoe.controller.SetParallaxState(true);
        canoe.FloatInPlace();
    }

    /// <summary>Moves the canoe back to its rest position.</summary>
    public IEnumerator<Wait> MoveToCenter()
    {
        yield return Motion.ReturnToRest(seconds: 1.5f);
        canoe.FloatInPlace();
    }

    public IEnumerator<Wait> JumpForward()
    {
        Paddle(PaddleBoost);
        yield return Motion.JumpForward();
        canoe.CallMoveToCenter();
    }

    public IEnumerator<Wait> SwapLanes()
    {
        Paddle(SwerveBoost);
        yield return Motion.SwapLanes();
        canoe.FloatInPlace();
    }

    /// <summary>Drops a lifted canoe into the water.</summary>
    public IEnumerator<Wait> DropRoutine()
    {
        var surface = canoe.Transform.Position.With(y: canoe.basePosition.Y);
        yield return Motion.FallTo(surface);
        canoe.IsInAir = false;
        canoe.SpawnSplash();
        yield return Motion.CanoeSplash(surface);
        canoe.CallMoveToCenter();
    }

    void Paddle(float boost)
    {
        canoe.animator.SetTrigger("jumpForward");
        Sound.Play("water_splash_small", canoe.Transform);
        canoe.SpeedUpRiver(boost);
    }
}
