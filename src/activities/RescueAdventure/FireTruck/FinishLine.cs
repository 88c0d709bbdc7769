namespace Mobbi.RescueAdventure;

/// <summary>Finish gate beside the road, with a waiting fireman. It is also the starting point of the next trip.</summary>
public sealed class FinishLine : Component
{
    /// <summary>Horizontal distance between the finish gate's normal position and its off-screen positions, in units.</summary>
    const float OffscreenMargin = 30;

    /// <summary>
    /// Duration of the finish gate's approach at constant speed, in seconds. It takes longer, because the gate slows down halfway.
    /// </summary>
    const float Duration = 2;

    /// <summary>Speed multiplier of the finish gate in the second half of its approach.</summary>
    const float BrakingFactor = .6f;

    public BackgroundParalax background = null!;

    public BackgroundFireman backgroundFireman = null!;

    Vector3 arrivalPosition;
    Coroutine? moving;

    /// <summary>Current speed of the approaching finish gate, in units per second, or null while it is not approaching.</summary>
    public float? ApproachSpeed { get; private set; }

    /// <summary>Scrolls the finish gate into view, up to the fire engine.</summary>
    /// <param name="onComplete">Called when the gate has arrived.</param>
    public void Reveal(Action onComplete)
    {
        Object.IsActive = true;
        Restart(ref moving, ScrollToFinish(onComplete));
    }

    /// <summary>Instantly moves the finish gate to its normal position beside the fire engine.</summary>
    public void PlaceAtFinish()
    {
        moving?.Stop();
        Object.IsActive = true;
        Transform.Position = arrivalPosition;
    }

    /// <summary>Scrolls the finish gate out of view together with the road.</summary>
    public void MoveOffScreen()
    {
        if (!Object.IsActive) return;
        backgroundFireman.WaveGoodbye();
        Restart(ref moving, ScrollAway());
    }

    protected override void OnCreated() => arrivalPosition = Transform.Position;

    IEnumerator<Wait> ScrollToFinish(Action onComplete)
    {
        const float BrakingStart = Duration / 2;
        try
        {
            float progressSeconds = 0;
            while (progressSeconds < Duration)
            {
                float previousX = Transform.Position.X;
                Transform.Position = arrivalPosition.Add(x: OffscreenMargin * (1 - progressSeconds / Duration));
                ApproachSpeed = progressSeconds > 0 ? (previousX - Transform.Position.X) / Time.Delta : background.Speed;
                yield return Wait.NextFrame;
                progressSeconds += Time.Delta * (progressSeconds > BrakingStart ? BrakingFactor : 1);
            }
            Transform.Position = arrivalPosition;
        }
        finally { ApproachSpeed = null; }
        onComplete();
    }

    IEnumerator<Wait> ScrollAway()
    {
        while (Transform.Position.X > arrivalPosition.X - OffscreenMargin)
        {
            Transform.Position = Transform.Position.Add(x: -background.Speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Object.IsActive = false;
    }
}
