namespace Mobbi.FamilyCamping;

/// <summary>
/// Coroutines for a canoe's manoeuvres on the river, such as changing lanes. Each one starts the next manoeuvre when it ends.
/// </summary>
sealed class CanoeManoeuvres(CanoeController canoe)
{
    /// <summary>Increase in the river's speed multiplier when the family paddles to another lane.</summary>
    const float SwerveBoost = .25f;

    /// <summary>Increase in the river's speed multiplier when the family paddles straight ahead.</summary>
    const float PaddleBoost = .75f;

    CanoeMotion Motion => canoe.Motion;

    /// <summary>Coroutine that makes the canoe bob around its rest position until another manoeuvre starts.</summary>
    public IEnumerator<Wait> WaterBobbing()
    {
        while (true)
        {
            yield return Motion.Bob(canoe.bobbingCurve);
            yield return Wait.Seconds(GameRandom.Range(1, 3));
        }
    }

    /// <summary>Coroutine that moves the canoe from the bank to its lane and starts the river's current.</summary>
    public IEnumerator<Wait> MoveToRiverPosition()
    {
        yield return Motion.ReturnToRest(seconds: 2);
        if (!canoe.controller.IsParalaxingEnabled) canoe.controller.SetParallaxState(true);
        canoe.FloatInPlace();
    }

    /// <summary>Coroutine that moves the canoe back to its rest position.</summary>
    public IEnumerator<Wait> MoveToCenter()
    {
        yield return Motion.ReturnToRest(seconds: 1.5f);
        canoe.FloatInPlace();
    }

    public IEnumerator<Wait> JumpForward()
    {
        Paddle();
        yield return Motion.JumpForward();
        canoe.CallMoveToCenter();
    }

    public IEnumerator<Wait> SwapLanes()
    {
        Paddle(SwerveBoost);
        yield return Motion.SwapLanes();
        canoe.FloatInPlace();
    }

    /// <summary>Coroutine that drops a lifted canoe back into the water with a splash.</summary>
    public IEnumerator<Wait> DropRoutine()
    {
        var surface = canoe.Transform.Position.With(y: canoe.basePosition.Y);
        yield return Motion.FallTo(surface);
        canoe.IsInAir = false;
        canoe.SpawnSplash();
        yield return Motion.CanoeSplash(surface);
        canoe.CallMoveToCenter();
    }

    /// <summary>Makes the family paddle with all its strength, which speeds up the river.</summary>
    public void Paddle() => Paddle(PaddleBoost);

    void Paddle(float boost)
    {
        canoe.animator.SetTrigger("jumpForward");
        Sound.Play("water_splash_small", canoe.Transform);
        canoe.SpeedUpRiver(boost);
    }
}
