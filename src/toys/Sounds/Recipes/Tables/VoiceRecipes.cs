using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for people's voices, by what they express, such as laughter or crying.</summary>
static class VoiceRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        Voice("santa *hohoho", loudness: -23, LaughterSounds.HoHoHo),
        Voice("story *story* reading", loudness: -27, SpeechSounds.Story),
        Remark("needs+pee need+pee", loudness: -24, ComplaintSounds.NeedsToPee),
        Remark("snore snoring", loudness: -28, SleepSounds.Snore),
        Voice("burp", loudness: -25, BodySounds.Burp),
        new("fart* putt checkup+raspberry", Loudness: -26, BodySounds.Fart),
        Voice("vomit naseous ew eww yuck bleh", loudness: -26, ComplaintSounds.Yuck) with { PrefersAnimalVoice = true },
        Voice("sneeze achoo", loudness: -24, BodySounds.Sneeze),
        Remark("cough", loudness: -25, BodySounds.Cough),
        Remark("sniffing sniff sniffle smell", loudness: -28, BodySounds.Sniff),
        Remark("yawn snooze", loudness: -26, SleepSounds.Yawn) with { PrefersAnimalVoice = true },
        Voice("crying cry sob weep wail whimper", loudness: -25, ComplaintSounds.Cry) with { PrefersAnimalVoice = true },
        Voice("uh+oh oops", loudness: -24, ComplaintSounds.UhOh) with { PrefersAnimalVoice = true },
        Voice("vo+no", loudness: -25, ComplaintSounds.NoNo),
        Voice("gasp shocked", loudness: -24, ExclamationSounds.Gasp),
        Voice("startled scared surprise* eek", loudness: -24, ExclamationSounds.Startled),
        Voice("freak", loudness: -24, ExclamationSounds.FreakOut),
        Voice("scream*", loudness: -25, ExclamationSounds.Scream),
        Voice("laugh* giggle* chuckle tickle", loudness: -24, LaughterSounds.Laugh),
        Voice("crowd+ohh group+* crew+ooos", loudness: -24, CrowdSounds.CrowdOh),
        Voice("ohh ahh ooos wow amazed gazzle realization", loudness: -24, ExclamationSounds.Wow),
        Voice("weee whee grandma+spin", loudness: -24, ExclamationSounds.Whee),
        Remark("yoo hi hello greeting hey character+wave vo+wave bye goodbye",
            loudness: -24, GreetingSounds.Hello) with { PrefersAnimalVoice = true },
        Voice("tunnel+-train+-choochoo", loudness: -25, GreetingSounds.Echo),
        Voice("wooo whooo woohoo", loudness: -24, ExclamationSounds.Woo),
        // Cheering crowds are effects instead of voices, so that they always play and are not interrupted by voices.
        new("kids+cheer crowd+* celebration+kids swing+cheer crew+cheer pairs+cheer collect+cheer", Loudness: -23, CrowdSounds.Crowd),
        Voice("cheer celebrate hurray hooray yay yeah bravo", loudness: -23, LaughterSounds.Cheer),
        Voice("character+triumph", loudness: -23, LaughterSounds.Triumph),
        Remark("calling* call+attention attention", loudness: -24, GreetingSounds.Calling),
        Remark("effort+-end", loudness: -25, ExclamationSounds.Effort),
        Voice("character+impact knock+down ballance balance ouch oof", loudness: -25, ExclamationSounds.Impact),
        Remark("relief phew sigh effort+end", loudness: -25, ExclamationSounds.Relief),
        Voice("yum tasty", loudness: -25, ExclamationSounds.Yum),
        Voice("applause", loudness: -27, CrowdSounds.Applause),
        Voice("clap clapping", loudness: -27, CrowdSounds.Clap),
        Voice("whistle+idle whistle+heartbeat", loudness: -28, SingingSounds.Whistle),
        Remark("humming sing hum song+vo lalala", loudness: -26, SingingSounds.Hum),
        Voice("disappointed customer+unhappy", loudness: -25, ComplaintSounds.Sad),
        Voice("drink+ah", loudness: -26, ExclamationSounds.Relief) with { SharedSound = "relief" },
        Voice("drink+sip", loudness: -26, EatingSounds.Sip),
        Voice("drink", loudness: -26, EatingSounds.Gulp),
        Voice("driver+reaction faces sticker+kid mischief", loudness: -25, SpeechSounds.React),
    ];
}
