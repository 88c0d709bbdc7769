using Toybox.Toys.Sounds;

namespace Toybox.Examples;

/// <summary>Plays a tune, whose parts can be turned up and down.</summary>
public sealed class MusicBox : Component
{
    public const string Tune = "farm";

    static readonly double beatsPerSecond = TuneCatalogue.Score(Tune).Tempo / 60;

    PlayingSound? sound;

    /// <summary>Since the tune began.</summary>
    public float Beat => (float)((sound?.Position ?? 0) * beatsPerSecond);

    public void Turn(string part, float volume) => sound?.SetPartVolume(part, volume);

    protected override void OnStarted()
    {
        sound = Sound.Play($"mus_{Tune}_loop");
        this.Require<Animator>().SetBool("IsOpen", true);
    }
}
