namespace Quillmark.Vantaro;

/// <summary>Shows what belongs to this edition, in scenes that several editions share, and hides what belongs to others.</summary>
public class VantaroObjectEnabler : Component
{
    public List<SceneObject> vantaroObjectsToEnable = [];
    public List<SceneObject> vyxObjectsToDisable = [];

    protected override void OnCreated()
    {
        foreach (var sceneObject in vantaroObjectsToEnable) sceneObject.IsActive = true;
        foreach (var sceneObject in vyxObjectsToDisable) sceneObject.IsActive = false;
    }
}
