namespace Mobbi;

/// <summary>Base class for components that apply the parents' setting for background music when their scene starts.</summary>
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
