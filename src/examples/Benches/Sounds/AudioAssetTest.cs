namespace Mobbi.Test;

/// <summary>Test component that plays one sound of each type supported by <see cref="AudioSourceAsset"/>.</summary>
public sealed class AudioAssetTest : Component
{
    public const string LoopingMusic = "looping_music";
    public const string RandomClip = "random_clips";
    public const string OneshotClip = "oneshot_sound";
    public const string SequentialClip = "seq_sounds";
    public const string PitchedClip = "pitched_audio";

    const float Fade = .5f;

    public AudioSourceAsset audioAsset = null!;

    public void PlayLoop() => audioAsset.Play(LoopingMusic);

    public void StopLoop() => audioAsset.Stop(LoopingMusic, Fade);

    public void PauseLoop() => audioAsset.Pause(LoopingMusic, Fade);

    public void PlayRandom() => audioAsset.Play(RandomClip);

    public void PlaySequential() => audioAsset.Play(SequentialClip);

    public void PlayOneShot() => audioAsset.Play(OneshotClip);

    public void PlayPitched() => audioAsset.PlayPitched(PitchedClip, GameRandom.Range(1f, 4f));
}
