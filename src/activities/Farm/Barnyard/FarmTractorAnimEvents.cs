namespace Mobbi.Farm;

/// <summary>Component that raises C# events when the tractor's animations for driving onto and off the screen end.</summary>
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
