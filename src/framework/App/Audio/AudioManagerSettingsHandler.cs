namespace Mobbi;

/// <summary>Silences the playlist of its scene where music is not allowed.</summary>
public class AudioManagerSettingsHandler : AbstractAudioSettingsHandler
{
    public const string MuteBackgroundMusicId = "mute_master_playlist";

    protected override void HandleStart()
    {
        if (!isBackgroundMusicAllowed) Sound.Fire(MuteBackgroundMusicId, Transform);
    }
}
