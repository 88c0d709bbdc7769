namespace Mobbi.RescueAdventure;

/// <summary>Flight of a character through the yard after a collision with the police car.</summary>
sealed class BumpFlight(YardRunner runner)
{
    /// <summary>Duration of the flight, in seconds.</summary>
    const float Duration = 1;

    /// <summary>Height of the flight, in units.</summary>
    const float Height = 3;

    /// <summary>Time that the character is dazed afterwards, in seconds.</summary>
    const float DazedTime = .7f;

    /// <summary>Whether the character is still flying or dazed.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Coroutine that throws the character to a position on the ground.</summary>
    public IEnumerator<Wait> FlyTo(Vector3 position)
    {
        IsRunning = true;
        try
        {
            runner.SetTriggerBriefly("Bumped", resetAfter: .3f);
            runner.PlayOnce(runner.ahClip);
            runner.PlayOnce(runner.flyThroughAirClip);
            runner.IsDragged = false;
            runner.IsInAir = true;
            yield return Throw(position with { Y = runner.floorLevel });
            runner.PlayOnce(runner.jumpClip);
            runner.Drop();
            yield return Wait.Seconds(DazedTime);
        }
        finally { IsRunning = false; }
    }

    Coroutine Throw(Vector3 target)
    {
        var start = runner.Transform.Position;
        return runner.Over(Duration, progress => runner.Transform.Position = Curves.GetThrowPosition(start, target, Height, progress));
    }
}
