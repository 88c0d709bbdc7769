namespace Mobbi.RescueAdventure;

/// <summary>Flight of a character who has been hit by the police car.</summary>
sealed class BumpFlight(YardRunner runner)
{
    /// <summary>Duration of the flight, in seconds.</summary>
    const float Duration = 1;

    /// <summary>Peak height of the flight, in units.</summary>
    const float Height = 3;

    /// <summary>How long the character is dazed after landing, in seconds.</summary>
    const float DazedTime = .7f;

    /// <summary>Whether the character is still in mid-air or dazed.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Coroutine that throws the character through the air to a landing position.</summary>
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
