namespace Mobbi.Farm;

/// <summary>The marks at the end of the tractor's way in, and of its way back out.</summary>
public sealed class FarmTractorAnimEvents : FarmAnimEvents
{
    public const string SceneEntered = "SceneEntered", SceneLeft = "SceneLeft";

    public event Action? OnSceneEntered, OnSceneLeft;

    protected override void HandleMark(ClipEvent mark)
    {
        if (mark.Name == SceneEntered) OnSceneEntered?.Invoke();
        if (mark.Name == SceneLeft) OnSceneLeft?.Invoke();
    }
}
