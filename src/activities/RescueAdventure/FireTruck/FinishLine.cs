namespace Mobbi.RescueAdventure;

/// <summary>The finish, with somebody who waits there. It stands beside the road, so a trip begins at the last one's.</summary>
public sealed class FinishLine : Component
{
    /// <summary>Units to each side of its place at which it is out of sight.</summary>
    const float OffscreenMargin = 30;

    /// <summary>Seconds of the way to it, of which the second half takes longer.⧉2</summary>
    const float Duration = 2;
    const float BrakingFactor = .6f;

    public BackgroundParalax background = null!;

    public BackgroundFireman backgroundFireman = null!;

    Vector3 arrivePos;
    Coroutine? moving;

    /// <summary>How fast it comes nearer by itself, in units a second.</summary>
    public float? Approach { get; private set; }

    /// <summary>Comes nearer until the engine is there.</summary>
    public void Reveal(Action onComplete)
    {
        Object.IsActive = true;
        Restart(ref moving, ComeNearer(onComplete));
    }

    /// <summary>Stands at its place at once.</summary>
    public void Arrive()
    {
        moving?.Stop();
        Object.IsActive = true;
        Transform.Position = arrivePos;
    }

    /// <summary>Stays behind, as fast as the engine drives.</summary>
    public void Leave()
    {
        if (!Object.IsActive) return;
        backgroundFireman.WaveGoodbye();
        Restart(ref moving, StayBehind());
    }

    protected override void OnCreated() => arrivePos = Transform.Position;

    IEnumerator<Wait> ComeNearer(Action onComplete)
    {
        try
        {
            for (float time = 0; time < Duration; time += Time.Delta * (time > 1 ? BrakingFactor : 1))
            {
                float before = Transform.Position.X;
                Transform.Position = arrivePos.Add(x: OffscreenMargin * (1 - time / Duration));
                Approach = time > 0 ? (before - Transform.Position.X) / Time.Delta : background.Speed;
                yield return Wait.Frame;
            }
            Transform.Position = arrivePos;
        }
        finally { Approach = null; }
        onComplete();
    }

    IEnumerator<Wait> StayBehind()
    {
        while (Transform.Position.X > arrivePos.X - OffscreenMargin)
        {
            Transform.Position = Transform.Position.Add(x: -background.Speed * Time.Delta);
            yield return Wait.Frame;
        }
        Object.IsActive = false;
    }
}
