namespace Mobbi;

/// <summary>Mutes the scene's music playlist if background music is disabled in the settings.</summary>
public class AudioManagerSettingsHandler : AbstractAudioSettingsHandler
{
    public const string MuteBackgroundMusicId = "mute_master_playlist";

    protected override void HandleStart()
    {
        if (!isBackgroundMusicAllowed) Sound.RaiseEvent(MuteBackgroundMusicId, Transform);
    }
}
