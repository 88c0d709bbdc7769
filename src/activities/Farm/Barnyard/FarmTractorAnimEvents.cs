namespace Mobbi.Farm;

/// <summary>Raises C# events when the tractor's drive-on and drive-off animations end.</summary>
public sealed class FarmTractorAnimEvents : FarmAnimEvents
{
    public const string SceneEntered = "SceneEntered";
    public const string SceneLeft = "SceneLeft";

    public event Action? OnSceneEntered, OnSceneLeft;

    protected override void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == SceneEntered) OnSceneEntered?.Invoke();
        if (mark.Name == SceneLeft) OnSceneLeft?.Invoke();
    }
}
