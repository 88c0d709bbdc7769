using Mobbi;

namespace Toybox.Examples;

/// <summary>Answers to a tap with a movement and a sound.</summary>
public class Friend : AbstractTappable
{
    /// <summary>A trigger of its animator, or what any thing can do.</summary>
    public string move = "Wave";

    public string sound = "vo_character_laugh";

    /// <summary>What it does to invite the child.</summary>
    public string call = "Wave", callSound = "vo_character_hello";

    /// <summary>Asks to be played with.</summary>
    public virtual void Invite() => Show(call, callSound);

    protected override void HandleTap() => Show(move, sound);

    protected void Show(string movement, string name)
    {
        Object.Act(movement);
        Sound.Play(name, Transform);
    }
}
