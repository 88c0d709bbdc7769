namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the finish gate beside the road, with a fireman who waits there. The fire engine's next trip starts at the same gate.
/// </summary>
public sealed class FinishLine : Component
{
    /// <summary>Horizontal distance from its normal position at which the finish gate is off the screen, in units.</summary>
    const float OffscreenMargin = 30;

    /// <summary>
    /// Time that the finish gate's whole approach would take at constant speed, in seconds. The gate slows down halfway, so the approach
    /// takes longer.
    /// </summary>
    const float Duration = 2;

    /// <summary>Speed multiplier of the finish gate in the second half of its approach.</summary>
    const float BrakingFactor = .6f;

    public BackgroundParalax background = null!;

    public BackgroundFireman backgroundFireman = null!;

    Vector3 arrivalPosition;
    Coroutine? moving;

    /// <summary>Speed at which the finish gate approaches, in units per second, or null while it is not approaching.</summary>
    public float? ApproachSpeed { get; private set; }

    /// <summary>Moves the finish gate from off the screen to the fire engine.</summary>
    /// <param name="onComplete">Called when the gate has arrived.</param>
    public void Reveal(Action onComplete)
    {
        Object.IsActive = true;
        Restart(ref moving, ScrollToFinish(onComplete));
    }

    /// <summary>Moves the finish gate to its normal position immediately.</summary>
    public void PlaceAtFinish()
    {
        moving?.Stop();
        Object.IsActive = true;
        Transform.Position = arrivalPosition;
    }

    /// <summary>Moves the finish gate off the screen, at the scroll speed of the road.</summary>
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
