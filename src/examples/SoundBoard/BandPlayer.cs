namespace Toybox.Examples;

/// <summary>
/// Plays one part of the tune and bobs to it. A tap sends it to sleep, and its part falls silent; another wakes it, right in time.
/// </summary>
public sealed class BandPlayer : Component, IPointerClick
{
    public MusicBox? box;

    /// <summary>Some bob on the beat, others between the beats.</summary>
    public float offset;

    public float height = .35f;

    public bool IsAwake { get; private set; } = true;

    public void OnPointerClick(PointerEvent finger)
    {
        IsAwake = !IsAwake;
        Sound.Play(IsAwake ? "pop" : "character_yawn", Transform);
        this.Get<Animator>()!.Play(IsAwake ? AnimalClips.Idle : AnimalClips.Sleeping);
        box!.Arrange();
    }

    protected override void OnUpdate()
    {
        float bob = IsAwake ? MathF.Abs(MathF.Sin(MathF.PI * (float)(box!.Beat % 2 + offset))) : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = float.Lerp(Transform.LocalPosition.Y, height * bob, .5f) };
    }
}
