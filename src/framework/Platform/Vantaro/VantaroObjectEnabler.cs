namespace Quillmark.Vantaro;

/// <summary>Activates the scene objects for this edition of the app, and deactivates those for other editions.</summary>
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
