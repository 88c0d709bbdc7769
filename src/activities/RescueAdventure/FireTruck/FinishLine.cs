namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the finish gate beside the road, with a fireman who waits there. The fire engine's next trip starts at the same gate.
/// </summary>
public sealed class FinishLine : Component
{
    /// <summary>Horizontal distance from its normal position at which the finish gate is off the screen, in units.</summary>
    const float OffscreenMargin = 30;

    /// <summary>Duration of the finish gate's approach at constant speed, without the slower second half, in seconds.</summary>
    const float Duration = 2;

    /// <summary>Speed factor of the finish gate in the second half of its approach.</summary>
    const float BrakingFactor = .6f;

    public BackgroundParalax background = null!;

    public BackgroundFireman backgroundFireman = null!;

    Vector3 arrivePos;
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
        Transform.Position = arrivePos;
    }

    /// <summary>Moves the finish gate off the screen, at the scroll speed of the road.</summary>
    public void MoveOffScreen()
    {
        if (!Object.IsActive) return;
        backgroundFireman.WaveGoodbye();
        Restart(ref moving, ScrollAway());
    }

    protected override void OnCreated() => arrivePos = Transform.Position;

    IEnumerator<Wait> ScrollToFinish(Action onComplete)
    {
        const float BrakingStart = Duration / 2;
        try
        {
            float time = 0;
            while (time < Duration)
            {
                float previousX = Transform.Position.X;
                Transform.Position = arrivePos.Add(x: OffscreenMargin * (1 - time / Duration));
                ApproachSpeed = time > 0 ? (previousX - Transform.Position.X) / Time.Delta : background.Speed;
                yield return Wait.NextFrame;
                time += Time.Delta * (time > BrakingStart ? BrakingFactor : 1);
            }
            Transform.Position = arrivePos;
        }
        finally { ApproachSpeed = null; }
        onComplete();
    }

    IEnumerator<Wait> ScrollAway()
    {
        while (Transform.Position.X > arrivePos.X - OffscreenMargin)
        {
            Transform.Position = Transform.Position.Add(x: -background.Speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        Object.IsActive = false;
    }
}
