namespace Mobbi.WorldAnimals;

/// <summary>
/// Idle behaviour of a penguin in the row at the end of the slide, which turns to a neighbour and chatters from time to time.
/// </summary>
sealed class PenguinChat(Penguin penguin)
{
    /// <summary>Turning time of the penguin, in seconds per degree.</summary>
    const float SecondsPerDegree = .0075f;

    RandomTimer pause;

    public bool IsDue => pause.IsOver;

    /// <summary>Starts a random pause until the next chat, between two durations in seconds.</summary>
    public void StartPause(float min, float max) => pause.Start(min, max);

    /// <summary>Advances the pause until the next chat. Called once per frame.</summary>
    public void AdvancePause() => pause.Advance();

    /// <summary>Ends the pause, so that the penguin turns to a neighbour immediately.</summary>
    public void EndPause() => pause.End();

    /// <summary>Coroutine that turns the penguin to a random neighbour.</summary>
    public IEnumerator<Wait> TurnToNeighbour()
    {
        penguin.animator.SetBool("turning", true);
        try
        {
            var from = penguin.Transform.Rotation;
            var to = Angle.Euler(0, GetRandomYaw(), 0);
            yield return penguin.Over(Angle.Between(from, to) * SecondsPerDegree,
                progress => penguin.Transform.Rotation = Blend.Lerp(from, to, progress));
        }
        finally
        {
            penguin.animator.SetBool("turning", false);
        }
    }

    /// <summary>Returns a random yaw angle for facing a neighbour in the line, in degrees.</summary>
    float GetRandomYaw()
    {
        int side = LandingRoute.GetRandomSide();
        bool isAtStartOfLine = penguin.QueueIndex < 1;
        if (isAtStartOfLine) return -GameRandom.Range(90, 180f);
        bool turnsAround = GameRandom.Range(0, 3) == 0;
        float angle = turnsAround ? GameRandom.Range(165, 180f) : GameRandom.Range(90, 115f);
        return side * angle;
    }
}
