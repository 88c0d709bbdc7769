namespace Quillmark.Vantaro;

/// <summary>Activates the objects of this edition, and deactivates those of other editions that share the scene.</summary>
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
