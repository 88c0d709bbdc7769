using Mobbi;

namespace Toybox.Examples;

/// <summary>Animal that plays one part of a tune and hops to the beat, unless it is asleep.</summary>
public sealed class Musician : AbstractTappable
{
    const float HopHeight = .35f;

    public MusicBox box = null!;
    public string part = "";

    public bool IsAwake { get; private set; } = true;

    protected override void HandleTap()
    {
        IsAwake = !IsAwake;
        box.Turn(part, IsAwake ? 1 : 0);
        Sound.Play(IsAwake ? "pop" : "character_yawn", Transform);
        this.Require<Animator>().Play(IsAwake ? AnimalClips.Idle : AnimalSleepClips.Sleeping);
    }

    protected override void OnUpdate()
    {
        float height = IsAwake ? HopHeight * MathF.Abs(MathF.Sin(MathF.PI * box.Beat)) : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = height };
    }
}
