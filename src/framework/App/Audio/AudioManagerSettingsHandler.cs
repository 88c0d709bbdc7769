namespace Mobbi;

/// <summary>Mutes the music playlist of its scene if the parents have switched background music off.</summary>
public class AudioManagerSettingsHandler : AbstractAudioSettingsHandler
{
    public const string MuteBackgroundMusicId = "mute_master_playlist";

    protected override void HandleStart()
    {
        if (!isBackgroundMusicAllowed) Sound.RaiseEvent(MuteBackgroundMusicId, Transform);
    }
}
