namespace Mobbi.PlayHouse;

/// <summary>Type of jump on the couch, with its animation and sounds.</summary>
/// <param name="Trigger">Animator trigger that starts the animation.</param>
/// <param name="GetSound">Returns the sound of the jump.</param>
/// <param name="GetShout">Returns the kid's shout. Null for a silent jump.</param>
sealed record CouchJump(string Trigger, Func<PlayroomVoice, SoundClip> GetSound, Func<PlayroomVoice, SoundClip>? GetShout = null)
{
    public static readonly CouchJump Standard = new("StandardCouch", static voice => voice.bounceClip);
    public static readonly CouchJump Star = new("AlternateCouch", static voice => voice.bounceClip);
    public static readonly CouchJump Spin = new("SpinCouch", static voice => voice.flip1Clip, static voice => voice.yayClip);
    public static readonly CouchJump Backflip = new("BackflipCouch", static voice => voice.flip2Clip, static voice => voice.woohooClip);

    /// <summary>Final jump of a tired kid, who then comes to rest.</summary>
    public static readonly CouchJump Last = new("EndCouch", static voice => voice.bounceClip);
}
