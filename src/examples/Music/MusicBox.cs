using Toybox.Toys.Sounds;

namespace Toybox.Examples;

/// <summary>Music box that plays a tune in a loop. The volume of each part (instrument) can be set individually.</summary>
public sealed class MusicBox : Component
{
    public const string Tune = "farm";

    static readonly double beatsPerSecond = TuneCatalogue.LoadScore(Tune).Tempo / 60;

    PlayingSound? sound;

    /// <summary>Playback position in the tune, in beats.</summary>
    public float Beat => (float)((sound?.Position ?? 0) * beatsPerSecond);

    public void Turn(string part, float volume) => sound?.SetPartVolume(part, volume);

    protected override void OnStarted()
    {
        sound = Sound.Play($"mus_{Tune}_loop");
        this.Require<Animator>().SetBool("IsOpen", true);
    }
}
