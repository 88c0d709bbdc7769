using Mobbi;

namespace Toybox.Examples;

/// <summary>Lives behind a shutter, and is glad when somebody looks in.</summary>
public sealed class Roommate : AbstractTappable
{
    static readonly string[] greetings = ["Wave", "Celebrate", "Laugh"];

    public string voice = "vo_character_laugh";

    public void Greet()
    {
        this.Get<Animator>()!.SetTrigger(Chance.Pick(greetings));
        Sound.Play(voice, Transform);
    }

    protected override void HandleTap() => Greet();
}
