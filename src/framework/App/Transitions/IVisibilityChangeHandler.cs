namespace Mobbi;

/// <summary>Listener that is notified when a renderer becomes visible or invisible to the cameras.</summary>
public interface IVisibilityChangeHandler
{
    void HandleVisibilityChanged(bool visible);
}
