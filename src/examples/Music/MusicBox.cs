using Toybox.Toys.Sounds;

namespace Toybox.Examples;

/// <summary>Component for a music box: plays a tune whose parts (instruments) can be muted individually.</summary>
public sealed class MusicBox : Component
{
    public const string Tune = "farm";

    static readonly double beatsPerSecond = TuneCatalogue.LoadScore(Tune).Tempo / 60;

    PlayingSound? sound;

    /// <summary>Number of beats since the start of the tune.</summary>
    public float Beat => (float)((sound?.Position ?? 0) * beatsPerSecond);

    public void Turn(string part, float volume) => sound?.SetPartVolume(part, volume);

    protected override void OnStarted()
    {
        sound = Sound.Play($"mus_{Tune}_loop");
        this.Require<Animator>().SetBool("IsOpen", true);
    }
}
