namespace Mobbi.WorldAnimals;

/// <summary>Kid on the beach who can stand on the sandcastle, and laughs or waves when tapped.</summary>
public sealed class SandcastleKid : Human
{
    /// <summary>Probability that a tapped kid laughs instead of waving, from 0 to 1.</summary>
    const float LaughChance = .25f;

    /// <summary>Duration of the kid's reaction to a tap, in seconds.</summary>
    const float ReactionTime = 3;

    static readonly int happyAnimatorStateHash = Animator.Hash("Happy");

    public SoundClip laughAudio = null!;
    public SoundClip waveAudio = null!;

    /// <summary>Z coordinate of the kid while dragged, in front of all bricks.</summary>
    public float dragDepth;

    public bool IsHappy => animator.IsInState(happyAnimatorStateHash);

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (IsWaving() || IsHappy || IsSitting()) return;
        if (GameRandom.Happens(LaughChance)) BeHappy();
        else WaveNow();
    }

    public void BeHappy()
    {
        PlayOnce(laughAudio);
        SetTriggerBriefly("Happy", resetAfter: .2f);
        After(ReactionTime, LookAround);
    }

    public void WaveNow()
    {
        PlayOnce(waveAudio);
        ObjectOfInterest = Camera.Main?.Transform;
        SetTriggerBriefly("Wave", resetAfter: .2f);
        After(ReactionTime, LookAround);
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragDepth));
}
