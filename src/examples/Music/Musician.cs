using Mobbi;

namespace Toybox.Examples;

/// <summary>Plays one part of the tune and hops to it, unless it sleeps.</summary>
public sealed class Musician : AbstractTappable
{
    const float Hop = .35f;

    public MusicBox box = null!;
    public string part = "";

    public bool IsAwake { get; private set; } = true;

    protected override void HandleTap()
    {
        IsAwake = !IsAwake;
        box.Turn(part, IsAwake ? 1 : 0);
        Sound.Play(IsAwake ? "pop" : "character_yawn", Transform);
        this.Require<Animator>().Play(IsAwake ? AnimalClips.Idle : AnimalClips.Sleeping);
    }

    protected override void OnUpdate()
    {
        float height = IsAwake ? Hop * MathF.Abs(MathF.Sin(MathF.PI * box.Beat)) : 0;
        Transform.LocalPosition = Transform.LocalPosition with { Y = height };
    }
}
