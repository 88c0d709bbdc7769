namespace Toybox.Toys.People;

/// <summary>Plays a person's voice clips, such as a laugh, when the matching animator state begins.</summary>
public sealed class PersonSounds : Component
{
    static readonly Dictionary<string, string> utterances = new()
    {
        ["Wave"] = "hello", ["Laugh"] = "laugh", ["Happy"] = "cheer", ["Celebrate"] = "hooray", ["Freak"] = "startled", ["Fart"] = "fart",
        ["Sad"] = "disappointed", ["LoseBalance"] = "oops", ["Eat"] = "munch", ["Throw"] = "effort", ["Kick"] = "effort", ["Catch"] = "yay",
        ["Hanging"] = "whee", ["Impatient2"] = "calling", ["HasBite"] = "gasp", ["PullCatch"] = "hooray", ["PullEmpty"] = "sigh",
        ["Disapprove"] = "uh_oh", ["Hungry"] = "yum_yum", ["FixTireTry"] = "effort", ["Impressed"] = "wooo",
    };

    protected override void OnCreated() => this.Require<Animator>().StateEntered += state =>
    {
        if (!utterances.TryGetValue(state.Name, out string? utterance)) return;
        if (this.Require<ProceduralAnimation>().Voice is not { } voice) return;
        string sound = voice.GetSoundName(utterance);
        if (!Sound.IsPlaying(sound)) Sound.Play(sound, Transform, volume: .7f, voice.Pitch);
    };
}
