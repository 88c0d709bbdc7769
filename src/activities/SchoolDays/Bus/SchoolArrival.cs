namespace Mobbi.SchoolDays;

/// <summary>Arrival of the school bus at the school, where all kids get off, cheer and wave goodbye.</summary>
sealed class SchoolArrival(BusSceneController game)
{
    /// <summary>Coroutine that makes all kids get off the bus, cheer, and wave goodbye to the driver.</summary>
    public IEnumerator<Wait> Run()
    {
        var kids = game.bus.Passengers;
        Sound.PlayIfIdle(SFX.sd_school_bell, game.bus.Transform);
        FigureTask? lastTask = null;
        for (int i = 0; i < kids.Count; i++) lastTask = Disembark(kids[i], game.kidJumpOutPoints[i]);
        yield return Wait.While(() => lastTask is { IsRunning: true });
    }

    FigureTask Disembark(MobbiTottle kid, Transform landingPoint)
    {
        kid.Detach();
        kid.Transform.Parent = landingPoint;
        return kid.StartTask(task => GetOff(task, landingPoint));
    }

    IEnumerator<Wait> GetOff(FigureTask task, Transform landingPoint)
    {
        var kid = task.Figure;
        yield return Wait.Seconds(GetRandomDelay());
        yield return task.Step(onComplete =>
            kid.JumpTo(landingPoint, game.kidJumpOutDuration, game.kidJumpOutCurve, curveMultiplier: 1, onComplete));
        yield return task.TurnTo(Camera.GetCameraOf(game).Transform);
        yield return task.PlayGesture(kid.Celebrate);
        yield return Wait.Seconds(game.goodbyeTimer + GetRandomDelay());
        yield return task.PlayGesture(() => kid.WaveAt(game.bus.Transform));
    }

    // The delay is different for each child, so that they do not all move at the same time.
    static float GetRandomDelay() => GameRandom.Range(.2f, 1.2f);
}
