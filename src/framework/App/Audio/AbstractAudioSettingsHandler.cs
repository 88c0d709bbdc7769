namespace Mobbi;

/// <summary>Applies what the parents have settled about music when its scene begins.</summary>
public abstract class AbstractAudioSettingsHandler : Component
{
    protected bool isBackgroundMusicAllowed;

    protected override void OnStarted()
    {
        isBackgroundMusicAllowed = BackgroundMusic.IsAllowed;
        HandleStart();
    }

    protected abstract void HandleStart();
}
