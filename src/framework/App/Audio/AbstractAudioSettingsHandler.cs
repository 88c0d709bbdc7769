namespace Mobbi;

/// <summary>Base class for components that apply the background music setting when their scene starts.</summary>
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
