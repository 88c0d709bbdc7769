namespace Toybox.Toys.People;

/// <summary>Lets an older, rounder person be heard with each movement, in its own voice.</summary>
public sealed class PersonSounds : Component
{
    static readonly Dictionary<string, string> words = new()
    {
        ["Wave"] = "hello", ["Laugh"] = "laugh", ["Happy"] = "cheer", ["Celebrate"] = "hooray", ["Freak"] = "startled", ["Fart"] = "fart",
        ["Sad"] = "disappointed", ["LoseBalance"] = "oops", ["Eat"] = "munch", ["Throw"] = "effort", ["Kick"] = "effort", ["Catch"] = "yay",
        ["Hanging"] = "whee", ["Impatient2"] = "calling", ["HasBite"] = "gasp", ["PullCatch"] = "hooray", ["PullEmpty"] = "sigh",
        ["Disapprove"] = "uh_oh", ["Hungry"] = "yum_yum", ["FixTireTry"] = "effort", ["Impressed"] = "wooo",
    };

    protected override void OnCreated() => this.Require<Animator>().StateEntered += state =>
    {
        if (!words.TryGetValue(state.Name, out string? word) || this.Require<ProceduralAnimation>().Voice is not { } voice) return;
        if (!Sound.IsPlaying(voice.SoundFor(word))) Sound.Play(voice.SoundFor(word), Transform, volume: .7f, voice.Pitch);
    };
}
