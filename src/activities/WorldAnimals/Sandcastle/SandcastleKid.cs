namespace Mobbi.WorldAnimals;

/// <summary>A child on the beach, who laughs or waves at a tap and stands on whatever is built.</summary>
public sealed class SandcastleKid : Human
{
    const float LaughChance = .25f;
    const float ReactionTime = 3;

    static readonly int happyAnimatorStateHash = Animator.Hash("Happy");

    public SoundClip laughAudio = null!;
    public SoundClip waveAudio = null!;

    /// <summary>How far away it is carried: before all bricks, even if it stood on one.</summary>
    public float dragDepth;

    public bool IsHappy => animator.IsInState(happyAnimatorStateHash);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragDepth));

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (IsWaving() || IsHappy || IsSitting()) return;
        if (Chance.Happens(LaughChance)) BeHappy();
        else WaveNow();
    }

    public void BeHappy()
    {
        PlayOnce(laughAudio);
        Trigger("Happy", .2f);
        After(ReactionTime, LookAround);
    }

    public void WaveNow()
    {
        PlayOnce(waveAudio);
        ObjectOfInterest = Camera.Main?.Transform;
        Trigger("Wave", .2f);
        After(ReactionTime, LookAround);
    }
}
